import type { ReactNode } from 'react'
import { type ScrollViewProps, StyleSheet, View } from 'react-native'

import { PageAction } from '@/ui/layout/PageAction'
import { UiScrollViewContainer } from '@/ui/layout/UiScrollViewContainer'

interface PageScrollProps extends Pick<ScrollViewProps, 'refreshControl' | 'children'> {
  /** The main button: it stays at the lower edge, and above the keyboard. */
  footer?: ReactNode
}

export function PageScroll({ refreshControl, footer, children }: PageScrollProps) {
  return (
    <>
      <UiScrollViewContainer withHeaderOffset refreshControl={refreshControl}>
        <View style={styles.content}>{children}</View>
      </UiScrollViewContainer>
      {footer ? <PageAction>{footer}</PageAction> : null}
    </>
  )
}

const styles = StyleSheet.create({
  content: { gap: 24, paddingTop: 16, paddingHorizontal: 12 },
})
