/*
 * Shows up to two rows for an asset, one to borrow against it and one to earn on it, each leading
 * to its part of the app. A hook for each offer reads the terms from the store, has the missing
 * ones requested through a shared helper, and works out the rate. The section waits for both
 * hooks, then draws the rows that have a rate. Since the terms are read from the store, those
 * already there cause no request.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { fetchSecuredFinancingOverview } from '@/borrow/data/borrowActions'
import { useAppDispatch, useAppSelector } from '@/core/state'
import { fetchFixedTariffs, fetchFlexTariffs } from '@/earn/data/savings/savingsActions'
import { fetchStakingAssets } from '@/earn/data/staking/stakingActions'
import { useIsEarnStakingEnabled } from '@/earn/data/staking/useIsEarnStakingEnabled'
import { useLocale } from '@/i18n/useLocale'
import { useBorrowTabVisibility, useEarnTabVisibility } from '@/session/tabVisibility'
import { navigateToCreditLine, navigateToEarn } from '@/shell/navigation'
import type { RootState } from '@/store'
import { UiSkeleton } from '@/ui/display/UiSkeleton'
import { formatPercent } from '@/ui/format/formatAmount'
import { UiRow, type UiRowProps } from '@/ui/layout/UiRow'
import { borderRadiusItems } from '@/ui/theme/tokens'

import { earnRate, loanRate } from './promoRates'
import { PromoRow, ROW_HEIGHT } from './PromoRow'

interface AssetPromoSectionProps extends UiRowProps {
  assetCode: string
  lightBackground?: boolean
}

/** Invites to borrow against the asset and to earn on it, each at the best rate. Both appear together. */
export function AssetPromoSection({ assetCode, lightBackground, ...place }: AssetPromoSectionProps) {
  const { t } = useLocale()
  // Tariff currencies are compared as they stand, so "sol" would miss a tariff for "SOL".
  const code = assetCode.toUpperCase()
  const loan = useLoanRate(code)
  const earn = useEarnRate(code)
  // One pending answer holds back both rows, even if the other rate is known. An offer whose tab
  // is hidden is not awaited and gets no placeholder.
  if (loan.awaited || earn.awaited) {
    // Room for them, or what stands below would move when they come.
    return (
      <UiRow column {...place}>
        <View style={[borderRadiusItems.styles, styles.rows]}>
          {loan.shown && <UiSkeleton loading height={ROW_HEIGHT} borderRadius={0} />}
          {earn.shown && <UiSkeleton loading height={ROW_HEIGHT} borderRadius={0} />}
        </View>
      </UiRow>
    )
  }
  // With nothing to offer, the spacing in `place` goes too, so no gap is left on the page.
  if (!loan.rate && !earn.rate) return null

  return (
    <UiRow column {...place}>
      <View style={[borderRadiusItems.styles, styles.rows]}>
        {loan.rate && (
          <PromoRow
            variant="loan"
            title={t('asset-promo.loan.title')}
            subtitle={t('asset-promo.loan.subtitle', { asset: code })}
            badge={t('asset-promo.loan.badge', { rate: formatPercent(loan.rate) })}
            lightBackground={lightBackground}
            onPress={() => navigateToCreditLine()}
          />
        )}
        {earn.rate && (
          <PromoRow
            variant="earn"
            title={t('asset-promo.earn.title')}
            subtitle={t('asset-promo.earn.subtitle')}
            badge={t(`asset-promo.earn.badge-${earn.rate.kind}`, { rate: formatPercent(earn.rate.value) })}
            lightBackground={lightBackground}
            onPress={() => navigateToEarn()}
          />
        )}
      </View>
    </UiRow>
  )
}

/**
 * While the tab is hidden nothing is requested, and terms that the store already holds give no
 * rate either.
 */
function useLoanRate(code: string) {
  const dispatch = useAppDispatch()
  const shown = useBorrowTabVisibility().shouldShowTab
  const overview = useAppSelector((state) => state.borrowStore.overview)

  const awaited = useAskOnce(
    code,
    shown && !overview,
    ({ borrowStore }) => borrowStore.loadingState.overview,
    () => dispatch(fetchSecuredFinancingOverview()),
  )
  return { shown, awaited, rate: shown ? loanRate(code, overview) : undefined }
}

/**
 * All the sources in use must be there or have answered before a rate is shown, or the badge could
 * change before the user's eyes: 4 from a flexible tariff, then 6 from a fixed one. With staking
 * off, its assets are neither requested nor counted, even if the store has them.
 */
function useEarnRate(code: string) {
  const dispatch = useAppDispatch()
  const shown = useEarnTabVisibility().shouldShowTab
  const withStaking = useIsEarnStakingEnabled()
  const flexible = useAppSelector((state) => state.savingsStore.flexTariffs)
  const fixed = useAppSelector((state) => state.savingsStore.fixedTariffs)
  const staking = useAppSelector((state) => state.stakingStore.assets)

  // An empty list can mean "not loaded" as well as "nothing on offer". The helper tells them apart
  // by whether its request has been answered.
  const awaitsFlexible = useAskOnce(
    code,
    shown && !flexible.length,
    ({ savingsStore }) => savingsStore.loadingState.flexTariffs,
    () => dispatch(fetchFlexTariffs({})),
  )
  const awaitsFixed = useAskOnce(
    code,
    shown && !fixed.length,
    ({ savingsStore }) => savingsStore.loadingState.fixedTariffs,
    () => dispatch(fetchFixedTariffs({})),
  )
  const awaitsStaking = useAskOnce(
    code,
    shown && withStaking && !staking.length,
    ({ stakingStore }) => stakingStore.loadingState.assets,
    () => dispatch(fetchStakingAssets()),
  )
  return {
    shown,
    awaited: awaitsFlexible || awaitsFixed || awaitsStaking,
    rate: shown ? earnRate(code, { flexible, fixed, staking: withStaking ? staking : [] }) : undefined,
  }
}

/**
 * Asks for what the store lacks, once for each asset: a failure, or an empty answer, is not tried again. Tells
 * whether the answer is still to come.
 */
function useAskOnce(
  code: string,
  lacking: boolean,
  isLoading: (state: RootState) => boolean,
  ask: () => Promise<unknown>,
): boolean {
  const loading = useAppSelector(isLoading)
  // A ref, as noting that a request has begun needs no redraw. The state below notes its end, and
  // must redraw to end the wait.
  const askedFor = useRef<string>(undefined)
  const [answeredFor, setAnsweredFor] = useState<string>()
  // Callers pass a new function on each render. As a dependency it would run the effect every
  // time.
  const request = useEffectEvent(ask)

  useEffect(() => {
    // A load begun elsewhere is waited for, not doubled. When it ends the effect runs again, and
    // asks only if the data is still lacking.
    if (!lacking || loading || askedFor.current === code) return
    askedFor.current = code
    void request().then(() => setAnsweredFor(code))
  }, [lacking, loading, code])

  // Data in the store ends the wait, whoever loaded it. Otherwise the answer must be for this
  // code: one that came for BTC does not end the wait for ETH.
  return lacking && answeredFor !== code
}

const styles = StyleSheet.create({ rows: { gap: 2 } })
