/*
 * Shows the last sheet before collateral is added to a credit line or withdrawn from it, and sends
 * the change. One component serves both directions: collateralType picks the texts, the action and
 * the rows, and a withdrawal also shows what stays pledged and a warning. Rates and limit are
 * taken from the priced answer; only the remaining balance is worked out here.
 */
import type { Money } from '@/core/api/readers'
import { toDecimal } from '@/core/decimal'
import { useLocale } from '@/i18n/useLocale'
import { formatAmount } from '@/ui/format/formatAmount'
import { useBottomSheet } from '@/ui/sheets/useBottomSheet'

import type { CollateralChangeProps } from './collateralChange'
import type { SecuredFinancingImpact } from '../data/creditLineRecords'
import { lineRequest } from '../data/lineRequest'
import { useBorrowActions } from '../data/useBorrowActions'
import { BorrowCreditLineLimitInfo } from '../parts/BorrowCreditLineLimitInfo'
import { BottomSheetLineChange, type LineChangeOutcome } from '../parts/change/BottomSheetLineChange'
import { rateFields } from '../parts/change/rateFields'
import type { Priced } from '../parts/change/useWhatIf'
import { CurrencyBadge } from '../parts/CurrencyBadge'
import { formatFigure } from '../parts/formatFigure'

interface BottomSheetCollateralConfirmationProps extends Omit<CollateralChangeProps, 'asset'> {
  /** What the wallet can add, or what is pledged. */
  held: Money
  priced: Priced<SecuredFinancingImpact>
  onOutdated: LineChangeOutcome['onOutdated']
}

export function BottomSheetCollateralConfirmation({
  line,
  held,
  collateralType,
  priced: { amount, answer },
  submit,
  cancel,
  reload,
  onOutdated,
}: BottomSheetCollateralConfirmationProps) {
  const { t } = useLocale()
  const { hideBottomSheet } = useBottomSheet()
  const { addCollateralToBorrow, withdrawCollateralFromBorrow } = useBorrowActions()
  // Serves the amount row, the request and the submit callback, so all three carry the same amount
  // and lower-case asset.
  const collateral = { amount, asset: held.asset.toLowerCase() }
  const adding = collateralType === 'add'
  const texts = `borrow.edit-collateral.${collateralType}.confirmation` as const
  const withdrawal = 'borrow.edit-collateral.withdrawal.confirmation'

  // Subtracts as decimals: 0.3 pledged less 0.1 leaves 0.2, where plain numbers would give
  // 0.19999999999999998. The row is shown for a withdrawal only; when adding, held is the wallet's
  // balance and the difference would not be the collateral.
  const left = {
    label: t(`${withdrawal}.new-collateral-balance`),
    value: formatAmount(toDecimal(held.amount).minus(amount), held.asset),
  }
  const warning = { type: 'warning', value: t(`${withdrawal}.warning`) } as const

  return (
    <BottomSheetLineChange
      title={t(`${texts}.title`)}
      fields={[
        {
          label: t(
            adding
              ? 'borrow.edit-collateral.add.confirmation.funding-source'
              : `${withdrawal}.asset-withdrawn`,
          ),
          component: <CurrencyBadge asset={held.asset} />,
        },
        { label: t(`${texts}.amount`), value: formatFigure(collateral) },
        ...(adding ? [] : [left]),
        ...rateFields(answer.impact, { ltv: t(`${texts}.ltv`), apr: t(`${texts}.apr`) }),
        {
          label: t(`${texts}.limit`),
          info: <BorrowCreditLineLimitInfo />,
          value: formatFigure(answer.impact.borrowing_power?.after),
        },
        ...(adding ? [] : [warning]),
      ]}
      request={(operation_id) => ({ operation_id, ...lineRequest(line), collateral })}
      send={adding ? addCollateralToBorrow : withdrawCollateralFromBorrow}
      onDone={(isOpen) => {
        // Hiding is skipped once this sheet is closed, since another may have taken its place. It
        // comes before submit so that it cannot hide something the caller opens there. The caller
        // is told of the change either way.
        if (isOpen()) hideBottomSheet()
        submit(collateral)
      }}
      onCancel={cancel}
      reload={() => reload({ withoutErrorAlert: true })}
      onOutdated={onOutdated}
    />
  )
}
