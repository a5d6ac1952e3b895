import { useLocalSearchParams } from 'expo-router'

import { routeText } from '@/core/links/routeText'
import { ScreenHeader } from '@/shell/stack/ScreenHeader'
import { Loading } from '@/ui/controls/Loading'
import { useCurrency } from '@/wallet/data/assets/useCurrency'

import { FiatWithdrawalForm } from './FiatWithdrawalForm'
import { fiatWithdrawalGateway } from '../data/gateways'
import { FiatGate } from '../fiat-verification/FiatGate'
import { leaveForWallet, useLeaveWhenMissing } from '../parts/leaveForWallet'
import { TransferScreen } from '../parts/TransferScreen'

export function FiatWithdrawalScreen() {
  const { currency, isAwaited } = useCurrency(routeText(useLocalSearchParams().currencyCode))
  const gateway = fiatWithdrawalGateway(currency)
  const leaving = useLeaveWhenMissing(!gateway && !isAwaited)

  return (
    <TransferScreen testID="withdraw-fiat-screen">
      {isAwaited && <Loading />}
      {currency && gateway && !leaving && (
        <>
          <ScreenHeader title={`withdrawal-screen.fiat.${gateway.type}-form.title`} />
          <FiatGate paymentType={gateway.type} onExit={leaveForWallet}>
            <FiatWithdrawalForm key={`${currency.code}/${gateway.type}`} asset={currency} gateway={gateway} />
          </FiatGate>
        </>
      )}
    </TransferScreen>
  )
}
