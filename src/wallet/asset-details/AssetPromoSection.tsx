import { useEffect, useEffectEvent, useRef } from 'react'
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
import { formatPercent } from '@/ui/format/formatAmount'
import { UiRow, type UiRowProps } from '@/ui/layout/UiRow'
import { borderRadiusItems } from '@/ui/theme/tokens'

import { earnRate, loanRate } from './promoRates'
import { PromoRow } from './PromoRow'

interface AssetPromoSectionProps extends UiRowProps {
  assetCode: string
  lightBackground?: boolean
}

/** Invites to borrow against the asset and to earn on it, each at the best rate. */
export function AssetPromoSection({ assetCode, lightBackground, ...place }: AssetPromoSectionProps) {
  const { t } = useLocale()
  const code = assetCode.toUpperCase()
  const loan = useLoanRate(code)
  const earn = useEarnRate(code)
  if (!loan && !earn) return null

  return (
    <UiRow column {...place}>
      <View style={[borderRadiusItems.styles, styles.rows]}>
        {loan && (
          <PromoRow
            variant="loan"
            title={t('asset-promo.loan.title')}
            subtitle={t('asset-promo.loan.subtitle', { asset: code })}
            badge={t('asset-promo.loan.badge', { rate: formatPercent(loan) })}
            lightBackground={lightBackground}
            onPress={() => navigateToCreditLine()}
          />
        )}
        {earn && (
          <PromoRow
            variant="earn"
            title={t('asset-promo.earn.title')}
            subtitle={t('asset-promo.earn.subtitle')}
            badge={t(`asset-promo.earn.badge-${earn.kind}`, { rate: formatPercent(earn.value) })}
            lightBackground={lightBackground}
            onPress={() => navigateToEarn()}
          />
        )}
      </View>
    </UiRow>
  )
}

function useLoanRate(code: string) {
  const dispatch = useAppDispatch()
  const shown = useBorrowTabVisibility().shouldShowTab
  const overview = useAppSelector((state) => state.borrowStore.overview)

  useAskOnce(
    code,
    ({ borrowStore }) => shown && !borrowStore.overview && !borrowStore.loadingState.overview,
    () => dispatch(fetchSecuredFinancingOverview()),
  )
  return shown ? loanRate(code, overview) : undefined
}

function useEarnRate(code: string) {
  const dispatch = useAppDispatch()
  const shown = useEarnTabVisibility().shouldShowTab
  const withStaking = useIsEarnStakingEnabled()
  const flexible = useAppSelector((state) => state.savingsStore.flexTariffs)
  const fixed = useAppSelector((state) => state.savingsStore.fixedTariffs)
  const staking = useAppSelector((state) => state.stakingStore.assets)

  useAskOnce(
    code,
    ({ savingsStore }) => shown && !savingsStore.flexTariffs.length && !savingsStore.loadingState.flexTariffs,
    () => dispatch(fetchFlexTariffs({})),
  )
  useAskOnce(
    code,
    ({ savingsStore }) =>
      shown && !savingsStore.fixedTariffs.length && !savingsStore.loadingState.fixedTariffs,
    () => dispatch(fetchFixedTariffs({})),
  )
  useAskOnce(
    code,
    ({ stakingStore }) =>
      shown && withStaking && !stakingStore.assets.length && !stakingStore.loadingState.assets,
    () => dispatch(fetchStakingAssets()),
  )
  return shown ? earnRate(code, { flexible, fixed, staking: withStaking ? staking : [] }) : undefined
}

/** Asks for what the store lacks, once for each asset: a failure, or an empty answer, is not tried again. */
function useAskOnce(code: string, isLacking: (state: RootState) => boolean, ask: () => unknown) {
  const lacking = useAppSelector(isLacking)
  const askedFor = useRef<string>(undefined)
  const request = useEffectEvent(ask)

  useEffect(() => {
    if (!lacking || askedFor.current === code) return
    askedFor.current = code
    request()
  }, [lacking, code])
}

const styles = StyleSheet.create({ rows: { gap: 2 } })
