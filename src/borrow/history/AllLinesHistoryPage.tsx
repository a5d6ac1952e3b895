import { useLocale } from '@/i18n/useLocale'
import { navigateToArchiveCreditLine } from '@/shell/navigation'
import { UiButton } from '@/ui/controls/UiButton'
import { Icon } from '@/ui/icons/Icon'

import { CreditLineHistoryList } from './CreditLineHistoryList'
import { BorrowPage } from '../parts/page/BorrowPage'

export function AllLinesHistoryPage() {
  return (
    <BorrowPage
      testID="borrow-all-history-screen"
      title="borrow.credit-line-history.title"
      action={<ArchiveButton />}
    >
      <CreditLineHistoryList />
    </BorrowPage>
  )
}

function ArchiveButton() {
  const { t } = useLocale()
  return (
    <UiButton
      size="small"
      type="secondary"
      circle
      haptic
      aria-label={t('borrow.archive.title')}
      testID="borrow-history-archive-button"
      onPress={() => navigateToArchiveCreditLine()}
    >
      <Icon name="archive" size={16} />
    </UiButton>
  )
}
