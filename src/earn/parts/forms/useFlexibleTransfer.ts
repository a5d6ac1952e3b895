import { isRefusal } from '@/core/api/isRefusal'
import { toDecimal } from '@/core/decimal'
import { useAppDispatch } from '@/core/state'
import { earnDeposit, earnWithdraw } from '@/integrations/analytics/taps'
import type { ConfirmationForm } from '@/ui/sheets/BottomSheetCommonConfirmation'

import { useSavingsSuccess } from './useSavingsSuccess'
import { recheckSavings } from '../../data/savings/recheckSavings'
import type { SavingsAccount } from '../../data/savings/savingsRecords'
import { useSavingsOperations } from '../../data/savings/useSavingsData'

const events = { deposit: earnDeposit, withdraw: earnWithdraw }

/** Gives what a confirmation runs to move an amount into a flexible account or out of it. */
export function useFlexibleTransfer(way: 'deposit' | 'withdraw') {
  const dispatch = useAppDispatch()
  const savings = useSavingsOperations()
  const showSuccess = useSavingsSuccess()

  return ({ tariff, position }: SavingsAccount, amount: string, resetForm: () => void) =>
    async (sheet: ConfirmationForm) => {
      const tariffId = tariff.id
      const asset = tariff.currency.toLowerCase()
      let failure: unknown
      const fail = (error: unknown) => {
        failure = error
        // The server could not tell a repeated request from a second transfer: the balances are to be seen first.
        if (isRefusal(error)) sheet.setSubmitting(false)
        else sheet.close()
      }
      const result = await savings[way]({ tariffId, amount, asset, callbacks: { error: fail } })
      recheckSavings(dispatch, failure)
      if (result === null) return

      events[way](amount, asset)
      resetForm()
      const before = toDecimal(position.balance.value.amount)
      const total = way === 'deposit' ? before.plus(amount) : before.minus(amount)
      showSuccess(sheet.isOpen, `${way}.success`, { asset, amount, total })
    }
}
