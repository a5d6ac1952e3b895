/*
 * Right-aligns an amount of an asset and, in small grey text below, its approximate worth in
 * another one. The second line appears only when it tells the reader something.
 */
import { View } from 'react-native'

import type { Money } from '@/core/api/readers'
import { balanceIsZero } from '@/core/decimal'
import { BalanceAmountText } from '@/ui/display/BalanceAmountText'
import { formatAmount } from '@/ui/format/formatAmount'
import type { Color } from '@/ui/theme/theme'
import { flexAlignEnd, flexShrink1 } from '@/ui/theme/tokens'

interface EarnAmountWithEquivalentProps {
  amount: string
  asset: string
  /**
   * Null leaves the first line alone. So does a zero on either side, as when a tiny amount has an
   * equivalent of 0.
   */
  equivalent: Money | null
  /**
   * Colours the first line only; the equivalent stays grey.
   */
  color?: Color
}

export function EarnAmountWithEquivalent({
  amount,
  asset,
  equivalent,
  color,
}: EarnAmountWithEquivalentProps) {
  return (
    <View style={[flexAlignEnd, flexShrink1]}>
      <BalanceAmountText font="medium" right color={color}>
        {formatAmount(amount, asset)}
      </BalanceAmountText>
      {equivalent && !balanceIsZero(amount) && !balanceIsZero(equivalent.amount) && (
        <BalanceAmountText size={12} right color="textGray">
          {formatAmount(equivalent.amount, equivalent.asset, { approxy: true })}
        </BalanceAmountText>
      )}
    </View>
  )
}
