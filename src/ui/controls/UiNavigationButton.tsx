/*
 * Draws a 32 by 32 press area around an icon, with the button role and a spoken name for screen
 * readers. Presses go through `useSinglePress`, so one that comes while the handler's promise is
 * still pending is dropped.
 */
import type { ReactNode } from 'react'
import { Pressable, StyleSheet } from 'react-native'

import { isAndroid } from '@/core/platform'

import { useSinglePress, type PressHandler } from './useSinglePress'

interface UiNavigationButtonProps {
  /** The icon. */
  children: ReactNode
  onPress?: PressHandler
  /** Dims the icon while pressed, which Android's headers do not. */
  buttonIsTouchableOpacity?: boolean
  'aria-label'?: string
  testID?: string
}

export function UiNavigationButton({
  children,
  onPress,
  buttonIsTouchableOpacity = false,
  'aria-label': label,
  testID,
}: UiNavigationButtonProps) {
  const press = useSinglePress(onPress)
  // With the flag off, every platform but Android dims the icon; with it on, Android does too.
  const dims = buttonIsTouchableOpacity || !isAndroid

  return (
    <Pressable
      role="button"
      aria-label={label}
      hitSlop={6}
      onPress={press}
      testID={testID}
      style={({ pressed }) => [styles.button, dims && pressed && styles.dimmed]}
    >
      {children}
    </Pressable>
  )
}

const styles = StyleSheet.create({
  button: { width: 32, height: 32, alignItems: 'center', justifyContent: 'center' },
  dimmed: { opacity: 0.8 },
})
