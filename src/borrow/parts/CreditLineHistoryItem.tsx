import { StyleSheet, View } from 'react-native'

import { useLocale } from '@/i18n/useLocale'
import { navigateToCreditLineHistoryDetails } from '@/shell/navigation'
import { UiTouchable } from '@/ui/controls/UiTouchable'
import { formatAmount } from '@/ui/format/formatAmount'
import { formatDate } from '@/ui/format/formatDate'
import { UiText } from '@/ui/text/UiText'

import { MaskedText } from './MaskedText'
import type { SecuredFinancingOperation } from '../data/creditLineRecords'
import { getOperationTypeName, normalizeOperationAmount, shortId } from '../data/operations'

interface CreditLineHistoryItemProps {
  operation: SecuredFinancingOperation
  creditLineId: string
  /** In place of opening the operation. */
  onPress?: () => void
  /** Also names the line that the operation belongs to. */
  withIdSection?: boolean
  withoutSign?: boolean
}

export function CreditLineHistoryItem({
  operation,
  creditLineId,
  onPress,
  withIdSection = false,
  withoutSign = false,
}: CreditLineHistoryItemProps) {
  const { locale } = useLocale()
  const {
    id,
    type,
    amount: { amount, asset },
    created_at,
    secured_financing_id,
  } = operation

  return (
    <UiTouchable
      role="button"
      onPress={onPress ?? (() => navigateToCreditLineHistoryDetails(creditLineId, id))}
      style={styles.item}
    >
      <View style={styles.what}>
        <UiText>{getOperationTypeName(type, locale)}</UiText>
        <UiText size={12} color="textGray">
          {formatDate(created_at, locale)}
        </UiText>
      </View>
      <View style={styles.amount}>
        {type && amount ? (
          <MaskedText size={12} font="regular">
            {formatAmount(normalizeOperationAmount(amount, type), asset, {
              sign: !withoutSign,
              hideNegativeSign: withoutSign,
            })}
          </MaskedText>
        ) : null}
        {withIdSection && (
          <UiText
            tx="borrow.credit-line-history.id"
            txOptions={{ id: shortId(secured_financing_id) }}
            size={12}
            color="textGray"
            numberOfLines={1}
          />
        )}
      </View>
    </UiTouchable>
  )
}

const styles = StyleSheet.create({
  item: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingVertical: 12 },
  what: { maxWidth: '60%', gap: 4 },
  amount: { flex: 1, alignItems: 'flex-end', gap: 4 },
})
