/*
 * Shows the last sheet before a credit line is closed: the number of collateral assets, then a row
 * for each with its figure. BottomSheetLineChange carries the change through; this component
 * supplies the request, the action and the way to reload the line. It passes withoutErrorAlert and
 * handles failures in explain instead.
 */
import { getError } from '@/core/errors'
import { useLocale } from '@/i18n/useLocale'
import { useError } from '@/ui/feedback/useError'

import type { SecuredFinancing } from '../../data/creditLineRecords'
import { lineRequest } from '../../data/lineRequest'
import { useBorrowActions } from '../../data/useBorrowActions'
import { BottomSheetLineChange } from '../../parts/change/BottomSheetLineChange'
import { CurrencyBadge } from '../../parts/CurrencyBadge'
import { formatFigure } from '../../parts/formatFigure'

const texts = 'borrow.close-credit-line.confirmation'

/** Lists the collateral that comes back. */
export function BottomSheetCloseConfirmation({
  line,
  onDone,
  onNotRepaid,
  onOutdated,
}: {
  line: SecuredFinancing
  onDone: () => void
  onNotRepaid: () => void
  /** The line has changed under this sheet, and been loaded again. */
  onOutdated: () => void
}) {
  const { t } = useLocale()
  const { errorAlert } = useError()
  const { closeBorrow, fetchBorrowDetails } = useBorrowActions()

  // A debt still open leads to onNotRepaid only while this sheet is open, so that no new sheet
  // appears after the user has dismissed it. Everything else, including that same error on a
  // closed sheet, goes to errorAlert.
  function explain(error: unknown, isOpen: () => boolean) {
    if (getError(error).is('SECURED_FINANCING_NOT_REPAID') && isOpen()) onNotRepaid()
    else errorAlert(error)
  }

  return (
    <BottomSheetLineChange
      description={t(`${texts}.description`)}
      fields={[
        {
          label: t(`${texts}.fields.collateral`),
          value: t(`${texts}.fields.assets`, { count: line.collateral.length }),
        },
        ...line.collateral.map(({ value }) => ({
          info: <CurrencyBadge asset={value.asset} />,
          value: formatFigure(value),
        })),
      ]}
      request={(operation_id) => ({ operation_id, ...lineRequest(line) })}
      send={closeBorrow}
      withoutErrorAlert
      onDone={onDone}
      onError={explain}
      reload={() => fetchBorrowDetails({ id: line.id, withoutErrorAlert: true })}
      onOutdated={onOutdated}
    />
  )
}
