import { StyleSheet, View } from 'react-native'

import { useLocale } from '@/i18n/useLocale'
import { navigateToWalletHistoryPaymentDetails } from '@/shell/navigation'
import { UiTouchable } from '@/ui/controls/UiTouchable'
import { Icon } from '@/ui/icons/Icon'
import { UiText } from '@/ui/text/UiText'
import { useTheme } from '@/ui/theme/useTheme'

import { PendingTransferItem } from './PendingTransferItem'
import { usePendingTransfers } from '../data/finance/usePendingTransfers'

interface PendingTransfersSectionProps {
  /** What stands above has not got its height yet. */
  holdsBack?: boolean
  offsetBottom?: number
  offsetLeft?: number
  offsetRight?: number
}

/** Deposits and withdrawals under way. Once closed, it stays away until the next sign-in. */
export function PendingTransfersSection({
  holdsBack = false,
  offsetBottom,
  offsetLeft,
  offsetRight,
}: PendingTransfersSectionProps) {
  const { t } = useLocale()
  const { colors } = useTheme()
  const { payments, isVisible, hidePendingTransfers } = usePendingTransfers()
  if (holdsBack || !payments.length || !isVisible) return null

  const place = { marginBottom: offsetBottom, marginStart: offsetLeft, marginEnd: offsetRight }
  return (
    <View style={[styles.card, { backgroundColor: colors.itemColor }, place]}>
      <View style={styles.header}>
        <UiText tx="wallet-pending-transfers.title" font="medium" />
        <UiTouchable
          role="button"
          aria-label={`${t('settings-screen.delete-account.error-alert.close')}: ${t('wallet-pending-transfers.title')}`}
          hitSlop={14}
          onPress={hidePendingTransfers}
        >
          <Icon name="x" size={16} color="textGray" />
        </UiTouchable>
      </View>
      {payments.map((payment) => (
        <PendingTransferItem
          key={payment.public_id}
          item={payment}
          onPress={({ public_id }) => navigateToWalletHistoryPaymentDetails(public_id)}
        />
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  card: { borderRadius: 16, padding: 12 },
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', minHeight: 20 },
})
