/*
 * Draws one line of the total's card: an icon in a disc, a label above an amount, and an arrow.
 * The whole line is a single link, and what a press does is left to the caller.
 */
import { StyleSheet, View } from 'react-native'

import type { MessageKey } from '@/i18n/i18n'
import { UiTouchable } from '@/ui/controls/UiTouchable'
import { BalanceAmountText } from '@/ui/display/BalanceAmountText'
import { formatAmount } from '@/ui/format/formatAmount'
import { Icon } from '@/ui/icons/Icon'
import type { IconName } from '@/ui/icons/icons'
import { UiText } from '@/ui/text/UiText'
import { tabularFigures } from '@/ui/theme/tokens'
import { useTheme } from '@/ui/theme/useTheme'

/**
 * `amount` is a decimal text, formatted here together with `currency`. `icon` also ends the test
 * id, as in "home-row-wallet", so two rows with the same icon would share one id.
 */
interface TotalBalanceRowProps {
  labelTx: MessageKey
  amount: string
  currency: string
  icon: IconName
  onPress: () => void
}

export function TotalBalanceRow({ labelTx, amount, currency, icon, onPress }: TotalBalanceRowProps) {
  const { colors } = useTheme()
  return (
    <UiTouchable role="link" onPress={onPress} style={styles.row} testID={`home-row-${icon}`}>
      <View style={[styles.disc, { backgroundColor: colors.secondaryButton }]}>
        <Icon name={icon} size={16} color="text" />
      </View>
      <View style={styles.texts}>
        <UiText tx={labelTx} size={12} color="textGray" uppercase />
        <BalanceAmountText
          size={20}
          font="medium"
          numberOfLines={1}
          adjustsFontSizeToFit
          style={styles.amount}
        >
          {formatAmount(amount, currency)}
        </BalanceAmountText>
      </View>
      <Icon name="arrow-right" size={16} color="text" />
    </UiTouchable>
  )
}

/**
 * The radius of 22 is half of 44, which makes the disc a circle. `flex: 1` gives the texts the
 * width between disc and arrow, and that is the limit to which a long amount shrinks.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 16, paddingHorizontal: 12 },
  disc: { width: 44, height: 44, borderRadius: 22, alignItems: 'center', justifyContent: 'center' },
  texts: { flex: 1, gap: 4 },
  amount: { ...tabularFigures, lineHeight: 24 },
})
