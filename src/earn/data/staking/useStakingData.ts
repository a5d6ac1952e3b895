import { createSelector } from '@reduxjs/toolkit'

import { useAppDispatch, useAppSelector } from '@/core/state'
import type { RootState } from '@/store'
import { useActionRunner, type ActionOptions } from '@/ui/feedback/useActionRunner'

import {
  fetchStakingAssets,
  fetchStakingPositions,
  fetchStakingTransactions,
  fetchStakingUnstakingOperations,
  stakingClaimRewards,
  stakingDeposit,
  stakingWithdraw,
} from './stakingActions'
import { clearLatestTransactions, clearTransactions, clearUnstakingOperations } from './stakingSlice'
import { LATEST_COUNT } from '../transactionPages'

const byAsset = <Item extends { asset: string }>(items: Item[]): ReadonlyMap<string, Item> =>
  new Map(items.map((item) => [item.asset, item]))

const selectAssetsByCode = createSelector([(state: RootState) => state.stakingStore.assets], (assets) =>
  byAsset(assets),
)
const selectPositionsByAsset = createSelector(
  [(state: RootState) => state.stakingStore.positions],
  (positions) => byAsset(positions),
)

/** The stake as it is now: a sheet stays open while rewards come. */
export function useStakingPosition(asset: string) {
  return useAppSelector((state) => selectPositionsByAsset(state).get(asset) ?? null)
}

/** What screens know of the stakes, and all that they can do with them. */
export function useStakingData() {
  const { loadingState, ...held } = useAppSelector((state) => state.stakingStore)
  const assetsByCode = useAppSelector(selectAssetsByCode)
  const positionsByAsset = useAppSelector(selectPositionsByAsset)
  const { unstakingOperations } = held
  return {
    ...held,
    assetsByCode,
    positionsByAsset,
    getAssetInfo: (asset: string) => assetsByCode.get(asset) ?? null,
    getPosition: (asset: string) => positionsByAsset.get(asset) ?? null,
    getUnstakingOperations: (asset: string) => unstakingOperations[asset] ?? [],
    isLoadingAssets: loadingState.assets,
    isLoadingPositions: loadingState.positions,
    isLoadingTransactions: loadingState.transactions,
    isLoadingUnstakingOperations: loadingState.unstakingOperations,
    isLoadingDeposit: loadingState.deposit,
    isLoadingWithdraw: loadingState.withdraw,
    isLoadingClaim: loadingState.claim,
    ...useStakingOperations(),
  }
}

type With<Fields> = Fields & ActionOptions<unknown>

interface Operation {
  operationId: string
  asset: string
  amount: string
}

const operation = ({ operationId, asset, amount }: Operation) => ({
  operation_id: operationId,
  asset,
  amount,
})

/** The operations alone, for whoever need not be drawn again when the stakes change. A failure gives null. */
export function useStakingOperations() {
  const dispatch = useAppDispatch()
  const run = useActionRunner()

  return {
    fetchAssets: (call?: ActionOptions<unknown>) => run(fetchStakingAssets(), call),
    fetchPositions: (call?: With<{ asset?: string }>) =>
      run(fetchStakingPositions({ asset: call?.asset ?? null }), call),
    fetchLatestTransactions: (call?: With<{ asset?: string }>) =>
      run(fetchStakingTransactions({ asset: call?.asset, offset: 0, limit: LATEST_COUNT }), call),
    fetchUnstakingOperationsList: (call: With<{ asset: string }>) =>
      run(fetchStakingUnstakingOperations({ asset: call.asset }), call),
    deposit: (call: With<Operation>) => run(stakingDeposit(operation(call)), call),
    withdraw: (call: With<Operation>) => run(stakingWithdraw(operation(call)), call),
    claim: (call: With<Operation>) => run(stakingClaimRewards(operation(call)), call),

    resetTransactions: () => void dispatch(clearTransactions()),
    resetLatestTransactions: () => void dispatch(clearLatestTransactions()),
    resetUnstakingOperations: () => void dispatch(clearUnstakingOperations()),
  }
}
