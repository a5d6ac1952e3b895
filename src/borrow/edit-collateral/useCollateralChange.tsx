import { toDecimal } from '@/core/decimal'
import { getState, useAppSelector } from '@/core/state'
import { useBottomSheet } from '@/ui/sheets/useBottomSheet'

import { BottomSheetCollateralConfirmation } from './BottomSheetCollateralConfirmation'
import { type CollateralChangeProps, findCollateral } from './collateralChange'
import type { Size } from '../data/BorrowAPI'
import { type BorrowState, findCreditLine } from '../data/borrowSlice'
import type { SecuredFinancingImpact } from '../data/creditLineRecords'
import { lineRequest, storedLine } from '../data/lineRequest'
import { useBorrowActions } from '../data/useBorrowActions'
import { isOutdated } from '../parts/change/isOutdated'
import type { Priced } from '../parts/change/useWhatIf'

/** Prices a change and asks for its confirmation. Both follow the line, which may change under their sheets. */
export function useCollateralChange({
  line,
  asset,
  collateralType,
  submit,
  cancel,
  reload,
}: CollateralChangeProps) {
  const { showBottomSheet, hideBottomSheet } = useBottomSheet()
  const { evaluateAddCollateralImpact, evaluateWithdrawCollateralImpact } = useBorrowActions()
  const borrow = useAppSelector((state) => state.borrowStore)
  const evaluate = collateralType === 'add' ? evaluateAddCollateralImpact : evaluateWithdrawCollateralImpact
  const code = asset.collateralData.value.asset

  const heldIn = (state: BorrowState) =>
    findCollateral(state, line.id, collateralType, code)?.value ?? { asset: code, amount: '0' }
  const catchUp = async (error: unknown) => isOutdated(error) && reload()
  const ask = (size: Size) =>
    evaluate({
      requestData: { ...lineRequest(storedLine(line)), collateral: { ...size, asset: code.toLowerCase() } },
      callbacks: { error: catchUp },
    })

  function review(priced: Priced<SecuredFinancingImpact>) {
    // The sheet gets the figures of the newer version, or goes if the amount is no longer there.
    async function renew(isOpen: () => boolean) {
      const { amount } = priced
      const answer = toDecimal(amount).lte(heldIn(getState().borrowStore).amount) && (await ask({ amount }))
      if (!isOpen()) return
      if (answer) review({ ...priced, answer })
      else hideBottomSheet()
    }

    showBottomSheet('component', {
      component: (
        <BottomSheetCollateralConfirmation
          line={storedLine(line)}
          held={heldIn(getState().borrowStore)}
          collateralType={collateralType}
          priced={priced}
          submit={submit}
          cancel={cancel}
          reload={reload}
          onOutdated={renew}
        />
      ),
    })
  }

  return { line: findCreditLine(borrow, line.id) ?? line, held: heldIn(borrow), catchUp, ask, review }
}
