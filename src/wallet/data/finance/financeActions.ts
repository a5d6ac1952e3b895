import { createAction } from '@reduxjs/toolkit'

import { requiredList, requiredPart } from '@/core/api/requiredPart'
import { setDefaultCurrency } from '@/core/applicationSlice'
import { createAppThunk, type ThunkTools } from '@/core/state'
import type { PageRequest, PagedRecords } from '@/core/useInfiniteScroll'

import { fetchConfig, fetchCurrencyConfig } from './currenciesActions'
import { FinanceAPI, type FinanceConfig, type PaymentRecord, type WithdrawalRequest } from './FinanceAPI'
import { WalletsAPI, type WalletTransaction } from '../balances/WalletsAPI'
import { amountText, readWalletSummary, type WalletBalances } from '../balances/walletSummary'

function financeAction<Result, Argument = void>(
  type: string,
  run: (api: FinanceAPI, argument: Argument, tools: ThunkTools) => Promise<Result>,
) {
  return createAppThunk<Result, Argument>(`finance/${type}`, async (argument, tools) =>
    run(await FinanceAPI.open(tools.dispatch), argument, tools),
  )
}

/** What the phone remembers of the last run, until the server has answered. */
export const balancesRestored = createAction<WalletBalances & { currencies: FinanceConfig['currencies'] }>(
  'finance/balancesRestored',
)

/** The summaries asked for so far, and the latest of them that has been answered. */
const summaries = { asked: 0, answered: 0 }

/**
 * Refreshes the configuration, then all balances and totals. They reach the store in one step, so that a total
 * never stands beside amounts of another moment.
 */
export const fetchBalances = createAppThunk(
  'finance/fetchBalances',
  async (options: { period?: string } | void, { dispatch }) => {
    // Without a new configuration the former one does.
    await dispatch(fetchConfig())
    const api = await WalletsAPI.open(dispatch)
    const turn = ++summaries.asked
    const { result } = await api.fetchWalletSummary({ period: options?.period ?? '24H' })
    const balances = readWalletSummary(requiredPart(result))
    // Overtaken by the answer to a later request, it says how things were before.
    if (turn < summaries.answered) return {}
    summaries.answered = turn
    if (balances.totalValue) dispatch(setDefaultCurrency(balances.totalValue.currency.code.toLowerCase()))
    return balances
  },
)

/** One asset's configuration and balance, for a screen that is about to move money: read them from the store. */
export const fetchBalance = financeAction('fetchBalance', async (api, code: string, { dispatch }) => {
  await dispatch(fetchCurrencyConfig(code)).unwrap()
  return amountText(await api.fetchBalance(code))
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
    const { result } = await api.fetchWalletTransactions({
      offset: (page - 1) * page_size,
      limit: page_size,
      ...(currency ? { currency } : undefined),
      ...(type ? { type } : undefined),
    })
    const records = requiredList(result?.records)
    return { records, count: result?.count ?? records.length }
  },
)

export const fetchPayments = financeAction(
  'fetchPayments',
  async (api, request: PageRequest & { currency?: string }): Promise<PagedRecords<PaymentRecord>> => {
    const { page, page_size, currency } = request
    const answer = await api.fetchPayments({ page, page_size, ...(currency ? { currency } : undefined) })
    const records = requiredList(answer.records)
    return { records, count: answer.count ?? records.length }
  },
)

export const fetchPaymentDetails = financeAction('fetchPaymentDetails', (api, paymentId: string) =>
  api.fetchPaymentDetails(paymentId),
)

/** Deposits and withdrawals that are still under way. */
export const fetchRecentPayments = financeAction('fetchRecentPayments', async (api) =>
  requiredList((await api.fetchRecentPayments()).records),
)
