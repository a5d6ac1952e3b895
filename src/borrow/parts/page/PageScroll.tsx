import type { ReactNode } from 'react'
import { type ScrollViewProps, StyleSheet, View } from 'react-native'

import { useScreenBottomOffset } from '@/ui/layout/screenOffsets'
import { UiScrollViewContainer } from '@/ui/layout/UiScrollViewContainer'

interface PageScrollProps extends Pick<ScrollViewProps, 'refreshControl' | 'children'> {
  /** The main button: it stays at the lower edge, and above the keyboard. */
  footer?: ReactNode
}

export function PageScroll({ refreshControl, footer, children }: PageScrollProps) {
  const bottomOffset = useScreenBottomOffset()
  return (
    <>
      <UiScrollViewContainer withHeaderOffset refreshControl={refreshControl}>
        <View style={styles.content}>{children}</View>
      </UiScrollViewContainer>
      {footer ? <View style={[styles.footer, { paddingBottom: bottomOffset + 16 }]}>{footer}</View> : null}
    </>
  )
}

const styles = StyleSheet.create({
  content: { gap: 24, paddingTop: 16, paddingHorizontal: 12 },
  footer: { paddingTop: 8, paddingHorizontal: 12 },
})
