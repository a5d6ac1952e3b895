import { random } from '@/device/random'
import { useLocale } from '@/i18n/useLocale'
import { useBottomSheet } from '@/ui/sheets/useBottomSheet'
import { useSuccessSheet } from '@/ui/sheets/useSuccessSheet'

import { BottomSheetStakingAmount } from './BottomSheetStakingAmount'
import { BottomSheetStakingConfirm } from './BottomSheetStakingConfirm'
import { successDescription, type StakingFlow, type StakingFlowKind } from './stakingFlows'
import type { StakingAssetInfo, StakingPosition } from '../data/staking/stakingRecords'

export interface StakingFlowOptions {
  asset: string
  assetInfo: StakingAssetInfo | null
  position: StakingPosition | null
  /** Runs after the button of the success sheet, and only then. */
  onSuccess?: () => void
}

/** Gives what opens a flow: amount, confirmation and success, one in place of the other, under one operation id. */
export function useStakingFlow(
  kind: StakingFlowKind,
  { asset, assetInfo, position, onSuccess }: StakingFlowOptions,
) {
  const { t } = useLocale()
  const { showBottomSheet } = useBottomSheet()
  const showSuccess = useSuccessSheet()

  return () => {
    if (!assetInfo || (kind !== 'stake' && !position)) return
    const flow: StakingFlow = { kind, asset, assetInfo, position, operationId: random.uuid() }

    const succeed = (amount: string) =>
      showSuccess(
        {
          title: t(`earn.staking.${kind}.success.title`),
          description: successDescription(flow, amount),
          buttonText: t(`earn.staking.${kind}.success.button`),
        },
        onSuccess,
      )
    const confirm = (amount: string) =>
      showBottomSheet('component', {
        component: (
          <BottomSheetStakingConfirm flow={flow} amount={amount} onSuccess={() => succeed(amount)} />
        ),
      })
    showBottomSheet('component', { component: <BottomSheetStakingAmount flow={flow} onContinue={confirm} /> })
  }
}

export function useEarnStakingStakeFlow(options: StakingFlowOptions) {
  return useStakingFlow('stake', options)
}
