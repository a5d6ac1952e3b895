import { useLocale } from '@/i18n/useLocale'
import { AmpBlockView } from '@/integrations/analytics/AmpBlockView'
import { BottomSheetInner } from '@/ui/sheets/BottomSheetInner'
import { SuccessSection } from '@/ui/sheets/SuccessSection'

import { returnToCreditLines } from '../parts/page/returnToCreditLines'

/** `values` are formatted already. */
export function BottomSheetBorrowRepaySuccess({
  values,
}: {
  values: { amount: string; debt: string; borrow: string }
}) {
  const { t } = useLocale()
  return (
    <BottomSheetInner>
      <AmpBlockView>
        <SuccessSection
          title={t('borrow.repayment.success.title')}
          description={t('borrow.repayment.success.description', {
            repaymentAmount: values.amount,
            debtValue: values.debt,
            borrowValue: values.borrow,
          })}
          buttonTextSecondButton={t('borrow.repayment.success.buttons.ok')}
          onPressSecondButton={returnToCreditLines}
        />
      </AmpBlockView>
    </BottomSheetInner>
  )
}
