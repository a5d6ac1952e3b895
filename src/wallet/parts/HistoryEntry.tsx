import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'

import { useLocale } from '@/i18n/useLocale'
import { AmpBlockView } from '@/integrations/analytics/AmpBlockView'
import { formatDate } from '@/ui/format/formatDate'
import { UiText } from '@/ui/text/UiText'

interface HistoryEntryProps {
  title: string
  date: string | null
  amount: string
  outgoing: boolean
  /** The status, under the amount. */
  children?: ReactNode
}

/** One movement of money in a list: what and when, how much and how far it has come. */
export function HistoryEntry({ title, date, amount, outgoing, children }: HistoryEntryProps) {
  const { locale } = useLocale()

  return (
    <View style={styles.entry}>
      <View style={styles.what}>
        {title ? <UiText>{title}</UiText> : null}
        <UiText size={12} color="textGray">
          {formatDate(date, locale)}
        </UiText>
      </View>
      <View style={styles.howMuch}>
        <AmpBlockView>
          <UiText uppercase right size={12} font="medium" color={outgoing ? 'textError' : 'textSuccess'}>
            {amount}
          </UiText>
        </AmpBlockView>
        {children}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  entry: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  what: { flex: 1, minWidth: '30%', gap: 4 },
  howMuch: { flexShrink: 1, alignItems: 'flex-end', gap: 6 },
})
