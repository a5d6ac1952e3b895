import type { ReactNode } from 'react'
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'

import { i18n, type TranslateOptions } from '@/i18n/i18n'
import { useLocale } from '@/i18n/useLocale'
import { resolveColor, type Color } from '@/ui/theme/theme'
import { useTheme } from '@/ui/theme/useTheme'

import { ButtonLabel } from './ButtonLabel'
import { buttonColors, buttonMeasures, type ButtonSize, type ButtonType } from './buttonLook'
import { ButtonSurface } from './ButtonSurface'
import { Preloader } from './Preloader'
import type { PressHandler } from './useSinglePress'

export interface UiButtonProps {
  /** A message key or a text; a round button shows any content. */
  children?: ReactNode
  txOptions?: TranslateOptions
  type?: ButtonType
  size?: ButtonSize
  circle?: boolean
  customCircleSize?: number
  fullWidth?: boolean
  disabled?: boolean
  loading?: boolean
  haptic?: boolean
  glass?: boolean
  /** Presses are dropped until the promise that it may give is settled. */
  onPress?: PressHandler
  leftIcon?: ReactNode
  rightIcon?: ReactNode
  /** In place of the label, in a square button. */
  icon?: ReactNode
  iconOffset?: number
  backgroundColor?: Color
  pressedBackgroundColor?: Color
  color?: Color
  uppercase?: boolean
  style?: StyleProp<ViewStyle>
  /** What a screen reader says in place of the text. */
  'aria-label'?: string
  testID?: string
}

export function UiButton({
  children,
  txOptions,
  type,
  size,
  circle = false,
  customCircleSize,
  loading = false,
  disabled = false,
  leftIcon,
  rightIcon,
  icon,
  iconOffset = 4,
  backgroundColor,
  pressedBackgroundColor,
  color,
  uppercase,
  style,
  'aria-label': ariaLabel,
  ...surfaceProps
}: UiButtonProps) {
  const theme = useTheme()
  const { locale } = useLocale()
  const colors = buttonColors(theme, type)
  const { height, text } = buttonMeasures(size)
  const resting = resolveColor(theme, backgroundColor ?? colors.resting)
  const labelColor = color ?? colors.label

  // While the loader stands in its place, the label is still what the button is called.
  const name =
    typeof children === 'string' ? i18n.find(children, { ...txOptions, locale }) || children : undefined

  return (
    <ButtonSurface
      {...surfaceProps}
      height={height}
      diameter={circle ? (customCircleSize ?? height) : undefined}
      color={resting}
      pressedColor={resolveColor(theme, pressedBackgroundColor ?? (disabled ? resting : colors.pressed))}
      disabled={disabled}
      busy={loading}
      label={ariaLabel ?? (loading ? name : undefined)}
      style={[styles.clip, icon !== undefined && { width: height, paddingHorizontal: 0 }, style]}
    >
      <View style={[styles.content, { gap: iconOffset }, loading && styles.concealed]}>
        {icon ?? (
          <>
            {leftIcon ? <View>{leftIcon}</View> : null}
            <ButtonLabel txOptions={txOptions} size={text} color={labelColor} uppercase={uppercase}>
              {children}
            </ButtonLabel>
            {rightIcon}
          </>
        )}
      </View>
      {loading && (
        <View style={styles.loader}>
          <Preloader color={labelColor} />
        </View>
      )}
    </ButtonSurface>
  )
}

const styles = StyleSheet.create({
  clip: { overflow: 'hidden' },
  content: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', flexShrink: 1 },
  // Takes its room, so that the button keeps its width.
  concealed: { opacity: 0 },
  loader: { position: 'absolute', inset: 0, alignItems: 'center', justifyContent: 'center' },
})
