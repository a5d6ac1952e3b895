import { createSlice, isAsyncThunkAction } from '@reduxjs/toolkit'

import {
  ask,
  idleRequests,
  isNews,
  trackRequest,
  type AwaitedAnswers,
  type RequestOutcome,
  type RequestStates,
} from '@/core/requestStates'

import {
  fetchStakingAssets,
  fetchStakingPositions,
  fetchStakingTransactions,
  fetchStakingUnstakingOperations,
  stakingClaimRewards,
  stakingDeposit,
  stakingWithdraw,
} from './stakingActions'
import type {
  StakingAssetInfo,
  StakingPosition,
  StakingTransaction,
  UnstakingOperation,
} from './stakingRecords'
import { asksForLatest, withPage, type HeldTransactions } from '../transactionPages'

const kinds = [
  'assets',
  'positions',
  'transactions',
  'unstakingOperations',
  'deposit',
  'withdraw',
  'claim',
] as const

/** The action behind each loading flag. */
const requests = [
  ['assets', isAsyncThunkAction(fetchStakingAssets)],
  ['positions', isAsyncThunkAction(fetchStakingPositions)],
  ['transactions', isAsyncThunkAction(fetchStakingTransactions)],
  ['unstakingOperations', isAsyncThunkAction(fetchStakingUnstakingOperations)],
  ['deposit', isAsyncThunkAction(stakingDeposit)],
  ['withdraw', isAsyncThunkAction(stakingWithdraw)],
  ['claim', isAsyncThunkAction(stakingClaimRewards)],
] as const

type Transactions = HeldTransactions<StakingTransaction>

interface StakingState extends RequestStates<(typeof kinds)[number]>, AwaitedAnswers {
  assets: StakingAssetInfo[]
  positions: StakingPosition[]
  /** By asset code. */
  unstakingOperations: Partial<Record<string, UnstakingOperation[]>>
  transactions: Transactions
  latestTransactions: Transactions
}

const none: Transactions = { items: [], count: 0 }

const initialState: StakingState = {
  ...idleRequests(kinds),
  assets: [],
  positions: [],
  unstakingOperations: {},
  transactions: none,
  latestTransactions: none,
  awaited: {},
}

/** An answer about one asset says nothing of those that it leaves out: they stay, and all keep their place. */
function withPositionsOf(
  asset: string,
  answered: StakingPosition[],
  held: StakingPosition[],
): StakingPosition[] {
  const byAsset = new Map([...held, ...answered].map((position) => [position.asset, position]))
  if (!answered.some((position) => position.asset === asset)) byAsset.delete(asset)
  return [...byAsset.values()]
}

const stakingSlice = createSlice({
  name: 'staking',
  initialState,
  reducers: {
    clearTransactions(state) {
      state.transactions = none
    },
    clearLatestTransactions(state) {
      state.latestTransactions = none
    },
    clearUnstakingOperations(state) {
      state.unstakingOperations = {}
    },
  },
  extraReducers: (builder) => {
    builder
      .addCase(fetchStakingAssets.fulfilled, (state, { payload }) => {
        state.assets = payload.assets
      })
      .addCase(fetchStakingPositions.pending, (state, { meta }) => ask(state, 'positions', meta))
      .addCase(fetchStakingPositions.fulfilled, (state, { payload: { stake_positions }, meta }) => {
        if (!isNews(state, 'positions', meta)) return
        const asset = meta.arg?.asset
        state.positions = asset ? withPositionsOf(asset, stake_positions, state.positions) : stake_positions
      })
      .addCase(fetchStakingTransactions.fulfilled, (state, { payload, meta }) => {
        const kind = asksForLatest(meta.arg) ? 'latestTransactions' : 'transactions'
        state[kind] = withPage(state[kind], payload, meta.arg)
      })
      .addCase(fetchStakingUnstakingOperations.fulfilled, (state, { payload, meta }) => {
        state.unstakingOperations[meta.arg.asset] = payload.operations
      })
    for (const [kind, isOutcome] of requests) {
      builder.addMatcher<RequestOutcome>(isOutcome, (state, action) => trackRequest(state, kind, action))
    }
  },
})

export const { clearTransactions, clearLatestTransactions, clearUnstakingOperations } = stakingSlice.actions

export const stakingReducer = stakingSlice.reducer
