/*
 * Shows an optional claim button and a stake button, each starting its own staking flow with the
 * same options. Each button is a component of its own, so the claim hook runs only while the claim
 * button is shown.
 */
import type { MessageKey } from '@/i18n/i18n'
import { UiButton } from '@/ui/controls/UiButton'
import { Icon } from '@/ui/icons/Icon'
import { EqualShares } from '@/ui/layout/EqualShares'

import {
  useEarnStakingStakeFlow,
  useStakingFlow,
  type StakingFlowOptions,
} from '../staking-flows/useStakingFlow'

/**
 * The flow's options travel with the label; the buttons split the label off and give the rest to
 * their hook.
 */
interface ButtonProps extends StakingFlowOptions {
  labelTx?: MessageKey
}

function EarnStakingStakeButton({ labelTx = 'earn.staking.buttons.stake-more', ...flow }: ButtonProps) {
  const stake = useEarnStakingStakeFlow(flow)
  return (
    <UiButton
      fullWidth
      haptic
      leftIcon={<Icon name="arrow-down-left" size={16} color="lightText" />}
      onPress={stake}
    >
      {labelTx}
    </UiButton>
  )
}

function EarnStakingClaimButton({ labelTx = 'earn.staking.buttons.claim', ...flow }: ButtonProps) {
  const claim = useStakingFlow('claim', flow)
  return (
    <UiButton type="secondary" fullWidth haptic onPress={claim}>
      {labelTx}
    </UiButton>
  )
}

interface EarnStakingActionButtonsProps extends StakingFlowOptions {
  showClaim?: boolean
  claimLabelTx?: MessageKey
  stakeLabelTx?: MessageKey
}

/**
 * Labels left out arrive at the buttons as undefined, which is what lets the buttons' own defaults
 * take over.
 */
export function EarnStakingActionButtons({
  showClaim = true,
  claimLabelTx,
  stakeLabelTx,
  ...flow
}: EarnStakingActionButtonsProps) {
  return (
    <EqualShares>
      {showClaim && <EarnStakingClaimButton labelTx={claimLabelTx} {...flow} />}
      <EarnStakingStakeButton labelTx={stakeLabelTx} {...flow} />
    </EqualShares>
  )
}
