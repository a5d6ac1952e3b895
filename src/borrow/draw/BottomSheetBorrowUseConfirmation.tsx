import { getAssetTicker } from '@/core/assetTicker'
import { delay } from '@/core/platform'
import { requestStoreReview } from '@/core/requestStoreReview'
import { useLocale } from '@/i18n/useLocale'
import { borrowLoanTaken } from '@/integrations/analytics/taps'
import { useNotifications } from '@/ui/feedback/useNotifications'
import { formatAmount } from '@/ui/format/formatAmount'
import { useBottomSheet } from '@/ui/sheets/useBottomSheet'
import { useWalletBalances } from '@/wallet/data/balances/useWalletBalances'

import type { SecuredFinancing, SecuredFinancingImpact } from '../data/creditLineRecords'
import { lineRequest } from '../data/lineRequest'
import { useBorrowActions } from '../data/useBorrowActions'
import { BottomSheetLineChange } from '../parts/change/BottomSheetLineChange'
import { rateFields } from '../parts/change/rateFields'
import type { Priced } from '../parts/change/useWhatIf'
import { CurrencyBadge } from '../parts/CurrencyBadge'
import { returnToCreditLines } from '../parts/page/returnToCreditLines'

const texts = 'borrow.use-credit-line.confirmation'

export function BottomSheetBorrowUseConfirmation({
  line,
  priced: { amount, answer },
}: {
  line: SecuredFinancing
  priced: Priced<SecuredFinancingImpact>
}) {
  const { t } = useLocale()
  const { hideBottomSheet } = useBottomSheet()
  const { showNotification } = useNotifications()
  const { fetchUseBorrow } = useBorrowActions()
  const balances = useWalletBalances(true)
  const { asset } = line.available_to_use

  async function conclude() {
    borrowLoanTaken(amount, asset)
    showNotification(
      'success',
      t('borrow.success-alerts.use-funds', { amount: formatAmount(amount), currency: getAssetTicker(asset) }),
    )
    void balances.fetch()
    hideBottomSheet()
    await delay(100)
    void requestStoreReview()
    returnToCreditLines()
  }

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
      onDone={conclude}
    />
  )
}
