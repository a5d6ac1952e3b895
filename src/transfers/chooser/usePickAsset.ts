import { useWhenInFront } from '@/core/hooks/useWhenInFront'
import { useAppDispatch } from '@/core/state'
import { keyboard } from '@/device/keyboard'
import {
  tapButtonsOnWalletAssetAnalytics,
  walletDepositFiatOrCryptoSelect,
  walletWithdrawalFiatOrCryptoSelect,
} from '@/integrations/analytics/taps'
import { launchSumSub } from '@/session/launchSumSub'
import { useAuth } from '@/session/useAuth'
import {
  navigateToDeposit,
  navigateToWallet,
  navigateToWithdrawalCrypto,
  navigateToWithdrawalFiat,
} from '@/shell/navigation'
import { useBottomSheet } from '@/ui/sheets/useBottomSheet'
import { type Asset } from '@/wallet/data/assets/asset'
import { type Gateway } from '@/wallet/data/assets/gateway'
import { openNetworks } from '@/wallet/data/assets/useCurrency'

import { type Direction } from '../data/gateways'

/** What follows the pick of an asset: identity verification, or its network and then the transfer's own screen. */
export function usePickAsset(direction: Direction): (asset: Asset) => void {
  const dispatch = useAppDispatch()
  const { isVerified } = useAuth()
  const { showBottomSheet, hideBottomSheet } = useBottomSheet()
  const whenInFront = useWhenInFront()
  const isDeposit = direction === 'deposit'

  function open({ code, isFiat }: Asset, gate?: Gateway) {
    hideBottomSheet()
    const parameters = { currencyCode: code, network: gate && JSON.stringify(gate) }
    if (isDeposit) {
      navigateToDeposit(parameters, true)
      return
    }
    const navigate = isFiat ? navigateToWithdrawalFiat : navigateToWithdrawalCrypto
    navigate(parameters, true)
    tapButtonsOnWalletAssetAnalytics(code, 'withdraw')
  }

  return (asset) => {
    const logKind = isDeposit ? walletDepositFiatOrCryptoSelect : walletWithdrawalFiatOrCryptoSelect
    logKind(asset.type)
    if (!isVerified) {
      // A verification that cannot start leaves the list as it is, for another try.
      launchSumSub(dispatch).then(
        () => whenInFront(navigateToWallet),
        () => {},
      )
      return
    }

    const networks = openNetworks(asset)
    if (networks.length > 0) {
      keyboard.dismiss()
      showBottomSheet(direction, {
        networks,
        currencyCode: asset.code,
        onSelect: (gate) => open(asset, gate),
      })
    } else {
      open(asset)
    }
    if (isDeposit) tapButtonsOnWalletAssetAnalytics(asset.code, 'deposit')
  }
}
