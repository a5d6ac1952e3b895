/*
 * Shows how far the total has moved over the chosen period as one centred line: period label,
 * percentage, then the signed amount. The figures come from the statistics store, while the
 * currencies store adds only the loading flag that drives the placeholder. The cases are tested in
 * order (feature off, error, no amount, full line) and the first that applies decides the output.
 */
import { StyleSheet, View } from 'react-native'

import { useAppSelector } from '@/core/state'
import { useLocale } from '@/i18n/useLocale'
import { useFeatureFlags } from '@/session/useFeatureFlags'
import { LabelMoreLess } from '@/ui/display/LabelMoreLess'
import { UiSkeleton } from '@/ui/display/UiSkeleton'
import { formatAmount, formatPercent } from '@/ui/format/formatAmount'
import { UiText } from '@/ui/text/UiText'

import { SectionWithSecret } from '../parts/SectionWithSecret'

/** How much the wallet's total has changed over the period. */
export function WalletSummary({ visibleBalance }: { visibleBalance: boolean }) {
  const { t } = useLocale()
  const { featureCurrencyStatsEnabled } = useFeatureFlags()
  const { period, total } = useAppSelector((state) => state.statisticsStore)
  const isLoading = useAppSelector((state) => state.currenciesStore.isLoading)
  // This return stands after the hooks because React needs the same hooks in the same order on
  // every render, even when the flag changes.
  if (!featureCurrencyStatsEnabled) return null

  // Tested before the amount, so an error text wins even if the store still holds an amount.
  if (total.changeError) {
    return (
      <UiText size={12} color="textError" center>
        {total.changeError}
      </UiText>
    )
  }
  // An unknown change keeps its place, but claims nothing.
  if (!total.changeInAmount) {
    return (
      <View style={styles.line}>
        <UiSkeleton loading={isLoading} width={180} />
      </View>
    )
  }
  return (
    <View style={styles.line}>
      <UiText size={12} color="textGray">
        {t(`periods.${periodKeys[period]}`)}:
      </UiText>
      <LabelMoreLess
        value={total.changeInAmountPercent}
        label={formatPercent(total.changeInAmountPercent)}
        minWidth={55}
      />
      <SectionWithSecret isSecret={!visibleBalance} size={12}>
        <UiText size={12}>{formatAmount(total.changeInAmount, total.assetEquivalent, { sign: true })}</UiText>
      </SectionWithSecret>
    </View>
  )
}

/**
 * Maps the store's period to the last part of the translation key: '24H' gives periods.24h.
 */
const periodKeys = { '24H': '24h' } as const

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 12, minHeight: 18 },
})
