import type { ReactNode } from 'react'

import type { MessageKey } from '@/i18n/messageKey'
import { ScreenHeader } from '@/shell/stack/ScreenHeader'
import { UiScreenContainer } from '@/ui/layout/UiScreenContainer'
import { flex1 } from '@/ui/theme/tokens'

interface BorrowPageProps {
  testID: string
  title?: MessageKey
  /** At the right end of the header. */
  action?: ReactNode
  children?: ReactNode
}

/** The frame of a stacked page: its header, and the ground under it. */
export function BorrowPage({ testID, title, action, children }: BorrowPageProps) {
  return (
    <UiScreenContainer testID={testID}>
      <ScreenHeader title={title} rightContainer={action} />
      <UiScreenContainer.ContentRow column styleContainer={flex1}>
        {children}
      </UiScreenContainer.ContentRow>
    </UiScreenContainer>
  )
}
