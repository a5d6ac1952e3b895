import { StyleSheet, View } from 'react-native'

import { useAppSelector } from '@/core/state'
import { useLocale } from '@/i18n/useLocale'
import { UiTouchable } from '@/ui/controls/UiTouchable'
import { Status } from '@/ui/display/Status'
import { UiStatus } from '@/ui/display/UiStatus'
import { formatAmount } from '@/ui/format/formatAmount'
import { formatDate } from '@/ui/format/formatDate'
import { UiText } from '@/ui/text/UiText'

import { SectionWithSecret } from './SectionWithSecret'
import type { PaymentRecord } from '../data/finance/FinanceAPI'

interface PendingTransferItemProps {
  item: PaymentRecord
  onPress?: (payment: PaymentRecord) => void
}

export function PendingTransferItem({ item, onPress }: PendingTransferItemProps) {
  const { locale } = useLocale()
  const hidden = useAppSelector((state) => state.applicationStore.hiddenBalances)
  const amount = item.type === 'deposit' ? item.amount : `-${item.amount}`

  return (
    <UiTouchable
      role={onPress && 'button'}
      disabled={!onPress}
      onPress={() => onPress?.(item)}
      style={styles.entry}
    >
      <View style={styles.what}>
        <UiText tx={`wallet-history-screen.payments.type.${item.type}`} />
        <UiText size={12} color="textGray">
          {formatDate(item.created_at, locale)}
        </UiText>
      </View>
      <View style={styles.howMuch}>
        <SectionWithSecret isSecret={hidden} size={12} font="medium">
          <UiText right size={12} font="medium">
            {formatAmount(amount, item.currency, { sign: true, fiatSymbolAsText: true })}
          </UiText>
        </SectionWithSecret>
        <TransferStatus {...item} />
      </View>
    </UiTouchable>
  )
}

function TransferStatus({ status, details }: PaymentRecord) {
  const { t } = useLocale()
  const { confirmation: current, confirmations_target: target } = details ?? {}

  if (status === 'pending' && typeof current === 'number' && target) {
    return <UiStatus type="warning" status={t('wallet-pending-transfers.confirming', { current, target })} />
  }
  return status ? <Status type={status} /> : null
}

const styles = StyleSheet.create({
  entry: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 57, paddingTop: 16 },
  what: { flex: 1, minWidth: '30%', gap: 4 },
  howMuch: { flexShrink: 1, alignItems: 'flex-end', gap: 6 },
})
