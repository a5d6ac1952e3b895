import type { NativeStackNavigationOptions } from 'expo-router'
import { StyleSheet } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

import { isMobile } from '@/core/platform'
import { useTheme } from '@/ui/theme/useTheme'

/** The header lies over the content, which starts at the top edge and keeps clear of it by its own padding. */
export const floatingHeaderOptions: NativeStackNavigationOptions = { headerTransparent: isMobile }

/** Content reaches up behind the status bar; the screen sees to its top itself. */
export function useScreenBackgroundOptions(): NativeStackNavigationOptions {
  const { colors } = useTheme()
  return isMobile ? { contentStyle: { backgroundColor: colors.authBackground } } : {}
}

export function useScreenBelowStatusBarOptions(): NativeStackNavigationOptions {
  const { colors } = useTheme()
  const { top } = useSafeAreaInsets()
  return isMobile ? { contentStyle: { backgroundColor: colors.authBackground, paddingTop: top } } : {}
}

export function useFloatingScreenOptions(): NativeStackNavigationOptions {
  const { contentStyle } = useScreenBackgroundOptions()
  return { ...floatingHeaderOptions, contentStyle: [contentStyle, styles.underHeader] }
}

const styles = StyleSheet.create({
  // Of views that overlap Android reads the one first that begins higher up: the header, by this line.
  underHeader: { paddingTop: StyleSheet.hairlineWidth },
})
