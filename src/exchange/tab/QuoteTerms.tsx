import { StyleSheet, View } from 'react-native'

import { useAppSelector } from '@/core/state'
import { getAssetTicker } from '@/core/text/assetTicker'
import { AmpBlockView } from '@/integrations/analytics/AmpBlockView'
import { formatAmount } from '@/ui/format/formatAmount'
import { UiText } from '@/ui/text/UiText'
import { tabularFigures } from '@/ui/theme/tokens'

import { useMatchingEstimate, useQuoteForm } from './useQuoteCycle'
import { NextUpdate } from '../parts/NextUpdate'
import type { QuoteCycle } from '../quote/quoteCycle'

/** How fresh the quote is, its price and its fee, or why there is none. */
export function QuoteTerms({ cycle }: { cycle: QuoteCycle }) {
  const pair = useQuoteForm(cycle, (form) => form.pair)
  const updating = useQuoteForm(cycle, (form) => form.updating)
  const rate = useQuoteForm(cycle, (form) => form.rate)
  const belowMinimum = useQuoteForm(cycle, (form) => form.belowMinimum)
  const estimate = useMatchingEstimate(cycle)
  const error = useAppSelector((state) => state.exchangeStore.errors.estimate)
  const price = estimate?.market_price?.amount ?? rate

  return (
    <View style={styles.terms}>
      <View style={styles.line}>
        {updating ? (
          <UiText tx="exchange-screen.form.updating" size={12} color="textGray" />
        ) : (
          <NextUpdate size={12} />
        )}
        {price && (
          <UiText size={12} uppercase right style={styles.value}>
            {`1 ${getAssetTicker(pair.from)} = ${formatAmount(price, pair.to, { showFirstSignificant: true })}`}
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
      {/* The minimum is the pay field's to tell, which it does once the step has ended. */}
      {error && !belowMinimum && !updating && (
        <UiText size={12} color="textError" aria-live="polite">
          {error.message}
        </UiText>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  // As high as with the fee, so that the button stays where it is.
  terms: { gap: 8, minHeight: 42, marginTop: 8 },
  line: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 8 },
  value: { ...tabularFigures, marginStart: 'auto' },
})
