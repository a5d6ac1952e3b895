import { StyleSheet, View } from 'react-native'

import { Icon } from '@/ui/icons/Icon'
import { useTheme } from '@/ui/theme/useTheme'

import type { CardTransactionOut } from '../data/cardRecords'

type Marked = Pick<CardTransactionOut, 'type' | 'status'>

const sizes = { s: { circle: 32, icon: 20 }, m: { circle: 40, icon: 24 } }

function markOf({ type, status }: Marked) {
  if (type === 'REFUND') return 'undo-2'
  return status === 'DECLINED' || status === 'VOID' ? 'x' : undefined
}

export function CardTransactionImage({ size = 's', ...transaction }: Marked & { size?: 's' | 'm' }) {
  const { colors } = useTheme()
  const { circle, icon } = sizes[size]
  const mark = markOf(transaction)

  return (
    <View style={[styles.circle, { width: circle, height: circle, backgroundColor: colors.card }]}>
      <Icon name="shopping-bag" size={icon} color="textGray" />
      {mark && (
        <View style={[styles.circle, styles.mark, { backgroundColor: colors.textError }]}>
          <Icon name={mark} size={10} strokeWidth={3} color="lightText" />
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  circle: { borderRadius: 20, alignItems: 'center', justifyContent: 'center' },
  mark: { position: 'absolute', right: -2, bottom: 0, width: 12, height: 12 },
})
