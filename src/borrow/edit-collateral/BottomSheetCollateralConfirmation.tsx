import { toDecimal } from '@/core/decimal'
import { useLocale } from '@/i18n/useLocale'
import { formatAmount } from '@/ui/format/formatAmount'

import type { CollateralChangeProps } from './collateralChange'
import type { SecuredFinancingImpact } from '../data/creditLineRecords'
import { lineRequest, storedLine } from '../data/lineRequest'
import { useBorrowActions } from '../data/useBorrowActions'
import { BorrowCreditLineLimitInfo } from '../parts/BorrowCreditLineLimitInfo'
import { BottomSheetLineChange } from '../parts/change/BottomSheetLineChange'
import { rateFields } from '../parts/change/rateFields'
import type { Priced } from '../parts/change/useWhatIf'
import { CurrencyBadge } from '../parts/CurrencyBadge'
import { formatFigure } from '../parts/formatFigure'

export function BottomSheetCollateralConfirmation({
  line,
  asset,
  collateralType,
  priced: { amount, answer },
  submit,
  cancel,
}: CollateralChangeProps & { priced: Priced<SecuredFinancingImpact> }) {
  const { t } = useLocale()
  const { addCollateralToBorrow, withdrawCollateralFromBorrow } = useBorrowActions()
  const { value } = asset.collateralData
  const collateral = { amount, asset: value.asset.toLowerCase() }
  const adding = collateralType === 'add'
  const texts = `borrow.edit-collateral.${collateralType}.confirmation` as const
  const withdrawal = 'borrow.edit-collateral.withdrawal.confirmation'

  const left = {
    label: t(`${withdrawal}.new-collateral-balance`),
    value: formatAmount(toDecimal(value.amount).minus(amount), value.asset),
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
          component: <CurrencyBadge asset={value.asset} />,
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
      request={(operation_id) => ({ operation_id, ...lineRequest(storedLine(line)), collateral })}
      send={adding ? addCollateralToBorrow : withdrawCollateralFromBorrow}
      onDone={() => submit(collateral)}
      onCancel={cancel}
    />
  )
}
