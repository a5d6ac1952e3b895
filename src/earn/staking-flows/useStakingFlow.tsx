/*
 * Leads a staking move through its sheets. The returned function freezes the terms in one
 * `StakingFlow` and opens the amount sheet, whose answer opens the confirmation, whose success
 * opens the last sheet. The amount and the earlier position travel from step to step as arguments,
 * not through shared state. `Outcome` then fetches the positions and corrects its text when they
 * come.
 */
import { useEffect, useEffectEvent, useState } from 'react'

import { random } from '@/device/random'
import { useLocale } from '@/i18n/useLocale'
import { useBottomSheet } from '@/ui/sheets/useBottomSheet'
import { useSuccessSheet } from '@/ui/sheets/useSuccessSheet'

import { BottomSheetStakingAmount } from './BottomSheetStakingAmount'
import { BottomSheetStakingConfirm } from './BottomSheetStakingConfirm'
import { successDescription, type StakingFlow, type StakingFlowKind } from './stakingFlows'
import type { StakingAssetInfo, StakingPosition } from '../data/staking/stakingRecords'
import { useStakingOperations, useStakingPosition } from '../data/staking/useStakingData'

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
    // Without the terms of the asset nothing opens. A claim or unstake also needs a position to
    // draw on, while a stake may be the first one.
    if (!assetInfo || (kind !== 'stake' && !position)) return
    // The id is made when the flow is opened, not on render, so going from sheet to sheet keeps it
    // and a new opening gets another.
    const flow: StakingFlow = { kind, asset, assetInfo, operationId: random.uuid() }

    const succeed = (amount: string, before: StakingPosition | null, isOpen: () => boolean) =>
      showSuccess(
        isOpen,
        {
          title: t(`earn.staking.${kind}.success.title`),
          description: <Outcome flow={flow} amount={amount} before={before} />,
          buttonText: t(`earn.staking.${kind}.success.button`),
        },
        onSuccess,
      )
    const confirm = (amount: string) =>
      showBottomSheet('component', {
        component: (
          <BottomSheetStakingConfirm
            flow={flow}
            amount={amount}
            onSuccess={(before, isOpen) => succeed(amount, before, isOpen)}
          />
        ),
      })
    showBottomSheet('component', { component: <BottomSheetStakingAmount flow={flow} onContinue={confirm} /> })
  }
}

interface OutcomeProps {
  flow: StakingFlow
  amount: string
  /** As it was confirmed: after a lost answer, what is held now may contain the move already. */
  before: StakingPosition | null
}

function Outcome({ flow, amount, before }: OutcomeProps) {
  const { fetchPositions } = useStakingOperations()
  const position = useStakingPosition(flow.asset)
  // Compared by reference: while the store still gives the object seen at mount, the outcome is
  // reckoned from `before`. A different object counts as news and its figures are used, even if
  // they turn out equal.
  const [held] = useState(position)
  const ask = useEffectEvent(() => void fetchPositions({ withoutErrorAlert: true }))
  // Asks once per mount; a list with `position` in it would ask again after each answer.
  useEffect(() => ask(), [])
  return successDescription(flow, amount, before, position === held ? null : position)
}

export function useEarnStakingStakeFlow(options: StakingFlowOptions) {
  return useStakingFlow('stake', options)
}
