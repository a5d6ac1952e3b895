import { BalanceAmountText } from '@/ui/display/BalanceAmountText'
import { formatAmount } from '@/ui/format/formatAmount'

interface EarnedAmountProps {
  amount: string
  asset: string
  /** Green, where there is or has been something to earn on. */
  earning: boolean
}

/** Interest or rewards so far. */
export function EarnedAmount({ amount, asset, earning }: EarnedAmountProps) {
  return (
    <BalanceAmountText font="medium" right color={earning ? 'textSuccess' : 'textGray'}>
      {formatAmount(amount, asset, { sign: true })}
    </BalanceAmountText>
  )
}
