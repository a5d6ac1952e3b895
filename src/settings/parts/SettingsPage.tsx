import type { ReactNode } from 'react'
import { StyleSheet } from 'react-native'

import { PageAction } from '@/ui/layout/PageAction'
import { UiScreenContainer } from '@/ui/layout/UiScreenContainer'
import { UiScrollViewContainer } from '@/ui/layout/UiScrollViewContainer'
import { flexGrow1 } from '@/ui/theme/tokens'

interface SettingsPageProps {
  children?: ReactNode
  /** Between the children. */
  gap?: number
  /** The main button. It stays in sight, above the keyboard too. */
  action?: ReactNode
  testID: string
}

/** A page of the settings: its content scrolls under the header. */
export function SettingsPage({ children, gap = 24, action, testID }: SettingsPageProps) {
  return (
    <UiScreenContainer testID={testID}>
      <UiScrollViewContainer
        withHeaderOffset
        contentContainerStyle={[flexGrow1, Boolean(action) && styles.aboveAction]}
      >
        <UiScreenContainer.ContentRow column offset={gap} styleContainer={styles.content}>
          {children}
        </UiScreenContainer.ContentRow>
      </UiScrollViewContainer>
      {action ? <PageAction>{action}</PageAction> : null}
    </UiScreenContainer>
  )
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, paddingTop: 16, paddingHorizontal: 12 },
  aboveAction: { paddingBottom: 8 },
})
