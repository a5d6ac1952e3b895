import { useVerification } from '@/auth/verification/useVerification'
import {
  walletMainDepositTap,
  walletMainExchangeTap,
  walletMainWithdrawalTap,
} from '@/integrations/analytics/taps'
import { navigateToExchange, navigateToWalletCurrencies } from '@/shell/navigation'

import { MoneyActions } from '../parts/MoneyActions'

export function WalletActions() {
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
    <MoneyActions
      texts="wallet-screen"
      deposit={{ onPress: deposit, testID: 'wallet-button-deposit' }}
      exchange={{ onPress: exchange, testID: 'wallet-button-exchange' }}
      withdrawal={{ onPress: withdraw, testID: 'wallet-button-withdraw' }}
    />
  )
}
