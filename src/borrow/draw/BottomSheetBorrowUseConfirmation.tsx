/*
 * Shows the last sheet before money is drawn from a credit line: the asset paid out, the amount,
 * and the rates answered for that amount. Amount and answer arrive together in priced, so the
 * figures on the sheet belong to the sum that is sent. The request is built here, while
 * BottomSheetLineChange gets the caller's outcome callbacks as they are.
 */
import { useLocale } from '@/i18n/useLocale'
import { formatAmount } from '@/ui/format/formatAmount'

import type { SecuredFinancing, SecuredFinancingImpact } from '../data/creditLineRecords'
import { lineRequest } from '../data/lineRequest'
import { useBorrowActions } from '../data/useBorrowActions'
import { BottomSheetLineChange, type LineChangeOutcome } from '../parts/change/BottomSheetLineChange'
import { rateFields } from '../parts/change/rateFields'
import type { Priced } from '../parts/change/useWhatIf'
import { CurrencyBadge } from '../parts/CurrencyBadge'

const texts = 'borrow.use-credit-line.confirmation'

export function BottomSheetBorrowUseConfirmation({
  line,
  priced: { amount, answer },
  ...outcome
}: LineChangeOutcome & {
  line: SecuredFinancing
  priced: Priced<SecuredFinancingImpact>
}) {
  const { t } = useLocale()
  const { fetchUseBorrow } = useBorrowActions()
  // The payout is in the asset of the available funds, and the same asset goes into the request.
  const { asset } = line.available_to_use

  return (
    <BottomSheetLineChange
      title={t(`${texts}.title`)}
      cancelButtonLabel={t(`${texts}.buttons.cancel`)}
      submitButtonLabel={t(`${texts}.buttons.confirm`)}
      fields={[
        { label: t(`${texts}.fields.payout`), component: <CurrencyBadge asset={asset} /> },
        { label: t(`${texts}.fields.amount`), value: formatAmount(amount, asset) },
        ...rateFields(answer.impact, { ltv: t(`${texts}.fields.ltv`), apr: t(`${texts}.fields.apr`) }),
      ]}
      request={(operation_id) => ({ operation_id, ...lineRequest(line), amount: { amount, asset } })}
      send={fetchUseBorrow}
      {...outcome}
    />
  )
}
