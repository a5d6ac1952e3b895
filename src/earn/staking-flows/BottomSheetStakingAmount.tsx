import { getAssetTicker } from '@/core/text/assetTicker'
import { useLocale } from '@/i18n/useLocale'
import { UiButton } from '@/ui/controls/UiButton'
import { DetailLine } from '@/ui/display/DetailLine'
import { InfoTooltip } from '@/ui/feedback/InfoTooltip'
import { formatAmount } from '@/ui/format/formatAmount'
import { percentageAmount } from '@/ui/inputs/percentageAmount'
import { EqualShares } from '@/ui/layout/EqualShares'
import { UiRow } from '@/ui/layout/UiRow'
import { BottomSheetBlurScrollView } from '@/ui/sheets/BottomSheetBlurScrollView'
import { BottomSheetInner } from '@/ui/sheets/BottomSheetInner'
import { useBottomSheet } from '@/ui/sheets/useBottomSheet'
import { useAssetFromStore } from '@/wallet/data/assets/useAssetFromStore'

import { amountProblem, amountRules, type StakingFlow } from './stakingFlows'
import { AssetHeading } from '../parts/forms/AssetNames'
import { EarnAmountField } from '../parts/forms/EarnAmountField'
import { useAmountField } from '../parts/forms/useAmountField'

const explanations = { stake: 'deposit', claim: 'claim', unstake: 'unstaking' } as const

interface BottomSheetStakingAmountProps {
  flow: StakingFlow
  onContinue: (amount: string) => void
}

/** Asks how much is to be staked, claimed or unstaked. */
export function BottomSheetStakingAmount({ flow, onContinue }: BottomSheetStakingAmountProps) {
  const { t, locale } = useLocale()
  const { hideBottomSheet } = useBottomSheet()
  const field = useAmountField()
  const { kind, asset } = flow
  const rules = amountRules(flow, useAssetFromStore(asset).asset?.balance ?? '0')
  const problem = amountProblem(flow, rules, field.text, locale)
  const explanation = `earn.staking.info.${explanations[kind]}` as const

  const takePercentage = (percentage: number) => {
    field.setText(percentageAmount(rules.maximum, percentage, rules.decimals, rules.rounding))
    field.touchSoon()
  }

  return (
    <BottomSheetInner
      title={t(`earn.staking.${kind}.title`, { asset: getAssetTicker(asset) })}
      titleRight={
        <InfoTooltip
          title={`${explanation}.title`}
          description={`${explanation}.description`}
          iconColor="text"
        />
      }
    >
      <BottomSheetBlurScrollView>
        <AssetHeading asset={asset} />
        <UiRow column offset={12} offsetTop={24}>
          <DetailLine label={rules.maximumLabel}>{formatAmount(rules.maximum, asset)}</DetailLine>
          <EarnAmountField
            field={field}
            label={`earn.staking.${kind}.input-label`}
            asset={asset}
            decimals={rules.decimals}
            max={rules.maximum}
            problem={problem}
            onPercentage={takePercentage}
            testID={`earn-${kind}`}
          />
        </UiRow>
      </BottomSheetBlurScrollView>
      <UiRow column offsetTop={24}>
        <EqualShares gap={14}>
          <UiButton type="secondary" fullWidth onPress={hideBottomSheet}>
            {`earn.staking.${kind}.buttons.cancel`}
          </UiButton>
          <UiButton fullWidth haptic disabled={problem !== ''} onPress={() => onContinue(field.amount)}>
            {`earn.staking.${kind}.buttons.continue`}
          </UiButton>
        </EqualShares>
      </UiRow>
    </BottomSheetInner>
  )
}
