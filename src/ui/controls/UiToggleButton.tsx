/*
 * Draws a button that rests in its pressed colour while `active` is true. It holds no state of its
 * own: the owner changes `active` in answer to `onPress`. Size and type become measures and
 * colours through `buttonLook`, the props not used here pass on to `ButtonSurface`, and
 * `ButtonLabel` writes the text between the two icons.
 */
import type { ReactNode } from 'react'
import { StyleSheet } from 'react-native'

import type { TranslateOptions } from '@/i18n/i18n'
import { useTheme } from '@/ui/theme/useTheme'

import { ButtonLabel } from './ButtonLabel'
import { buttonColors, buttonMeasures, type ButtonSize, type ButtonType } from './buttonLook'
import { ButtonSurface } from './ButtonSurface'
import type { PressHandler } from './useSinglePress'

export interface UiToggleButtonProps {
  /** A message key or a text; a round button shows any content. */
  children?: ReactNode
  txOptions?: TranslateOptions
  active?: boolean
  type?: ButtonType
  size?: ButtonSize
  circle?: boolean
  fullWidth?: boolean
  disabled?: boolean
  haptic?: boolean
  glass?: boolean
  onPress?: PressHandler
  leftIcon?: ReactNode
  rightIcon?: ReactNode
}

export function UiToggleButton({
  children,
  txOptions,
  active = false,
  type,
  size,
  circle = false,
  disabled = false,
  leftIcon,
  rightIcon,
  ...surfaceProps
}: UiToggleButtonProps) {
  const colors = buttonColors(useTheme(), type)
  const { height, text } = buttonMeasures(size)
  // A disabled button has the resting colour in both roles, so neither a press nor `active`
  // changes its ground; `active` still reaches the surface as a prop.
  const pressed = disabled ? colors.resting : colors.pressed

  return (
    <ButtonSurface
      {...surfaceProps}
      height={height}
      diameter={circle ? height : undefined}
      color={active ? pressed : colors.resting}
      pressedColor={pressed}
      disabled={disabled}
      active={active}
      style={[styles.content, surfaceProps.fullWidth && styles.stretched]}
    >
      {leftIcon}
      <ButtonLabel txOptions={txOptions} size={text} color={colors.label}>
        {children}
      </ButtonLabel>
      {rightIcon}
    </ButtonSurface>
  )
}

const styles = StyleSheet.create({
  content: { gap: 4 },
  // The place decides on the width: all of it is there for the label.
  stretched: { paddingHorizontal: 8 },
})
