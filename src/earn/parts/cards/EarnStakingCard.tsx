/*
 * Draws the card of one staking asset, whether or not the user has a stake in it. Without a
 * position it shows the yield on offer, the unbonding period and a button to stake. With one it
 * adds the holdings, any pending unstake and, if there are rewards to collect, a claim button.
 */
import type { Money } from '@/core/api/readers'
import { toDecimal } from '@/core/decimal'
import { useLocale } from '@/i18n/useLocale'
import { BalanceAmountText } from '@/ui/display/BalanceAmountText'
import { DetailLine, DetailLines } from '@/ui/display/DetailLine'
import { formatAmount } from '@/ui/format/formatAmount'
import { UiRow } from '@/ui/layout/UiRow'

import { EarnAmountWithEquivalent } from './EarnAmountWithEquivalent'
import { EarnCardFrame } from './EarnCardFrame'
import { EarnCardTitle } from './EarnCardTitle'
import { formatStakingWaiting } from '../../data/staking/formatStakingWaiting'
import type { StakingAssetInfo, StakingPosition } from '../../data/staking/stakingRecords'
import { EarnedAmount } from '../EarnedAmount'
import { EarnStakingActionButtons } from '../EarnStakingActionButtons'
import { StakingApyInfo, StakingUnbondingInfo } from '../explanations'
import { StakingApyValue } from '../StakingApyValue'

interface EarnStakingCardProps {
  asset: string
  assetInfo: StakingAssetInfo
  /**
   * Null when the user has no stake. The yield then comes from the asset's own record, and the
   * stake button says "stake" instead of its default label.
   */
  position: StakingPosition | null
  /**
   * Shown only together with a position; without one it is ignored.
   */
  pendingUnstake?: Money
  onPress?: () => void
  /** After a stake or a claim. */
  onSuccess?: () => void
}

/**
 * What remains after the two named props is exactly what the staking buttons need, so it is kept
 * together and spread onto them. A prop added to this card goes to the buttons too unless it is
 * named here.
 */
export function EarnStakingCard({ pendingUnstake, onPress, ...flow }: EarnStakingCardProps) {
  const { locale } = useLocale()
  const { asset, assetInfo, position } = flow

  return (
    <EarnCardFrame gap={16} onPress={onPress} testID={`earn-staking-card-${asset}`}>
      <EarnCardTitle
        code={asset}
        rate={<StakingApyValue value={position?.current_apy} fallback={assetInfo.apy} />}
        rateLabel="earn.staking.card.apy"
        rateInfo={<StakingApyInfo iconColor="textGray" />}
      />
      <DetailLines color="card">
        <DetailLine label="earn.staking.card.unbonding-period" info={<StakingUnbondingInfo />}>
          {formatStakingWaiting(assetInfo.unstaking_waiting, locale)}
        </DetailLine>
        {position && <Holdings position={position} />}
        {position && pendingUnstake && (
          <DetailLine label="earn.staking.card.pending-unstake">
            <BalanceAmountText font="medium" right>
              {formatAmount(pendingUnstake.amount, pendingUnstake.asset)}
            </BalanceAmountText>
          </DetailLine>
        )}
      </DetailLines>
      <EarnStakingActionButtons
        {...flow}
        showClaim={toDecimal(position?.claimable_rewards.value.amount).greaterThan(0)}
        stakeLabelTx={position ? undefined : 'earn.staking.buttons.stake'}
      />
    </EarnCardFrame>
  )
}

function Holdings({ position }: { position: StakingPosition }) {
  const { asset, stake_balance, total_rewards, claimable_rewards } = position
  // Total and claimable rewards are judged apart: with a total of 5 and nothing claimable, the
  // total is green while the card has no claim button.
  const rewards = total_rewards.value.amount
  return (
    <UiRow column offset={12}>
      <DetailLine label="earn.staking.card.your-stake-balance" alignTop>
        <EarnAmountWithEquivalent
          amount={stake_balance.value.amount}
          asset={asset}
          equivalent={stake_balance.equivalent}
        />
      </DetailLine>
      <DetailLine label="earn.staking.card.total-rewards">
        <EarnedAmount amount={rewards} asset={asset} earning={toDecimal(rewards).greaterThan(0)} />
      </DetailLine>
      <DetailLine label="earn.staking.card.claimable-rewards">
        <BalanceAmountText font="medium" right>
          {formatAmount(claimable_rewards.value.amount, asset)}
        </BalanceAmountText>
      </DetailLine>
    </UiRow>
  )
}
