import { useLocale } from '@/i18n/useLocale'
import { UiTooltip } from '@/ui/feedback/UiTooltip'
import { UiRow } from '@/ui/layout/UiRow'
import { UiText } from '@/ui/text/UiText'
import type { Color } from '@/ui/theme/theme'

import { AprTiersTable } from './AprTiersTable'
import type { AprTier } from '../../data/creditLineRecords'

interface BorrowAprInfoProps {
  iconColor?: Color
  aprTiers?: readonly AprTier[]
  /** The details of a line word it in their own way. */
  texts?: 'borrow.open-credit-line.info.apr' | 'borrow.tooltips.apr'
}

export function BorrowAprInfo({
  iconColor,
  aprTiers,
  texts = 'borrow.open-credit-line.info.apr',
}: BorrowAprInfoProps) {
  const { t } = useLocale()
  return (
    <UiTooltip withReferenceButton iconColor={iconColor} title={t(`${texts}.title`)}>
      <UiRow column offset={24}>
        <UiText tx={`${texts}.description`} />
        <AprTiersTable aprTiers={aprTiers} withSeparator separatorColor="gray" />
      </UiRow>
    </UiTooltip>
  )
}
