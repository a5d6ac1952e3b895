/*
 * Turns the before and after figures of a repayment's impact into two rows of a confirmation, LTV
 * first and APR second, with the wording of both labels left to the caller.
 */
import type { ConfirmationField } from '@/ui/sheets/BottomSheetCommonConfirmation'

import type { RepaymentImpact } from '../../data/creditLineRecords'
import { BorrowAprInfo } from '../ltv/BorrowAprInfo'
import { PercentageChangeItem } from '../ltv/PercentageChangeItem'

/** The two lines of a confirmation that say what becomes of LTV and APR. */
export function rateFields(
  { ltv_percent: ltv, apr_percent: apr }: Pick<RepaymentImpact['impact'], 'ltv_percent' | 'apr_percent'>,
  labels: { ltv: string; apr: string },
): ConfirmationField[] {
  // An impact without one of the figures still gets its row: the item then receives undefined on
  // both sides.
  return [
    { label: labels.ltv, component: <PercentageChangeItem from={ltv?.before} to={ltv?.after} /> },
    {
      label: labels.apr,
      info: <BorrowAprInfo />,
      component: <PercentageChangeItem from={apr?.before} to={apr?.after} />,
    },
  ]
}
