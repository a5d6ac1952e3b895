import type { ReactNode } from 'react'
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'

import { flexGrow1 } from '@/ui/theme/tokens'

import { contentColumn } from './contentWidth'
import { PageAction } from './PageAction'
import { UiScreenContainer } from './UiScreenContainer'
import { UiScrollViewContainer } from './UiScrollViewContainer'

interface PageProps {
  children?: ReactNode
  /** The main buttons. They stay in sight, above the keyboard too. */
  action?: ReactNode
  /** Of the content. */
  style?: StyleProp<ViewStyle>
  testID?: string
}

/** What a page begins with: a column that scrolls under the header. */
export function Page({ children, action, style, testID }: PageProps) {
  return (
    <UiScreenContainer testID={testID}>
      <UiScrollViewContainer
        withHeaderOffset
        contentContainerStyle={[flexGrow1, Boolean(action) && styles.aboveAction]}
      >
        <View style={[styles.content, style]}>{children}</View>
      </UiScrollViewContainer>
      {action ? <PageAction>{action}</PageAction> : null}
    </UiScreenContainer>
  )
}

const styles = StyleSheet.create({
  content: { ...contentColumn, flexGrow: 1, gap: 24, paddingTop: 16, paddingHorizontal: 12 },
  aboveAction: { paddingBottom: 8 },
})
