/*
 * Turns the route's parameters into an asset and a wanted network and shows the deposit that fits.
 * A fiat asset gets the amount form of its bank rail, a crypto asset its address. A currency that
 * is missing or takes no deposits sends the user back to the wallet. The start is logged when the
 * user counts as verified.
 */
import { useLocalSearchParams } from 'expo-router'
import { useEffect, useEffectEvent } from 'react'

import { routeText } from '@/core/links/routeText'
import { walletDepositInitiated } from '@/integrations/analytics/taps'
import { Loading } from '@/ui/controls/Loading'
import { type Asset } from '@/wallet/data/assets/asset'
import { useCurrency } from '@/wallet/data/assets/useCurrency'

import { CryptoDeposit } from './CryptoDeposit'
import { DepositAmountForm } from './DepositAmountForm'
import { DepositHeader } from './DepositHeader'
import { fiatDepositGateway, getDefaultNetwork } from '../data/gateways'
import { routeNetwork } from '../data/routeNetwork'
import { leaveForWallet, useLeaveWhenMissing } from '../parts/leaveForWallet'
import { TransferScreen } from '../parts/TransferScreen'
import { useIdentityGate } from '../parts/useIdentityGate'

/**
 * A fiat asset also needs an open SEPA or FPS gate: with SWIFT as its only gate it is treated as
 * closed.
 */
function takesDeposits(asset: Asset): boolean {
  return asset.depositEnabled && asset.walletsEnabled && (!asset.isFiat || Boolean(fiatDepositGateway(asset)))
}

export function DepositScreen() {
  const parameters = useLocalSearchParams()
  const { currency, isAwaited } = useCurrency(routeText(parameters.currencyCode))
  const askedNetwork = routeNetwork(parameters.network)
  const leaving = useLeaveWhenMissing(!currency && !isAwaited)

  // An unknown currency is not called closed; the hook above deals with it, and only once it is no
  // longer awaited.
  const closed = currency !== undefined && !takesDeposits(currency)
  useEffect(() => {
    if (closed) leaveForWallet()
  }, [closed])

  // The key, such as "usdc/tron", mounts the deposit anew for another currency or asked network,
  // so no chosen network or typed amount is carried over.
  return (
    <TransferScreen testID="deposit-screen">
      {isAwaited && <Loading />}
      {currency && !closed && !leaving && (
        <Deposit key={`${currency.code}/${askedNetwork}`} asset={currency} askedNetwork={askedNetwork} />
      )}
    </TransferScreen>
  )
}

function Deposit({ asset, askedNetwork }: { asset: Asset; askedNetwork: string | undefined }) {
  const isVerified = useIdentityGate()
  // The parent lets a fiat asset through only with an open rail, so a missing rail here means
  // crypto.
  const rail = asset.isFiat ? fiatDepositGateway(asset) : undefined

  // Logs the network the deposit begins with; a later change by the user is logged in
  // CryptoDeposit.
  const logStart = useEffectEvent(() =>
    walletDepositInitiated({
      asset_type: asset.isFiat ? 'fiat' : 'crypto',
      asset_name: asset.code,
      network: getDefaultNetwork(asset, 'deposit', askedNetwork)?.network.code,
    }),
  )
  useEffect(() => {
    if (isVerified) logStart()
  }, [isVerified])

  // Crypto waits for verification before any address is requested. The fiat form may appear
  // earlier, because it makes its own identity check on submit.
  if (!rail && isVerified) return <CryptoDeposit asset={asset} askedNetwork={askedNetwork} />
  return (
    <>
      <DepositHeader ticker={asset.ticker} />
      {rail ? (
        <DepositAmountForm
          paymentType={rail.type}
          currencyCode={asset.code}
          currencyDecimalDigits={asset.decimalDigits}
          minAmountDeposit={rail.minAmountDeposit ?? '0'}
        />
      ) : (
        <Loading />
      )}
    </>
  )
}
