import { createAction } from '@reduxjs/toolkit'

import { setDefaultCurrency } from '@/core/applicationSlice'
import { isCovered } from '@/core/cover'
import type { PageRequest, PagedRecords } from '@/core/hooks/useInfiniteScroll'
import { delay, waitAtMost } from '@/core/platform'
import { apiActions, createAppThunk, untilState } from '@/core/state'
import { endedSessions } from '@/core/storage/secureStorage'
import type { AppDispatch } from '@/store'

import { fetchConfig, fetchCurrencyConfig } from './currenciesActions'
import { FinanceAPI, type FinanceConfig, type PaymentRecord, type WithdrawalRequest } from './FinanceAPI'
import { WalletsAPI, type WalletTransaction } from '../balances/WalletsAPI'
import { displayCurrency, type WalletBalances } from '../balances/walletSummary'

const financeAction = apiActions((dispatch) => FinanceAPI.open(dispatch), 'finance/')

/** What the phone remembers of the last run, until the server has answered. */
export const balancesRestored = createAction<WalletBalances & { currencies: FinanceConfig['currencies'] }>(
  'finance/balancesRestored',
)

/** The summaries asked for so far, and the latest of them that has been answered. */
const summaries = { asked: 0, answered: 0 }

/** The launch's refresh, while it is young enough to answer for the first screens too. */
let launch: { refresh: Promise<unknown>; session: number } | undefined
const LAUNCH_SHARED_MS = 5000
const OPENING_MS = 500

/**
 * Refreshes the configuration, then all balances and totals. They reach the store in one step, so that a total
 * never stands beside amounts of another moment.
 */
export const fetchBalances = createAppThunk(
  'finance/fetchBalances',
  async (options: { period?: string } | void, { dispatch }): Promise<WalletBalances> => {
    if (!options && launch?.session === endedSessions()) {
      await launch.refresh
      return {}
    }
    const turn = ++summaries.asked
    const summary = WalletsAPI.open(dispatch).then((api) =>
      api.fetchWalletSummary({ period: options?.period ?? '24H' }),
    )
    // Both are on their way at once, but the configuration takes effect first. Without a new one the former does.
    await Promise.allSettled([dispatch(fetchConfig()), summary])
    const balances = await summary
    // Overtaken by the answer to a later request, it says how things were before.
    if (turn < summaries.answered) return {}
    summaries.answered = turn
    const currency = displayCurrency(balances)
    if (currency) dispatch(setDefaultCurrency(currency.toLowerCase()))
    return balances
  },
)

/** Goes ahead of the first screens, whose own refresh then sends nothing. */
export function fetchBalancesAtLaunch(dispatch: AppDispatch): void {
  const refresh = dispatch(fetchBalances({ period: '24H' })).unwrap()
  launch = { refresh, session: endedSessions() }
  const end = () => {
    if (launch?.refresh === refresh) launch = undefined
  }
  // A screen asks as it appears: at once when the answer or the gate brings it up, a moment later from behind the lock.
  const answered = refresh.then(async () => {
    const opening = isCovered() ? OPENING_MS : 0
    await untilState(
      ({ applicationStore }) => applicationStore.signedInAreaOpen && !applicationStore.screenCovered,
    )
    await delay(opening)
  })
  void waitAtMost(LAUNCH_SHARED_MS, answered).then(end, end)
}

/** One asset's configuration and balance, for a screen that is about to move money: read them from the store. */
export const fetchBalance = financeAction('fetchBalance', async (api, code: string, { dispatch }) => {
  await dispatch(fetchCurrencyConfig(code)).unwrap()
  return api.fetchBalance(code)
})

export const getCryptoDepositAddress = financeAction('getCryptoDepositAddress', (api, code: string) =>
  api.getCryptoDepositAddress(code),
)

export const getCryptoDepositAddressWithGate = financeAction(
  'getCryptoDepositAddressWithGate',
  (api, { currency, gate }: { currency: string; gate: string }) =>
    api.getCryptoDepositAddressWithGate(currency, gate),
)

export const getBankDetails = financeAction(
  'getBankDetails',
  (api, details: { method: string; type: string; currency: string; amount: string }) =>
    api.getBankDetails(details.method, details.type, details.currency, details.amount),
)

export const registerUserStatus = financeAction('registerUserStatus', (api) => api.registerUserStatus())

export const checkingPossibilityPayment = financeAction('checkingPossibilityPayment', (api, method: string) =>
  api.checkingPossibilityPayment(method),
)

export const getUserWithdrawalFee = financeAction(
  'getUserWithdrawalFee',
  (api, { currency, gate }: { currency: string; gate?: string }, { signal }) =>
    api.getUserWithdrawalFee(currency, gate, signal),
)

export const getWithdrawalLimit = financeAction('getWithdrawalLimit', (api, code: string) =>
  api.getWithdrawalLimit(code),
)

export const createWithdrawalRequest = financeAction(
  'createWithdrawalRequest',
  (api, request: WithdrawalRequest) => api.createWithdrawalRequest(request),
)

export const totpConfirmWithdrawalRequest = financeAction(
  'totpConfirmWithdrawalRequest',
  (api, { payment_id, token }: { payment_id: string; token: string }) =>
    api.totpConfirmWithdrawalRequest(payment_id, token),
)

export const emailConfirmationWithdrawalRequest = financeAction(
  'emailConfirmationWithdrawalRequest',
  (api, { payment_id, email_token }: { payment_id: string; email_token: string }) =>
    api.emailConfirmationWithdrawalRequest(payment_id, email_token),
)

export const fetchTransactions = createAppThunk(
  'finance/fetchTransactions',
  async (
    request: PageRequest & { currency?: string; type?: WalletTransaction['type'] },
    { dispatch },
  ): Promise<PagedRecords<WalletTransaction>> => {
    const { page, page_size, currency, type } = request
    const api = await WalletsAPI.open(dispatch)
    return api.fetchWalletTransactions({
      offset: (page - 1) * page_size,
      limit: page_size,
      ...(currency ? { currency } : undefined),
      ...(type ? { type } : undefined),
    })
  },
)

export const fetchPayments = financeAction(
  'fetchPayments',
  async (api, request: PageRequest & { currency?: string }): Promise<PagedRecords<PaymentRecord>> => {
    const { page, page_size, currency } = request
    return api.fetchPayments({ page, page_size, ...(currency ? { currency } : undefined) })
  },
)

export const fetchPaymentDetails = financeAction('fetchPaymentDetails', (api, paymentId: string) =>
  api.fetchPaymentDetails(paymentId),
)

/** Deposits and withdrawals that are still under way. */
export const fetchRecentPayments = financeAction(
  'fetchRecentPayments',
  async (api) => (await api.fetchRecentPayments()).records,
)
