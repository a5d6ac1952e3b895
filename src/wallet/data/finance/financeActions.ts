import { createAction } from '@reduxjs/toolkit'

import { setDefaultCurrency } from '@/core/applicationSlice'
import type { PageRequest, PagedRecords } from '@/core/hooks/useInfiniteScroll'
import { apiActions, createAppThunk } from '@/core/state'

import { fetchConfig, fetchCurrencyConfig } from './currenciesActions'
import { FinanceAPI, type FinanceConfig, type PaymentRecord, type WithdrawalRequest } from './FinanceAPI'
import { storedAsset } from '../assets/storedAsset'
import { WalletsAPI, type WalletTransaction } from '../balances/WalletsAPI'
import { displayCurrency, type WalletBalances } from '../balances/walletSummary'

const financeAction = apiActions((dispatch) => FinanceAPI.open(dispatch), 'finance/')

/** What the phone remembers of the last run, until the server has answered. */
export const balancesRestored = createAction<WalletBalances & { currencies: FinanceConfig['currencies'] }>(
  'finance/balancesRestored',
)

/** The requests for balances so far, and the latest that has been answered: about all assets, and about each alone. */
const turns = { asked: 0, ofAll: 0, ofOne: new Map<string, number>() }
const turnOf = (code: string) => turns.ofOne.get(code.toLowerCase()) ?? 0

/**
 * Refreshes the configuration, then all balances and totals. They reach the store in one step, so that a total
 * never stands beside amounts of another moment.
 */
export const fetchBalances = createAppThunk(
  'finance/fetchBalances',
  async (options: { period?: string } | void, { dispatch }): Promise<WalletBalances> => {
    const turn = ++turns.asked
    const summary = WalletsAPI.open(dispatch).then((api) =>
      api.fetchWalletSummary({ period: options?.period ?? '24H' }),
    )
    // Both are on their way at once, but the configuration takes effect first. Without a new one the former does.
    await Promise.allSettled([dispatch(fetchConfig()), summary])
    const answer = await summary
    // Overtaken by the answer to a later request, it says how things were before.
    if (turn < turns.ofAll) return {}
    turns.ofAll = turn
    const currency = displayCurrency(answer)
    if (currency) dispatch(setDefaultCurrency(currency.toLowerCase()))
    // Of an asset that was asked about alone since then, the newer balance stays.
    for (const [code, record] of Object.entries(answer.balances ?? {})) {
      if (turn < turnOf(code)) record.balance = storedAsset(code)?.balance ?? null
    }
    return answer
  },
)

/** One asset's configuration and balance, for a screen that is about to move money: read them from the store. */
export const fetchBalance = financeAction('fetchBalance', async (api, code: string, { dispatch }) => {
  await dispatch(fetchCurrencyConfig(code)).unwrap()
  const turn = ++turns.asked
  const balance = await api.fetchBalance(code)
  if (balance === null || turn < Math.max(turns.ofAll, turnOf(code))) return null
  turns.ofOne.set(code.toLowerCase(), turn)
  return balance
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
