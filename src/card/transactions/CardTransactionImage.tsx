/*
 * Draws the round picture of a card transaction: a shopping bag, with a small badge at the corner
 * for a refund, a declined or a void transaction. `markOf` picks the badge, and its translated
 * label tells screen readers what sighted users take from the icon.
 */
import { StyleSheet, View } from 'react-native'

import { useLocale } from '@/i18n/useLocale'
import { Icon } from '@/ui/icons/Icon'
import { useTheme } from '@/ui/theme/useTheme'

import type { CardTransactionOut } from '../data/cardRecords'

type Marked = Pick<CardTransactionOut, 'type' | 'status'>

const sizes = { s: { circle: 32, icon: 20 }, m: { circle: 40, icon: 24 } }

/**
 * The type is tested before the status, so a declined refund carries the refund mark. Undefined
 * means no badge.
 */
function markOf({ type, status }: Marked) {
  if (type === 'REFUND')
    return { icon: 'undo-2', says: 'card.transactions.details.status-history.event.refund' } as const
  if (status === 'DECLINED') return { icon: 'x', says: 'statuses.declined' } as const
  return status === 'VOID' ? ({ icon: 'x', says: 'statuses.void' } as const) : undefined
}

export function CardTransactionImage({ size = 's', ...transaction }: Marked & { size?: 's' | 'm' }) {
  const { t } = useLocale()
  const { colors } = useTheme()
  const { circle, icon } = sizes[size]
  const mark = markOf(transaction)

  return (
    <View style={[styles.circle, { width: circle, height: circle, backgroundColor: colors.card }]}>
      <Icon name="shopping-bag" size={icon} color="textGray" />
      {mark && (
        <View
          role="img"
          aria-label={t(mark.says)}
          style={[styles.circle, styles.mark, { backgroundColor: colors.textError }]}
        >
          <Icon name={mark.icon} size={10} strokeWidth={3} color="lightText" />
        </View>
      )}
    </View>
  )
}

/**
 * A radius of 20 is half of the larger circle's 40, so it rounds both sizes and the 12 wide mark
 * as well. A bigger circle needs a bigger radius.
 */
const styles = StyleSheet.create({
  circle: { borderRadius: 20, alignItems: 'center', justifyContent: 'center' },
  mark: { position: 'absolute', right: -2, bottom: 0, width: 12, height: 12 },
})
