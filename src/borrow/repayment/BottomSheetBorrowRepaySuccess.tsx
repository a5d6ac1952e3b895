import { useLocale } from '@/i18n/useLocale'
import { AmpBlockView } from '@/integrations/analytics/AmpBlockView'
import { BottomSheetInner } from '@/ui/sheets/BottomSheetInner'
import { SuccessSection } from '@/ui/sheets/SuccessSection'
import { useBottomSheet } from '@/ui/sheets/useBottomSheet'

import type { RepaymentSourceType } from '../data/creditLineEnums'

/** `values` are formatted already. */
export function BottomSheetBorrowRepaySuccess({
  source,
  values,
}: {
  source: RepaymentSourceType
  values: { amount: string; debt: string; borrow: string }
}) {
  const { t } = useLocale()
  const { hideBottomSheet } = useBottomSheet()

  const description = source === 'WALLET' ? 'description' : 'description-collateral'

  return (
    <BottomSheetInner>
      <AmpBlockView>
        <SuccessSection
          title={t('borrow.repayment.success.title')}
          description={t(`borrow.repayment.success.${description}`, {
            repaymentAmount: values.amount,
            debtValue: values.debt,
            borrowValue: values.borrow,
          })}
          buttonTextSecondButton={t('borrow.repayment.success.buttons.ok')}
          onPressSecondButton={hideBottomSheet}
        />
      </AmpBlockView>
    </BottomSheetInner>
  )
}
