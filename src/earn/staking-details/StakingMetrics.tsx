import { toDecimal } from '@/core/decimal'
import { useLocale } from '@/i18n/useLocale'
import { UiButton } from '@/ui/controls/UiButton'
import { BalanceAmountText } from '@/ui/display/BalanceAmountText'
import { DetailLine, DetailLines } from '@/ui/display/DetailLine'
import { formatAmount } from '@/ui/format/formatAmount'
import { Icon } from '@/ui/icons/Icon'
import { UiRow } from '@/ui/layout/UiRow'
import { UiText } from '@/ui/text/UiText'

import { formatStakingWaiting } from '../data/staking/formatStakingWaiting'
import type { StakingPosition } from '../data/staking/stakingRecords'
import { StakingApyValue } from '../parts/StakingApyValue'
import { useStakingFlow, type StakingFlowOptions } from '../staking-flows/useStakingFlow'

/** The figures of a stake, and the way out of it. */
export function StakingMetrics(flow: StakingFlowOptions & { position: StakingPosition }) {
  const { locale } = useLocale()
  const unstake = useStakingFlow('unstake', flow)
  const { asset, assetInfo, position } = flow
  const staked = position.stake_balance.value.amount

  return (
    <UiRow column offset={16} offsetTop={8}>
      <UiText tx="earn.staking.details.staking-metrics" role="heading" uppercase color="textGray" />
      <DetailLines>
        <DetailLine label="earn.staking.details.current-apy">
          <StakingApyValue value={position.current_apy} fallback={assetInfo?.apy} size={16} withoutIcon />
        </DetailLine>
        <DetailLine label="earn.staking.details.staking-amount">
          <BalanceAmountText size={16} font="medium" right>
            {formatAmount(staked, asset)}
          </BalanceAmountText>
        </DetailLine>
        <DetailLine label="earn.staking.details.unbonding-period">
          <UiText size={16} font="medium">
            {formatStakingWaiting(assetInfo?.unstaking_waiting, locale)}
          </UiText>
        </DetailLine>
      </DetailLines>
      {toDecimal(staked).greaterThan(0) && (
        <UiButton
          fullWidth
          haptic
          leftIcon={<Icon name="arrow-up-right" size={16} color="lightText" />}
          onPress={unstake}
          testID="earn-staking-details-button-unstake"
        >
          earn.staking.buttons.unstake
        </UiButton>
      )}
    </UiRow>
  )
}
