/*
 * Sets out a card page as one scrolling column, with room for buttons that stay put. The buttons
 * are a sibling of the scroll view and not part of its content, which is why they do not scroll
 * away; without them the action bar is not mounted.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'

import { contentColumn } from '@/ui/layout/contentWidth'
import { PageAction } from '@/ui/layout/PageAction'
import { UiScreenContainer } from '@/ui/layout/UiScreenContainer'
import { UiScrollViewContainer } from '@/ui/layout/UiScrollViewContainer'

interface CardPageProps {
  children: ReactNode
  /** Stay in sight below what scrolls. */
  buttons?: ReactNode
  style?: StyleProp<ViewStyle>
}

export function CardPage({ children, buttons, style }: CardPageProps) {
  return (
    <UiScreenContainer>
      <UiScrollViewContainer withHeaderOffset contentContainerStyle={styles.scrolled}>
        <View style={[styles.content, style]}>{children}</View>
      </UiScrollViewContainer>
      {buttons ? <PageAction>{buttons}</PageAction> : null}
    </UiScreenContainer>
  )
}

/**
 * Both need flexGrow: the outer one fills the screen when the content is short, the inner one
 * hands that height on to the children.
 */
const styles = StyleSheet.create({
  scrolled: { flexGrow: 1 },
  content: { ...contentColumn, flexGrow: 1, paddingTop: 16, paddingHorizontal: 12, gap: 24 },
})
