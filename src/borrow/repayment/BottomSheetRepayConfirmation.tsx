import { useLocale } from '@/i18n/useLocale'
import { borrowFullRepayment, borrowPartialRepayment } from '@/integrations/analytics/taps'
import { useNotifications } from '@/ui/feedback/useNotifications'
import { useBottomSheet } from '@/ui/sheets/useBottomSheet'

import { BottomSheetBorrowRepaySuccess } from './BottomSheetBorrowRepaySuccess'
import { type Funding, FundingSource } from './FundingSource'
import type { RepaymentPlan } from './repaymentPlan'
import type { FullRepaymentRequest } from '../data/BorrowAPI'
import type { RepaymentImpact, SecuredFinancing } from '../data/creditLineRecords'
import { lineRequest } from '../data/lineRequest'
import { useBorrowActions } from '../data/useBorrowActions'
import { BorrowCreditLineLimitInfo } from '../parts/BorrowCreditLineLimitInfo'
import { BottomSheetLineChange, type LineChangeOutcome } from '../parts/change/BottomSheetLineChange'
import { rateFields } from '../parts/change/rateFields'
import { formatWithCode } from '../parts/formatFigure'

interface BottomSheetRepayConfirmationProps {
  line: SecuredFinancing
  funding: Funding
  plan: RepaymentPlan
  impact: RepaymentImpact['impact']
  /** Loads the line again, also once the sheet is cancelled or the success closed. */
  reload: () => Promise<unknown>
  onPaid: () => void
  /** Leads on from the success, however that is closed. */
  onFinish: () => void
  onOutdated: LineChangeOutcome['onOutdated']
}

const texts = 'borrow.repayment.confirmation'

export function BottomSheetRepayConfirmation({
  line,
  funding,
  plan: { full, amount, sourceAmount },
  impact,
  reload,
  onPaid,
  onFinish,
  onOutdated,
}: BottomSheetRepayConfirmationProps) {
  const { t } = useLocale()
  const { showBottomSheet } = useBottomSheet()
  const { showNotification } = useNotifications()
  const { fullyRepayBorrow, partiallyRepayBorrow } = useBorrowActions()
  const { asset } = line.available_to_use
  const nothing = { asset, amount: '0' }

  function finish() {
    void reload()
    onFinish()
  }

  function conclude(isOpen: () => boolean) {
    const log = full ? borrowFullRepayment : borrowPartialRepayment
    log(amount, asset)
    onPaid()
    if (!isOpen()) {
      // The user has gone on, perhaps to another sheet: there the success is only told.
      showNotification('success', t('borrow.repayment.success.title'))
      return finish()
    }

    const values = {
      amount: formatWithCode({ asset: line.repayment.asset, amount }),
      debt: formatWithCode(impact.used?.after),
      borrow: formatWithCode(impact.available_to_use?.after),
    }
    showBottomSheet(
      'component',
      { component: <BottomSheetBorrowRepaySuccess source={funding.source} values={values} /> },
      { onClose: finish },
    )
  }

  return (
    <BottomSheetLineChange<FullRepaymentRequest>
      title={t(`${texts}.title`)}
      fields={[
        { label: t(`${texts}.fields.funding-source`), component: <FundingSource {...funding} /> },
        { label: t(`${texts}.fields.repaid`), value: formatWithCode({ asset, amount }) },
        ...rateFields(impact, { ltv: t(`${texts}.fields.ltv`), apr: t(`${texts}.fields.apr`) }),
        {
          label: t(`${texts}.fields.limit`),
          info: <BorrowCreditLineLimitInfo />,
          value: formatWithCode(impact.borrowing_power?.after ?? nothing),
        },
        { label: t(`${texts}.fields.debt`), value: formatWithCode(impact.used?.after ?? nothing) },
      ]}
      request={(operation_id) => ({
        operation_id,
        ...lineRequest(line),
        source: { type: funding.source, amount: sourceAmount },
      })}
      send={(action) =>
        full
          ? fullyRepayBorrow(action)
          : partiallyRepayBorrow({
              ...action,
              requestData: { ...action.requestData, amount: { amount, asset } },
            })
      }
      onDone={conclude}
      onCancel={reload}
      reload={reload}
      onOutdated={onOutdated}
    />
  )
}
