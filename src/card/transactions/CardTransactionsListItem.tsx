/*
 * Draws one pressable row of the transaction list: picture, merchant with date, and up to two
 * amounts. `signedAmounts` prepares the amount texts and tells whether the merchant's side is
 * foreign, and the row decides which of them to show. A press hands on just the id, from which the
 * details screen loads its own record.
 */
import { StyleSheet, View } from 'react-native'

import { balanceIsZero } from '@/core/decimal'
import { useLocale } from '@/i18n/useLocale'
import { AmpBlockView } from '@/integrations/analytics/AmpBlockView'
import { navigateToCardTransactionDetails } from '@/shell/navigation'
import { UiTouchable } from '@/ui/controls/UiTouchable'
import { BalanceAmountText } from '@/ui/display/BalanceAmountText'
import { formatDate } from '@/ui/format/formatDate'
import { UiText } from '@/ui/text/UiText'

import { CardTransactionImage } from './CardTransactionImage'
import { signedAmounts } from './signedAmounts'
import type { CardTransactionOut } from '../data/cardRecords'

interface CardTransactionsListItemProps {
  transaction: CardTransactionOut
  /** Space at both ends. */
  inset?: number
}

/**
 * The default inset equals that of the list's separator, so text and dividing lines begin at the
 * same edge. Change both together.
 */
export function CardTransactionsListItem({ transaction, inset = 8 }: CardTransactionsListItemProps) {
  const { locale } = useLocale()
  const { transaction_id, type, status, merchant_name, created_at, bill_value } = transaction
  // The two amounts are shown independently: a bill of zero hides `billed`, and `foreign` alone
  // governs `merchant`. A foreign transaction billed at 0 therefore shows the merchant's amount by
  // itself.
  const { billed, merchant, foreign } = signedAmounts(type, transaction)

  return (
    <UiTouchable role="button" onPress={() => navigateToCardTransactionDetails(transaction_id)}>
      <AmpBlockView style={[styles.line, { paddingHorizontal: inset }]}>
        <CardTransactionImage type={type} status={status} />
        <View style={styles.names}>
          <UiText numberOfLines={1}>{merchant_name.trim()}</UiText>
          <UiText size={12} color="textGray">
            {formatDate(created_at, locale)}
          </UiText>
        </View>
        <View style={styles.amounts}>
          {!balanceIsZero(bill_value.amount) && (
            <BalanceAmountText font="medium" right uppercase>
              {billed}
            </BalanceAmountText>
          )}
          {foreign && (
            <BalanceAmountText color="textGray" lineHeight={16.8} right uppercase>
              {merchant}
            </BalanceAmountText>
          )}
        </View>
      </AmpBlockView>
    </UiTouchable>
  )
}

/**
 * Long amounts may shrink, and the names keep at least 30% of the line, so the merchant stays
 * readable beside them.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 16 },
  names: { flex: 1, minWidth: '30%', gap: 2 },
  amounts: { flexShrink: 1, alignItems: 'flex-end', gap: 2 },
})
