import { StyleSheet, View } from 'react-native'

import { getAssetTicker } from '@/core/text/assetTicker'
import { AmpBlockView } from '@/integrations/analytics/AmpBlockView'
import { formatAmount, formatPrice } from '@/ui/format/formatAmount'
import { UiText } from '@/ui/text/UiText'
import { tabularFigures } from '@/ui/theme/tokens'

import { LINE_GAP, LINE_HEIGHT } from './quoteLines'
import { useMatchingEstimate, useQuoteForm, useQuoteProblem } from './useQuoteCycle'
import { QUOTE_SECONDS } from '../data/exchangeEstimateSlice'
import { NextUpdate } from '../parts/NextUpdate'
import type { QuoteCycle } from '../quote/quoteCycle'

/** As long as most. */
const SOME_PRICE = '0.01234'

/** How fresh the quote is, its price and its fee. */
export function QuoteTerms({ cycle }: { cycle: QuoteCycle }) {
  const pair = useQuoteForm(cycle, (form) => form.pair)
  const updating = useQuoteForm(cycle, (form) => form.updating)
  const rate = useQuoteForm(cycle, (form) => form.rate)
  const estimate = useMatchingEstimate(cycle)
  const problem = useQuoteProblem(cycle)
  const price = estimate?.market_price?.amount ?? rate
  const priceLine = (amount: string) => `1 ${getAssetTicker(pair.from)} = ${formatPrice(amount, pair.to)}`

  // What is not known yet has its room all the same, and a problem takes the fee's: so the button stays where it is.
  return (
    <View style={styles.terms}>
      <View style={styles.line}>
        <View>
          {updating ? (
            <UiText tx="exchange-screen.form.updating" size={12} color="textGray" />
          ) : (
            <NextUpdate size={12} />
          )}
          {/* The longest countdown's room, or the price would change its line with the figures. */}
          <UiText
            aria-hidden
            tx="exchange-screen.form.next-update"
            txOptions={{ count: QUOTE_SECONDS }}
            size={12}
            style={styles.room}
          />
        </View>
        <View style={[styles.value, !price && styles.unknown]}>
          <UiText aria-hidden={!price} size={12} uppercase right style={tabularFigures}>
            {priceLine(price || SOME_PRICE)}
          </UiText>
          {/* Whether both fit on one line is not up to a short price. */}
          <UiText aria-hidden size={12} uppercase style={styles.room}>
            {priceLine(SOME_PRICE)}
          </UiText>
        </View>
      </View>
      {estimate ? (
        <AmpBlockView style={styles.line}>
          <UiText tx="exchange-screen.form.fee" size={12} color="textGray" />
          <UiText size={12} right style={styles.value}>
            {formatAmount(estimate.fee.amount, estimate.fee.asset)}
          </UiText>
        </AmpBlockView>
      ) : (
        !problem && <View style={styles.fee} />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  terms: { gap: LINE_GAP, marginTop: 8 },
  line: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 8 },
  value: { ...tabularFigures, marginStart: 'auto' },
  unknown: { opacity: 0 },
  fee: { height: LINE_HEIGHT },
  room: { ...tabularFigures, height: 0, opacity: 0 },
})
