import { apiActions } from '@/core/state'

import { StakingAPI, type StakingOperation, type StakingTransactionsRequest } from './StakingAPI'

const stakingAction = apiActions((dispatch) => StakingAPI.open(dispatch), 'staking/')

export const fetchStakingAssets = stakingAction('assetsInfo', (api) => api.assetsInfo())

export const fetchStakingPositions = stakingAction(
  'listPositions',
  (api, request: { asset?: string | null } | undefined) => api.listPositions(request),
)

export const fetchStakingTransactions = stakingAction(
  'listTransactions',
  (api, request: StakingTransactionsRequest | undefined) => api.listTransactions(request),
)

export const fetchStakingUnstakingOperations = stakingAction(
  'listUnstakingOperations',
  (api, request: { asset: string }) => api.listUnstakingOperations(request),
)

export const stakingDeposit = stakingAction('deposit', (api, request: StakingOperation) =>
  api.deposit(request),
)

export const stakingWithdraw = stakingAction('withdraw', (api, request: StakingOperation) =>
  api.withdraw(request),
)

export const stakingClaimRewards = stakingAction('claimRewards', (api, request: StakingOperation) =>
  api.claimRewards(request),
)
