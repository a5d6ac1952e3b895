import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'

import type { Money } from '@/core/api/readers'
import { useLocale } from '@/i18n/useLocale'
import { AmpBlockView } from '@/integrations/analytics/AmpBlockView'
import { formatAmount } from '@/ui/format/formatAmount'
import { formatDate } from '@/ui/format/formatDate'
import { UiText } from '@/ui/text/UiText'

import type { Direction } from './transactionKinds'

interface TransactionLineProps {
  label: string
  time: string | undefined
  amount: Money
  direction?: Direction
  /** Under the amount. */
  badge?: ReactNode
}

/** One entry of a history of savings or stakes. */
export function TransactionLine({ label, time, amount, direction, badge }: TransactionLineProps) {
  const { locale } = useLocale()
  const text = formatAmount(amount.amount, amount.asset, {
    sign: direction === 'in',
    hideNegativeSign: direction === 'out',
  })
  return (
    <View style={styles.line}>
      <View style={styles.what}>
        <UiText>{label}</UiText>
        <UiText size={12} color="textGray">
          {formatDate(time, locale)}
        </UiText>
      </View>
      <AmpBlockView style={styles.end}>
        <UiText right size={12} lineHeight={19.6} font="medium">
          {direction === 'out' ? `-${text}` : text}
        </UiText>
        {badge}
      </AmpBlockView>
    </View>
  )
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', gap: 12 },
  what: { flex: 1, minWidth: '30%', gap: 4 },
  end: { flexShrink: 1, alignItems: 'flex-end', gap: 4 },
})
