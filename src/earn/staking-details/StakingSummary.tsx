import { toDecimal } from '@/core/decimal'
import { getAssetTicker } from '@/core/text/assetTicker'
import { useLocale } from '@/i18n/useLocale'
import { BalanceAmountText } from '@/ui/display/BalanceAmountText'
import { DetailLine, DetailLines } from '@/ui/display/DetailLine'
import { formatAmount } from '@/ui/format/formatAmount'

import { formatStakingWaiting } from '../data/staking/formatStakingWaiting'
import type { StakingAssetInfo, StakingPosition } from '../data/staking/stakingRecords'
import { BalanceHeading, OfferHeading } from '../parts/details/DetailsHeading'
import { EarnedAmount } from '../parts/EarnedAmount'
import { EarnStakingActionButtons } from '../parts/EarnStakingActionButtons'
import { StakingUnbondingInfo } from '../parts/explanations'
import { StakingApyValue } from '../parts/StakingApyValue'
import type { StakingFlowOptions } from '../staking-flows/useStakingFlow'

/** The user's stake, or the terms while there is none, and the ways to stake and to claim. */
export function StakingSummary(flow: StakingFlowOptions) {
  const { asset, assetInfo, position } = flow
  const hasStake = toDecimal(position?.stake_balance.value.amount).greaterThan(0)
  return (
    <>
      {position ? <Stake position={position} /> : <Terms asset={asset} assetInfo={assetInfo} />}
      <EarnStakingActionButtons
        {...flow}
        showClaim={toDecimal(position?.claimable_rewards.value.amount).greaterThan(0)}
        claimLabelTx="earn.staking.buttons.claim-rewards"
        stakeLabelTx={hasStake ? undefined : 'earn.staking.buttons.stake'}
      />
    </>
  )
}

function Stake({ position }: { position: StakingPosition }) {
  const { asset, stake_balance, total_rewards, claimable_rewards } = position
  const rewards = total_rewards.value.amount
  return (
    <>
      <BalanceHeading asset={asset} caption="earn.staking.details.your-balance" balance={stake_balance} />
      <DetailLines>
        <DetailLine label="earn.staking.details.total-rewards">
          <EarnedAmount amount={rewards} asset={asset} earning={toDecimal(rewards).greaterThan(0)} />
        </DetailLine>
        <DetailLine label="earn.staking.details.claimable-rewards">
          <BalanceAmountText font="medium" right>
            {formatAmount(claimable_rewards.value.amount, asset)}
          </BalanceAmountText>
        </DetailLine>
      </DetailLines>
    </>
  )
}

function Terms({ asset, assetInfo }: { asset: string; assetInfo: StakingAssetInfo | null }) {
  const { t, locale } = useLocale()
  return (
    <>
      <OfferHeading asset={asset} name={getAssetTicker(asset)}>
        <StakingApyValue value={assetInfo?.apy} optionalText={t('earn.staking.details.apy')} iconSize={16} />
      </OfferHeading>
      <DetailLine
        label="earn.staking.details.unbonding-period"
        info={<StakingUnbondingInfo iconColor="text" />}
      >
        {formatStakingWaiting(assetInfo?.unstaking_waiting, locale)}
      </DetailLine>
    </>
  )
}
