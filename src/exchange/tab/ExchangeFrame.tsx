import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'

import { useTabBarBottomInset } from '@/shell/tabs/tabBarMeasures'
import { useKeyboardState } from '@/ui/keyboard/useKeyboardState'
import { contentColumn } from '@/ui/layout/contentWidth'
import { UiScrollViewContainer } from '@/ui/layout/UiScrollViewContainer'

/** The button follows the fields while they fit, and stays above the keyboard or the tab bar when they scroll. */
export function ExchangeFrame({ children, button }: { children: ReactNode; button: ReactNode }) {
  const tabBarInset = useTabBarBottomInset()
  const { keyboardHeight } = useKeyboardState()

  return (
    <>
      <UiScrollViewContainer
        withHeaderOffset
        keepsPlace
        style={styles.scroll}
        contentContainerStyle={styles.scrolled}
      >
        <View style={styles.fields} testID="exchange-form">
          {children}
        </View>
      </UiScrollViewContainer>
      <View style={[styles.button, { paddingBottom: keyboardHeight > 0 ? 12 : tabBarInset }]}>{button}</View>
    </>
  )
}

const styles = StyleSheet.create({
  scroll: { flexGrow: 0, flexShrink: 1 },
  scrolled: { paddingBottom: 12 },
  fields: { ...contentColumn, gap: 8, paddingTop: 16, paddingHorizontal: 16 },
  button: { ...contentColumn, paddingTop: 12, paddingHorizontal: 16 },
})
