/*
 * Draws the price part of an asset's page: the day's change of the holding, the price of one unit,
 * and a chart of quotes with a choice of its interval. The quotes and the interval belong to the
 * caller, so a choice made here goes up through the setter and comes back down as props. The
 * change of the holding is read from the store by the asset's code.
 */
import { StyleSheet, View } from 'react-native'

import { toDecimal } from '@/core/decimal'
import { useAppSelector } from '@/core/state'
import { useLocale } from '@/i18n/useLocale'
import { ChartIntervalSelector } from '@/ui/chart/ChartIntervalSelector'
import { LineChart } from '@/ui/chart/LineChart'
import { UiSkeleton } from '@/ui/display/UiSkeleton'
import { formatAmount, formatPrice, type Amount } from '@/ui/format/formatAmount'
import { UiText } from '@/ui/text/UiText'
import { flex1, flexShrink1, tabularFigures } from '@/ui/theme/tokens'

import { LabelPriceChange } from './LabelPriceChange'
import type { Asset } from '../data/assets/asset'
import type { useAssetsQuotes } from '../data/assets/useAssetsQuotes'
import { usePriceCurrency } from '../data/assets/usePriceCurrency'
import { GroundLine } from '../parts/GroundLine'
import { SectionWithSecret } from '../parts/SectionWithSecret'

interface AssetPriceProps {
  asset: Asset
  quotes: ReturnType<typeof useAssetsQuotes>
}

/** How the holding has fared in a day, what a unit costs, and what it has cost. */
export function AssetPrice({ asset, quotes }: AssetPriceProps) {
  const { t } = useLocale()
  const { currency, isAwaited } = usePriceCurrency()
  const { assetQuotes, assetPrice, currentQuotesInterval, setCurrentQuotesInterval } = quotes
  // Quotes and currency arrive apart. The placeholders of both rows and of the chart stay while
  // either is still to come.
  const isLoading = quotes.isLoadingQuotes || isAwaited
  // A value without a currency is not shown as a price: the row then drops its "1 BTC =" and
  // leaves it to `formatPrice` to write the missing value.
  const price = currency && assetPrice?.value
  const inCurrency = (value: Amount | undefined) => formatPrice(value, currency)

  return (
    <>
      <View style={styles.today}>
        <UiSkeleton loading={isLoading} height={24}>
          <DayChange code={asset.code} />
        </UiSkeleton>
        <GroundLine space={12} />
        <UiSkeleton loading={isLoading} height={24}>
          <View style={styles.line}>
            <UiText tx="asset-screen.asset-price" style={flex1} />
            <UiText font="medium" right style={styles.price}>
              {price ? `1 ${asset.ticker} = ${inCurrency(price)}` : inCurrency(price)}
            </UiText>
          </View>
        </UiSkeleton>
      </View>
      <LineChart
        dataset={assetQuotes.map(({ at, price: value }) => ({ date: at, value }))}
        loading={isLoading}
        formatValue={inCurrency}
        changeValue={assetPrice?.percentChange}
        infoTooltip={{ title: t('coinmarketcap-disclaimer.title'), children: <Disclaimer /> }}
      />
      <View style={styles.intervals}>
        <ChartIntervalSelector value={currentQuotesInterval} onChange={setCurrentQuotesInterval} />
      </View>
    </>
  )
}

function DayChange({ code }: { code: string }) {
  // There may be no entry for the code. The amount is then left out, and the percentage falls back
  // to 0.
  const change = useAppSelector((state) => state.statisticsStore.totalByAsset[code])
  // Beside its percentage it would tell the balance.
  const hidden = useAppSelector((state) => state.applicationStore.hiddenBalances)

  // The flag covers the amount alone, and the percentage stays readable. The amount's colour
  // follows its sign: -3 takes the error colour, 3 the success colour.
  return (
    <View style={styles.line}>
      <UiText tx="asset-screen.change-24h" style={flex1} />
      {change?.changeInAmount ? (
        <SectionWithSecret isSecret={hidden} font="medium">
          <UiText
            font="medium"
            color={toDecimal(change.changeInAmount).lessThan(0) ? 'textError' : 'textSuccess'}
          >
            {formatAmount(change.changeInAmount, change.assetEquivalent, { sign: true })}
          </UiText>
        </SectionWithSecret>
      ) : null}
      <LabelPriceChange percentage={change?.changeInAmountPercent ?? '0'} size="s" />
    </View>
  )
}

/**
 * The translation is a list of paragraphs, not a single string. Each text is its own key, so no
 * two paragraphs of a language may be equal.
 */
function Disclaimer() {
  const { t } = useLocale()

  return (
    <View style={styles.paragraphs}>
      {t('coinmarketcap-disclaimer.text').map((paragraph) => (
        <UiText key={paragraph}>{paragraph}</UiText>
      ))}
    </View>
  )
}

/**
 * A line is at least 24 high, as are the placeholders above, so the rows keep their place when
 * loading ends.
 */
const styles = StyleSheet.create({
  today: { paddingHorizontal: 8, paddingBottom: 24 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 24 },
  price: { ...flexShrink1, ...tabularFigures },
  intervals: { paddingTop: 16, paddingHorizontal: 8 },
  paragraphs: { gap: 14 },
})
