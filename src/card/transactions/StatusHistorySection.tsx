/*
 * Lists the events of a transaction in the order given, with the date and amounts of each. The
 * transaction's type is handed down to the entries because `signedAmounts` needs it beside an
 * entry's own values. The heading is drawn even for an empty history, so the caller leaves the
 * section out in that case.
 */
import { Fragment } from 'react'
import { StyleSheet, View } from 'react-native'

import { useLocale } from '@/i18n/useLocale'
import { formatDate } from '@/ui/format/formatDate'
import { ListSeparatorComponent } from '@/ui/lists/ListSeparatorComponent'
import { UiText } from '@/ui/text/UiText'

import { signedAmounts } from './signedAmounts'
import type { StatusHistoryEntry, TransactionTypeOut } from '../data/cardRecords'

export function StatusHistorySection({
  type,
  history,
}: {
  type: TransactionTypeOut
  history: StatusHistoryEntry[]
}) {
  // The index can serve as key because the items hold no state of their own. The separator goes
  // before an entry from the second on, so three entries get two lines.
  return (
    <View style={styles.section}>
      <UiText tx="card.transactions.details.status-history.title" role="heading" color="textGray" uppercase />
      {history.map((entry, index) => (
        <Fragment key={index}>
          {index > 0 && <ListSeparatorComponent color="background" />}
          <StatusHistoryItem type={type} entry={entry} />
        </Fragment>
      ))}
    </View>
  )
}

function StatusHistoryItem({ type, entry }: { type: TransactionTypeOut; entry: StatusHistoryEntry }) {
  const { locale } = useLocale()
  // The billed amount is shown here even when it is zero, unlike in the list row; the merchant's
  // appears just for a foreign one.
  const { billed, merchant, foreign } = signedAmounts(type, entry)
  // The event in lower case completes the text key, as `REFUND` would give `event.refund`. A new
  // kind of event needs a text under that name.
  return (
    <View style={styles.entry}>
      <View style={styles.event}>
        <UiText tx={`card.transactions.details.status-history.event.${entry.event.toLowerCase()}`} />
        <UiText size={12} color="textGray">
          {formatDate(entry.created_at, locale)}
        </UiText>
      </View>
      <View style={styles.amounts}>
        <UiText size={12} font="medium">
          {billed}
        </UiText>
        {foreign && (
          <UiText size={12} color="textGray">
            {merchant}
          </UiText>
        )}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  section: { gap: 8, paddingTop: 38 },
  entry: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  event: { flex: 1, gap: 4 },
  amounts: { alignItems: 'flex-end', gap: 4 },
})
