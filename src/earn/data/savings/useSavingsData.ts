import { createSelector } from '@reduxjs/toolkit'

import { useAppDispatch, useAppSelector } from '@/core/state'
import type { RootState } from '@/store'
import { useActionRunner, type ActionOptions } from '@/ui/feedback/useActionRunner'
import { fetchEarnTotalBalance } from '@/wallet/data/statistics/statisticsActions'

import { fixedEarnItem, flexibleEarnItem } from './earnItems'
import {
  depositFixed,
  depositSavings,
  fetchFixedAccount,
  fetchFixedAccounts,
  fetchFixedTariffs,
  fetchFixedTransactions,
  fetchFlexTariffs,
  fetchSavingsAccount,
  fetchSavingsAccounts,
  fetchSavingsTransactions,
  previewFixedDeposit,
  toggleAutoRenew,
  withdrawSavings,
} from './savingsActions'
import { combineSavingsAssets } from './savingsAssets'
import {
  clearCurrentAccount,
  clearCurrentFixedAccount,
  clearFixedTransactions,
  clearLatestTransactions,
  clearTransactions,
} from './savingsSlice'
import type { Paging } from '../transactionPages'

const savings = (state: RootState) => state.savingsStore

const selectEarnItems = createSelector([(state: RootState) => savings(state).accounts], (accounts) =>
  accounts.map(flexibleEarnItem),
)
const selectFixedEarnItems = createSelector(
  [(state: RootState) => savings(state).fixedAccounts],
  (accounts) => accounts.map(fixedEarnItem),
)
const selectCombinedSavingsAssets = createSelector(
  [(state: RootState) => savings(state).flexTariffs, (state: RootState) => savings(state).fixedTariffs],
  (flexTariffs, fixedTariffs) => combineSavingsAssets(flexTariffs, fixedTariffs),
)
const selectTotals = createSelector(
  [
    (state: RootState) => savings(state).summaryTotalBalanceEq,
    (state: RootState) => savings(state).summaryTotalInterestEq,
  ],
  (balance, interest) => ({
    balance: balance?.amount,
    interest: interest?.amount,
    currency: balance?.asset ?? 'USD',
  }),
)

/** What screens know of the savings, and all that they can do with them. */
export function useSavingsData() {
  const { loadingState, ...held } = useAppSelector(savings)
  return {
    ...held,
    isLoadingAccount: loadingState.account,
    isLoadingDeposit: loadingState.deposit,
    isLoadingWithdraw: loadingState.withdraw,
    isLoadingLatestTransactions: loadingState.latestTransactions,
    isLoadingSummary: loadingState.summary,
    isLoadingFlexTariffs: loadingState.flexTariffs,
    isLoadingFixedList: loadingState.fixedList,
    isLoadingFixedAccount: loadingState.fixedAccount,
    isLoadingFixedTariffs: loadingState.fixedTariffs,
    isLoadingFixedDeposit: loadingState.fixedDeposit,
    isLoadingFixedTransactions: loadingState.fixedTransactions,
    earnItems: useAppSelector(selectEarnItems),
    fixedEarnItems: useAppSelector(selectFixedEarnItems),
    combinedSavingsAssets: useAppSelector(selectCombinedSavingsAssets),
    totals: useAppSelector(selectTotals),
    ...useSavingsOperations(),
  }
}

type With<Fields> = Fields & ActionOptions<unknown>

interface Transfer {
  tariffId: string
  amount: string
  asset: string
}

interface FixedTerms {
  apr: string
  period: string
  operationId: string
  autoRenew?: boolean
}

const transfer = ({ tariffId, asset, amount }: Transfer) => ({
  tariff_id: tariffId,
  amount: { asset, amount },
})

const paged = ({ offset = 0, limit = 20, type }: Paging & { type?: string }) => ({ offset, limit, type })

/** The operations alone, for whoever need not be drawn again when the savings change. A failure gives null. */
export function useSavingsOperations() {
  const dispatch = useAppDispatch()
  const run = useActionRunner()

  return {
    fetchAccounts: (call?: ActionOptions<unknown>) => run(fetchSavingsAccounts(), call),
    fetchAccount: (call: With<{ tariffId: string; period?: string }>) =>
      run(fetchSavingsAccount({ tariff_id: call.tariffId, period: call.period ?? 'ALL' }), call),
    deposit: (call: With<Transfer>) => run(depositSavings(transfer(call)), call),
    withdraw: (call: With<Transfer>) => run(withdrawSavings(transfer(call)), call),
    fetchTransactions: (call: With<Paging & { tariffId: string; type?: string }>) =>
      run(fetchSavingsTransactions({ tariff_id: call.tariffId, ...paged(call) }), call),
    fetchSummary: (call?: ActionOptions<unknown>) => run(fetchEarnTotalBalance(), call),
    fetchFlexTariffsList: (call?: With<{ currency?: string }>) =>
      run(fetchFlexTariffs({ currency: call?.currency }), call),
    fetchFixedTariffsList: (call?: With<{ currency?: string }>) =>
      run(fetchFixedTariffs({ currency: call?.currency }), call),
    fetchFixedAccountsList: (call?: With<{ status?: string }>) =>
      run(fetchFixedAccounts({ status: call?.status }), call),
    fetchFixedAccountDetails: (call: With<{ accountId: string }>) =>
      run(fetchFixedAccount({ account_id: call.accountId }), call),
    previewDeposit: (call: With<Transfer>) => run(previewFixedDeposit(transfer(call)), call),
    depositFixedSavings: (call: With<Transfer & FixedTerms>) => {
      const { apr, period, operationId, autoRenew = true } = call
      return run(
        depositFixed({ ...transfer(call), apr, period, operation_id: operationId, auto_renew: autoRenew }),
        call,
      )
    },
    toggleFixedAutoRenew: (call: With<{ accountId: string; autoRenew: boolean }>) =>
      run(toggleAutoRenew({ account_id: call.accountId, auto_renew: call.autoRenew }), call),
    fetchFixedTransactionsList: (call: With<Paging & { tariffId?: string; type?: string }> = {}) =>
      run(fetchFixedTransactions({ tariff_id: call.tariffId, ...paged(call) }), call),

    resetCurrentAccount: () => void dispatch(clearCurrentAccount()),
    resetTransactions: () => void dispatch(clearTransactions()),
    resetLatestTransactions: () => void dispatch(clearLatestTransactions()),
    resetCurrentFixedAccount: () => void dispatch(clearCurrentFixedAccount()),
    resetFixedTransactions: () => void dispatch(clearFixedTransactions()),
  }
}
