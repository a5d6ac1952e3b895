/*
 * Draws the savings total and the interest earned from the figures in `useSavingsData`, with grey
 * bars in their place until a first total is known.
 */
import { StyleSheet, View } from 'react-native'

import { BalanceAmountText } from '@/ui/display/BalanceAmountText'
import { formatAmount } from '@/ui/format/formatAmount'
import { UiText } from '@/ui/text/UiText'

import { useSavingsData } from '../data/savings/useSavingsData'
import { Bar } from '../parts/Bar'
import { Beside } from '../parts/Beside'
import { CaptionedTotal } from '../parts/CaptionedTotal'

/** What lies in savings, and what they have earned. */
export function EarnHeader() {
  const { totals, summaryTotalBalanceEq, isLoadingSummary } = useSavingsData()

  // Both conditions are needed. A later refresh keeps the known figures on screen, and a load that
  // ended without a total does not leave the bars standing.
  if (isLoadingSummary && summaryTotalBalanceEq === undefined) {
    // One bar each for the caption, the total and the earned line, in the same block style as the
    // figures that replace them.
    return (
      <View style={styles.block}>
        <Bar width={120} />
        <Bar width={160} height={38} />
        <Bar width={140} />
      </View>
    )
  }
  return (
    <View testID="earn-totals" style={styles.block}>
      <CaptionedTotal caption="earn.balance" total={formatAmount(totals.balance, totals.currency)} />
      <Beside>
        <UiText tx="earn.total-earned" size={12} color="textGray" />
        <BalanceAmountText size={12}>
          {formatAmount(totals.interest, totals.currency, { sign: true })}
        </BalanceAmountText>
      </Beside>
    </View>
  )
}

const styles = StyleSheet.create({ block: { alignItems: 'center', gap: 8, paddingBottom: 24 } })
