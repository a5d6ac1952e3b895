import { toDecimal } from '@/core/decimal'
import { getState, useAppDispatch } from '@/core/state'
import { earnDeposit, earnWithdraw } from '@/integrations/analytics/taps'
import type { ConfirmationForm } from '@/ui/sheets/BottomSheetCommonConfirmation'
import { recheckBalances } from '@/wallet/data/finance/recheckBalances'

import { useSavingsSuccess } from './useSavingsSuccess'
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
      const result = await savings[way]({ tariffId, amount, asset })
      sheet.setSubmitting(false)
      // Every reload is silent: its failure would pass for that of the transfer.
      const silently = { withoutErrorAlert: true }
      // Whoever has gone on to another account meanwhile would see it taken from the screen.
      if (getState().savingsStore.askedFor.tariffId === tariffId)
        void savings.fetchAccount({ tariffId, ...silently })
      recheckBalances(dispatch)
      if (result === null) return

      events[way](amount, asset)
      void Promise.all([savings.fetchAccounts(silently), savings.fetchSummary(silently)])
      resetForm()
      const before = toDecimal(position.balance.value.amount)
      const total = way === 'deposit' ? before.plus(amount) : before.minus(amount)
      showSuccess(`${way}.success`, { asset, amount, total })
    }
}
