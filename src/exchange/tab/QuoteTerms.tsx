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

/** How fresh the quote is, its price and its fee. */
export function QuoteTerms({ cycle }: { cycle: QuoteCycle }) {
  const pair = useQuoteForm(cycle, (form) => form.pair)
  const updating = useQuoteForm(cycle, (form) => form.updating)
  const rate = useQuoteForm(cycle, (form) => form.rate)
  const estimate = useMatchingEstimate(cycle)
  const problem = useQuoteProblem(cycle)
  const price = estimate?.market_price?.amount ?? rate

  return (
    // As high as with the fee, whose place a problem takes: so the button stays where it is.
    <View style={[styles.terms, { minHeight: problem ? LINE_HEIGHT : 2 * LINE_HEIGHT + LINE_GAP }]}>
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
        {price && (
          <UiText size={12} uppercase right style={styles.value}>
            {`1 ${getAssetTicker(pair.from)} = ${formatPrice(price, pair.to)}`}
          </UiText>
        )}
      </View>
      {estimate && (
        <AmpBlockView style={styles.line}>
          <UiText tx="exchange-screen.form.fee" size={12} color="textGray" />
          <UiText size={12} right style={styles.value}>
            {formatAmount(estimate.fee.amount, estimate.fee.asset)}
          </UiText>
        </AmpBlockView>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  terms: { gap: LINE_GAP, marginTop: 8 },
  line: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 8 },
  value: { ...tabularFigures, marginStart: 'auto' },
  room: { ...tabularFigures, height: 0, opacity: 0 },
})
