import { createSlice, isAnyOf, isAsyncThunkAction, isPending } from '@reduxjs/toolkit'

import type { Money } from '@/core/api/readers'
import {
  ask,
  idleRequests,
  isNews,
  trackRequest,
  type AwaitedAnswers,
  type RequestOutcome,
  type RequestStates,
} from '@/core/requestStates'
import { fetchEarnTotalBalance } from '@/wallet/data/statistics/statisticsActions'

import {
  depositFixed,
  depositSavings,
  fetchAccountsSummary,
  fetchFixedAccount,
  fetchFixedAccounts,
  fetchFixedTariffs,
  fetchFixedTransactions,
  fetchFlexTariffs,
  fetchSavingsAccount,
  fetchSavingsAccounts,
  fetchSavingsTransactions,
  toggleAutoRenew,
  withdrawSavings,
} from './savingsActions'
import type {
  FixedAccount,
  FixedTariff,
  FlexTariff,
  SavingsAccount,
  SavingsTransaction,
} from './savingsRecords'
import { asksForLatest, withPage, type HeldTransactions } from '../transactionPages'

const kinds = [
  'list',
  'account',
  'deposit',
  'withdraw',
  'transactions',
  'latestTransactions',
  'summary',
  'flexTariffs',
  'fixedList',
  'fixedAccount',
  'fixedTariffs',
  'fixedDeposit',
  'fixedTransactions',
] as const

/** The actions behind each loading flag. Flexible transactions have two flags, told apart by what is asked for. */
const requests = [
  ['list', isAsyncThunkAction(fetchSavingsAccounts)],
  ['account', isAsyncThunkAction(fetchSavingsAccount)],
  ['deposit', isAsyncThunkAction(depositSavings)],
  ['withdraw', isAsyncThunkAction(withdrawSavings)],
  ['summary', isAsyncThunkAction(fetchEarnTotalBalance, fetchAccountsSummary)],
  ['flexTariffs', isAsyncThunkAction(fetchFlexTariffs)],
  ['fixedList', isAsyncThunkAction(fetchFixedAccounts)],
  ['fixedAccount', isAsyncThunkAction(fetchFixedAccount, toggleAutoRenew)],
  ['fixedTariffs', isAsyncThunkAction(fetchFixedTariffs)],
  ['fixedDeposit', isAsyncThunkAction(depositFixed)],
  ['fixedTransactions', isAsyncThunkAction(fetchFixedTransactions)],
] as const

type Transactions = HeldTransactions<SavingsTransaction>

/** Members that end in `Eq` are in the display currency. */
interface SavingsState extends RequestStates<(typeof kinds)[number]>, AwaitedAnswers {
  accounts: SavingsAccount[]
  flexTariffs: FlexTariff[]
  totalBalanceEq: Money | null
  totalInterestEq: Money | null
  /**
   * Flexible and fixed savings together. Undefined until the server has answered; null if its answer had no total that
   * can be read.
   */
  summaryTotalBalanceEq: Money | null | undefined
  summaryTotalInterestEq: Money | null
  /** The last request for these totals. */
  summaryRequestId?: string
  currentAccount: SavingsAccount | null
  transactions: Transactions
  latestTransactionsRequestId: string | null
  latestTransactions: Transactions
  fixedAccounts: FixedAccount[]
  fixedTariffs: FixedTariff[]
  /** Special offers to this user. */
  individualFixedTariffs: FixedTariff[]
  totalPrincipalEq: Money | null
  totalFixedInterestEq: Money | null
  currentFixedAccount: FixedAccount | null
  fixedTransactions: Transactions
  /** The accounts asked for last: a late answer about another one would take the screen's own away. */
  askedFor: { tariffId?: string; fixedAccountId?: string; latestOfTariffId?: string }
}

const none: Transactions = { items: [], count: 0 }

const initialState: SavingsState = {
  ...idleRequests(kinds),
  accounts: [],
  flexTariffs: [],
  totalBalanceEq: null,
  totalInterestEq: null,
  summaryTotalBalanceEq: undefined,
  summaryTotalInterestEq: null,
  currentAccount: null,
  transactions: none,
  latestTransactionsRequestId: null,
  latestTransactions: none,
  fixedAccounts: [],
  fixedTariffs: [],
  individualFixedTariffs: [],
  totalPrincipalEq: null,
  totalFixedInterestEq: null,
  currentFixedAccount: null,
  fixedTransactions: none,
  askedFor: {},
  awaited: {},
}

