import { useLocalSearchParams } from 'expo-router'

import { routeText } from '@/core/links/routeText'
import { Loading } from '@/ui/controls/Loading'
import { useCurrency } from '@/wallet/data/assets/useCurrency'

import { CryptoWithdrawalForm } from './CryptoWithdrawalForm'
import { routeNetwork } from '../data/routeNetwork'
import { IdentityGate } from '../parts/IdentityGate'
import { useLeaveWhenMissing } from '../parts/leaveForWallet'
import { TransferScreen } from '../parts/TransferScreen'

export function CryptoWithdrawalScreen() {
  const parameters = useLocalSearchParams()
  const { currency, isAwaited } = useCurrency(routeText(parameters.currencyCode))
  const askedNetwork = routeNetwork(parameters.network)
  const leaving = useLeaveWhenMissing(!currency && !isAwaited)

  return (
    <TransferScreen testID="withdraw-crypto-screen">
      {currency && !leaving ? (
        <IdentityGate>
          <CryptoWithdrawalForm
            key={`${currency.code}/${askedNetwork}`}
            asset={currency}
            askedNetwork={askedNetwork}
          />
        </IdentityGate>
      ) : (
        <Loading />
      )}
    </TransferScreen>
  )
}
