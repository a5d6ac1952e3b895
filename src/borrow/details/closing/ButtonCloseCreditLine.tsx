/*
 * Leads the user through closing a credit line, one bottom sheet after another. A press first
 * looks at the debt already known: if there is some, the question about repaying opens. Otherwise
 * the line is fetched again, the user is asked whether to close it, and the confirmation sheet
 * sends the request. The later sheets work with the fetched copy, not with the line from the
 * props.
 */
import { useNavigation } from 'expo-router'
import { type ReactElement, useState } from 'react'

import { useAppSelector } from '@/core/state'
import { borrowCreditLineClosed } from '@/integrations/analytics/taps'
import { navigateToCreditLineRepayment } from '@/shell/navigation'
import { UiButton } from '@/ui/controls/UiButton'
import { useBottomSheet } from '@/ui/sheets/useBottomSheet'

import { BottomSheetCloseConfirmation } from './BottomSheetCloseConfirmation'
import { BottomSheetBorrowClose, BottomSheetBorrowCloseError } from './closingQuestions'
import type { SecuredFinancing } from '../../data/creditLineRecords'
import { storedLine } from '../../data/lineRequest'
import { useBorrowActions } from '../../data/useBorrowActions'
import { useReturnToCreditLines } from '../../parts/page/useReturnToCreditLines'

/** Whether a line may be closed, the server decides; here it is only decided which sheet comes first. */
export function ButtonCloseCreditLine({ line }: { line: SecuredFinancing }) {
  const navigation = useNavigation()
  const returnToCreditLines = useReturnToCreditLines()
  const { showBottomSheet, hideBottomSheet } = useBottomSheet()
  const { fetchBorrowDetails } = useBorrowActions()
  const [loading, setLoading] = useState(false)
  const changing = useAppSelector(({ borrowStore }) => borrowStore.changing.includes(line.id))
  const show = (component: ReactElement) => showBottomSheet('component', { component })

  const askToRepay = () =>
    show(
      <BottomSheetBorrowCloseError
        onSubmit={() => navigateToCreditLineRepayment({ params: { id: line.id } })}
        onCancel={hideBottomSheet}
      />,
    )

  function conclude() {
    borrowCreditLineClosed()
    returnToCreditLines()
  }

  // Calls itself when the confirmation reports the line outdated, replacing the sheet with one
  // built from storedLine.
  function review(fresh: SecuredFinancing) {
    show(
      <BottomSheetCloseConfirmation
        line={fresh}
        onDone={conclude}
        onNotRepaid={askToRepay}
        onOutdated={() => review(storedLine(fresh))}
      />,
    )
  }

  async function begin() {
    // A missing amount counts as no debt. With '25' the repayment question opens at once and
    // nothing is fetched.
    if ((line.repayment.amount ?? '0') !== '0') return askToRepay()

    setLoading(true)
    const fresh = await fetchBorrowDetails({ id: line.id })
    setLoading(false)
    // The user may have left during the fetch, and a sheet must not open over another page.
    if (!fresh || !navigation.isFocused()) return

    show(<BottomSheetBorrowClose onSubmit={() => review(fresh)} onCancel={hideBottomSheet} />)
  }

  return (
    <UiButton type="secondary" fullWidth loading={loading || changing} onPress={begin}>
      borrow.buttons.close-credit-line
    </UiButton>
  )
}
