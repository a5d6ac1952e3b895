import { StyleSheet, View } from 'react-native'

import { useVerification } from '@/auth/verification/useVerification'
import { useLocale } from '@/i18n/useLocale'
import {
  walletMainDepositTap,
  walletMainExchangeTap,
  walletMainWithdrawalTap,
} from '@/integrations/analytics/taps'
import { navigateToExchange, navigateToWalletCurrencies } from '@/shell/navigation'
import { UiButton } from '@/ui/controls/UiButton'
import { Icon } from '@/ui/icons/Icon'

export function WalletActions() {
  const { t } = useLocale()
  const { checkVerification } = useVerification()

  function deposit() {
    walletMainDepositTap()
    return checkVerification(() => navigateToWalletCurrencies({ type: 'deposit' }), 'deposit')
  }

  function exchange() {
    walletMainExchangeTap()
    navigateToExchange()
  }

  function withdraw() {
    walletMainWithdrawalTap()
    return checkVerification(() => navigateToWalletCurrencies({ type: 'withdrawal' }), 'withdrawal')
  }

  return (
    <View style={styles.line}>
      <UiButton
        leftIcon={<Icon name="arrow-down-left" size={20} color="lightText" />}
        onPress={deposit}
        style={styles.wide}
        testID="wallet-button-deposit"
      >
        wallet-screen.buttons.deposit
      </UiButton>
      <UiButton
        type="secondary"
        leftIcon={<Icon name="exchange" size={20} color="text" />}
        onPress={exchange}
        style={styles.wide}
        testID="wallet-button-exchange"
      >
        wallet-screen.buttons.exchange
      </UiButton>
      <UiButton
        aria-label={t('withdrawal-screen.buttons.withdraw')}
        type="secondary"
        circle
        onPress={withdraw}
        testID="wallet-button-withdraw"
      >
        <Icon name="arrow-up-right" size={20} color="text" />
      </UiButton>
    </View>
  )
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', gap: 8, paddingHorizontal: 8, paddingBottom: 24 },
  wide: { flex: 1, paddingHorizontal: 12 },
})
