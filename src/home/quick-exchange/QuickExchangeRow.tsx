/*
 * Draws one exchange pair as a touchable row: two overlapping coins, the tickers, the rate and the
 * change of the day. While loading it returns a skeleton early, which has no touchable, so the row
 * cannot be pressed yet. A missing rate shows as a dash and a missing change drops its label, so a
 * gap in one value leaves the other in place.
 */
import { StyleSheet, View } from 'react-native'

import { getAssetTicker } from '@/core/text/assetTicker'
import { UiTouchable } from '@/ui/controls/UiTouchable'
import { CurrencyIcon } from '@/ui/display/CurrencyIcon'
import { LabelMoreLess } from '@/ui/display/LabelMoreLess'
import { UiSkeleton } from '@/ui/display/UiSkeleton'
import { formatAmount, formatPrice } from '@/ui/format/formatAmount'
import { UiText } from '@/ui/text/UiText'
import { tabularFigures } from '@/ui/theme/tokens'

import type { QuickExchangePair } from './useQuickExchangePairs'
import { sectionRow } from '../parts/SectionCard'

interface QuickExchangeRowProps {
  pair: QuickExchangePair
  loading: boolean
  onPress: () => void
}

export function QuickExchangeRow({ pair, loading, onPress }: QuickExchangeRowProps) {
  const { from, to, fromLogo, toLogo, rate, percentChange } = pair

  // The skeleton uses the same row style, the same price box and a first block as wide as the
  // coins, 52, so that little moves when the values come.
  if (loading) {
    return (
      <View style={sectionRow}>
        <UiSkeleton loading width={52} height={32} borderRadius={16} />
        <UiSkeleton loading width={80} height={16} />
        <View style={[styles.price, styles.priceSkeleton]}>
          <UiSkeleton loading width={110} height={16} />
          <UiSkeleton loading width={56} height={12} />
        </View>
      </View>
    )
  }

  // The quote coin is drawn first and so lies under the other, 20 in from the start. The change is
  // compared with null, so that 0 is still shown. Its label drops the minus sign, while
  // LabelMoreLess gets the signed value.
  return (
    <UiTouchable role="link" onPress={onPress} style={sectionRow}>
      <View style={styles.coins}>
        <View style={styles.quote}>
          <CurrencyIcon name={to} logoUrl={toLogo} />
        </View>
        <CurrencyIcon name={from} logoUrl={fromLogo} />
      </View>
      <UiText size={16} font="medium" uppercase>
        {`${getAssetTicker(from)}/${getAssetTicker(to)}`}
      </UiText>
      <View style={styles.price}>
        <UiText size={16} font="medium" right numberOfLines={1} adjustsFontSizeToFit style={styles.rate}>
          {rate === null ? '—' : formatPrice(rate, to, { fiatSymbolAsText: true })}
        </UiText>
        {percentChange !== null && (
          <LabelMoreLess
            asText
            value={percentChange}
            label={`${formatAmount(percentChange, undefined, { hideNegativeSign: true })}%`}
          />
        )}
      </View>
    </UiTouchable>
  )
}

/**
 * The minimum height holds when the change is missing. Stretching gives the rate the full width of
 * its box, within which its font can shrink to fit.
 */
const styles = StyleSheet.create({
  coins: { width: 52 },
  quote: { position: 'absolute', start: 20 },
  price: { flex: 1, minHeight: 40, alignItems: 'flex-end', justifyContent: 'center', gap: 4 },
  rate: { ...tabularFigures, alignSelf: 'stretch' },
  priceSkeleton: { gap: 8 },
})