const savingsSlice = createSlice({
  name: 'savings',
  initialState,
  reducers: {
    clearCurrentAccount(state) {
      state.currentAccount = null
    },
    clearTransactions(state) {
      state.transactions = none
    },
    clearLatestTransactions(state) {
      state.latestTransactions = none
      state.latestTransactionsRequestId = null
      state.askedFor.latestOfTariffId = undefined
      state.loadingState.latestTransactions = false
      state.errors.latestTransactions = null
    },
    clearCurrentFixedAccount(state) {
      state.currentFixedAccount = null
    },
    clearFixedTransactions(state) {
      state.fixedTransactions = none
    },
  },
  extraReducers: (builder) => {
    builder
      .addCase(fetchFlexTariffs.fulfilled, (state, { payload }) => {
        state.flexTariffs = payload.tariffs
      })
      .addCase(fetchSavingsAccounts.pending, (state, { meta }) => ask(state, 'list', meta))
      .addCase(fetchSavingsAccounts.fulfilled, (state, { payload, meta }) => {
        if (!isNews(state, 'list', meta)) return
        state.accounts = payload.accounts
        state.totalBalanceEq = payload.total_balance_eq
        state.totalInterestEq = payload.total_interest_eq
      })
      .addCase(fetchSavingsAccount.pending, (state, { meta }) => {
        state.askedFor.tariffId = meta.arg.tariff_id
        ask(state, 'account', meta)
      })
      .addCase(fetchSavingsAccount.fulfilled, (state, { payload, meta }) => {
        if (!isNews(state, 'account', meta) || meta.arg.tariff_id !== state.askedFor.tariffId) return
        state.currentAccount = payload.account
      })
      .addCase(fetchFixedTariffs.fulfilled, (state, { payload }) => {
        state.fixedTariffs = payload.tariffs
        state.individualFixedTariffs = payload.individual_tariffs
      })
      .addCase(fetchFixedAccounts.pending, (state, { meta }) => ask(state, 'fixedList', meta))
      .addCase(fetchFixedAccounts.fulfilled, (state, { payload, meta }) => {
        if (!isNews(state, 'fixedList', meta)) return
        state.fixedAccounts = payload.accounts
        state.totalPrincipalEq = payload.total_principal_eq
        state.totalFixedInterestEq = payload.total_interest_eq
      })
      .addCase(fetchFixedAccount.pending, (state, { meta }) => {
        state.askedFor.fixedAccountId = meta.arg.account_id
        ask(state, 'fixedAccount', meta)
      })
      .addCase(fetchFixedAccount.fulfilled, (state, { payload, meta }) => {
        if (!isNews(state, 'fixedAccount', meta) || meta.arg.account_id !== state.askedFor.fixedAccountId)
          return
        state.currentFixedAccount = payload.account
      })
      .addCase(toggleAutoRenew.fulfilled, (state, { payload }) => {
        for (const account of [...state.fixedAccounts, state.currentFixedAccount]) {
          if (account?.id === payload.account_id) account.auto_renew = payload.auto_renew
        }
      })
      .addCase(fetchFixedTransactions.fulfilled, (state, { payload, meta }) => {
        state.fixedTransactions = withPage(state.fixedTransactions, payload, meta.arg)
      })
      .addMatcher(isPending(fetchEarnTotalBalance, fetchAccountsSummary), (state, { meta }) => {
        state.summaryRequestId = meta.requestId
        ask(state, 'summary', meta)
      })
      .addMatcher(
        isAnyOf(fetchEarnTotalBalance.fulfilled, fetchAccountsSummary.fulfilled),
        (state, { payload, meta }) => {
          if (!isNews(state, 'summary', meta)) return
          state.summaryTotalBalanceEq = payload.total_balance_eq
          state.summaryTotalInterestEq = payload.total_interest_eq
        },
      )
      .addMatcher(isAsyncThunkAction(fetchSavingsTransactions), (state, action) => {
        const { arg, requestId, requestStatus } = action.meta
        const kind = asksForLatest(arg) ? 'latestTransactions' : 'transactions'
        if (kind === 'latestTransactions') {
          const starts = requestStatus === 'pending'
          if (!starts && state.latestTransactionsRequestId !== requestId) return
          state.latestTransactionsRequestId = starts ? requestId : null
          if (state.askedFor.latestOfTariffId !== arg.tariff_id) state.latestTransactions = none
          state.askedFor.latestOfTariffId = arg.tariff_id
        }
        trackRequest(state, kind, action)
        if (fetchSavingsTransactions.fulfilled.match(action))
          state[kind] = withPage(state[kind], action.payload, arg)
      })
    for (const [kind, isOutcome] of requests) {
      builder.addMatcher<RequestOutcome>(isOutcome, (state, action) => trackRequest(state, kind, action))
    }
  },
})

export const {
  clearCurrentAccount,
  clearTransactions,
  clearLatestTransactions,
  clearCurrentFixedAccount,
  clearFixedTransactions,
} = savingsSlice.actions

export const savingsReducer = savingsSlice.reducer
