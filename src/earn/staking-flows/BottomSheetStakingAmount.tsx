/*
 * Draws the amount step of a stake, claim or unstake and hands the typed amount on to
 * `onContinue`; the move itself is not sent here. The limits are worked out on each render from
 * the terms frozen in `flow`, the stored position and the wallet balance. One `rules` object feeds
 * the maximum line, the percentage buttons and the validation, so the three cannot disagree. The
 * continue button shows as loading while a request of the same kind runs or a transfer is
 * unsettled.
 */
import { useEffect, useEffectEvent } from 'react'

import { useAppDispatch, useAppSelector } from '@/core/state'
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
import { useUnsettledTransfer } from '@/wallet/data/finance/useUnsettledTransfer'

import { amountProblem, amountRules, operations, type StakingFlow } from './stakingFlows'
import { readStakingFigures } from '../data/staking/recheckStakes'
import { useStakingOperations, useStakingPosition } from '../data/staking/useStakingData'
import { AmountButton } from '../parts/forms/AmountButton'
import { AmountForm } from '../parts/forms/AmountForm'
import { AssetHeading } from '../parts/forms/AssetNames'
import { EarnAmountField } from '../parts/forms/EarnAmountField'

/**
 * The info texts use other words than the flow kinds, so `unstake` leads to
 * `earn.staking.info.unstaking.title`. The literal types are kept so that the keys built from them
 * stay exact message keys instead of plain strings.
 */
const explanations = { stake: 'deposit', claim: 'claim', unstake: 'unstaking' } as const

interface BottomSheetStakingAmountProps {
  flow: StakingFlow
  onContinue: (amount: string) => void
}

/** Asks how much is to be staked, claimed or unstaked. */
export function BottomSheetStakingAmount({ flow, onContinue }: BottomSheetStakingAmountProps) {
  const { t, locale } = useLocale()
  const { hideBottomSheet } = useBottomSheet()
  const { kind, asset } = flow
  const position = useStakingPosition(asset)
  // The wallet balance matters to a stake alone; claims and unstakes take their maximum from
  // `position`. An asset missing from the store counts as a balance of 0, so a stake of 5 is then
  // refused as more than the wallet holds.
  const rules = amountRules(flow, position, useAssetFromStore(asset).asset?.balance ?? '0')
  // An earlier opening was closed over its request: this one has another id, and would move the money again.
  const underWay = useAppSelector((state) => state.stakingStore.loadingState[operations[kind]])
  const dispatch = useAppDispatch()
  // The last argument is true for a stake alone, the one kind whose maximum is the wallet balance.
  const unsettled = useUnsettledTransfer('stakes', () => readStakingFigures(dispatch), kind === 'stake')
  const { fetchPositions } = useStakingOperations()
  // Claims and unstakes are limited by the stored position, which may be old by the time the sheet
  // opens. When a newer one reaches the store, `rules` is built again from it and the maximum
  // follows.
  const askForNewest = useEffectEvent(() => {
    if (kind !== 'stake') void fetchPositions({ withoutErrorAlert: true })
  })
  // The empty list makes this run once per mount. The effect event reads the current `kind` and
  // `fetchPositions` without making them triggers.
  useEffect(() => askForNewest(), [])
  const explanation = `earn.staking.info.${explanations[kind]}` as const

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
      <AmountForm problemOf={(amount) => amountProblem(flow, rules, amount, locale)}>
        <BottomSheetBlurScrollView>
          <AssetHeading asset={asset} />
          <UiRow column offset={12} offsetTop={24}>
            <DetailLine label={rules.maximumLabel}>{formatAmount(rules.maximum, asset)}</DetailLine>
            <EarnAmountField
              label={`earn.staking.${kind}.input-label`}
              asset={asset}
              decimals={rules.decimals}
              max={rules.maximum}
              shareOf={(percentage) =>
                percentageAmount(rules.maximum, percentage, rules.decimals, rules.rounding)
              }
              explainsPercentages
              testID={`earn-${kind}`}
            />
          </UiRow>
        </BottomSheetBlurScrollView>
        <UiRow column offsetTop={24}>
          <EqualShares gap={14}>
            <UiButton type="secondary" fullWidth onPress={hideBottomSheet}>
              {`earn.staking.${kind}.buttons.cancel`}
            </UiButton>
            <AmountButton haptic loading={underWay || unsettled} onSubmit={onContinue}>
              {`earn.staking.${kind}.buttons.continue`}
            </AmountButton>
          </EqualShares>
        </UiRow>
      </AmountForm>
    </BottomSheetInner>
  )
}
