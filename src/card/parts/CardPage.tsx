import type { ReactNode } from 'react'
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'

import { UI_SCREEN_CONTENT_MAX_WIDTH } from '@/ui/layout/contentWidth'
import { useScreenBottomOffset } from '@/ui/layout/screenOffsets'
import { UiScreenContainer } from '@/ui/layout/UiScreenContainer'
import { UiScrollViewContainer } from '@/ui/layout/UiScrollViewContainer'

interface CardPageProps {
  children: ReactNode
  /** Stay in sight below what scrolls. */
  buttons?: ReactNode
  style?: StyleProp<ViewStyle>
}

export function CardPage({ children, buttons, style }: CardPageProps) {
  const paddingBottom = useScreenBottomOffset() + 8
  return (
    <UiScreenContainer>
      <UiScrollViewContainer withHeaderOffset contentContainerStyle={styles.scrolled}>
        <View style={[styles.column, styles.content, style]}>{children}</View>
      </UiScrollViewContainer>
      {buttons ? <View style={[styles.column, styles.buttons, { paddingBottom }]}>{buttons}</View> : null}
    </UiScreenContainer>
  )
}

const styles = StyleSheet.create({
  scrolled: { flexGrow: 1 },
  column: {
    width: '100%',
    maxWidth: UI_SCREEN_CONTENT_MAX_WIDTH,
    marginHorizontal: 'auto',
    paddingHorizontal: 12,
  },
  content: { flexGrow: 1, paddingTop: 16, gap: 24 },
  buttons: { paddingTop: 12, gap: 12 },
})
