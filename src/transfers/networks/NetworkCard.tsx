import { StyleSheet, View } from 'react-native'

import { networkConfirmationTime } from '@/core/constants'
import { type MessageKey } from '@/i18n/i18n'
import { useLocale } from '@/i18n/useLocale'
import { UiTouchable } from '@/ui/controls/UiTouchable'
import { CurrencyIcon } from '@/ui/display/CurrencyIcon'
import { formatAmount } from '@/ui/format/formatAmount'
import { Icon } from '@/ui/icons/Icon'
import { UiText } from '@/ui/text/UiText'
import { flex1 } from '@/ui/theme/tokens'
import { useTheme } from '@/ui/theme/useTheme'
import { type Gateway } from '@/wallet/data/assets/gateway'

import { useNetwork } from '../data/useNetwork'

interface NetworkCardProps {
  item: Gateway
  currencyCode: string
  isDeposit: boolean
  onPress: () => void
}

const UNKNOWN = '—'

export function NetworkCard({ item, currencyCode, isDeposit, onPress }: NetworkCardProps) {
  const { t } = useLocale()
  const { colors } = useTheme()
  const { getNetworkAssetCode, getNetworkFullName } = useNetwork()

  const {
    name,
    depositConfirmationTarget: blocks,
    feeBaseWithdrawal: fee,
    minAmountWithdrawal: minimum,
  } = item
  const minutes = isDeposit
    ? item.depositConfirmationMeanMin
    : (networkConfirmationTime[name.toLowerCase()] ?? networkConfirmationTime.default).value

  return (
    <UiTouchable role="button" onPress={onPress} style={[styles.card, { backgroundColor: colors.card }]}>
      <View style={[styles.line, styles.head]}>
        <CurrencyIcon name={getNetworkAssetCode(name)} size={24} />
        <UiText font="medium" style={flex1}>
          {getNetworkFullName(name) || name}
        </UiText>
        <Icon name="chevron-right" size={16} />
      </View>
      {isDeposit && (
        <Line
          label="network-bottom-sheet.card.confirmations"
          value={blocks === null ? UNKNOWN : t('network-bottom-sheet.card.blocks', { count: blocks })}
        />
      )}
      {!isDeposit && fee !== null && (
        <Line label="network-bottom-sheet.card.fee" value={formatAmount(fee, currencyCode)} />
      )}
      {!isDeposit && minimum !== null && (
        <Line label="network-bottom-sheet.card.min-amount" value={formatAmount(minimum, currencyCode)} />
      )}
      <Line
        label="network-bottom-sheet.card.confirmation-time"
        value={
          minutes === null
            ? UNKNOWN
            : t('withdrawal-screen.confirmation.confirmation-time.minutes', { value: minutes })
        }
      />
    </UiTouchable>
  )
}

function Line({ label, value }: { label: MessageKey; value: string }) {
  return (
    <View style={styles.line}>
      <UiText tx={label} color="textGray" style={flex1} />
      <UiText font="medium">{value}</UiText>
    </View>
  )
}

const styles = StyleSheet.create({
  card: { gap: 8, padding: 16, borderRadius: 16 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  head: { marginBottom: 4 },
})
