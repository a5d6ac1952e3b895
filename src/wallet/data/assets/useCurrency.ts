/*
 * Gives a screen one asset together with the actions that move it. An asset the store lacks is
 * loaded through the balances first and then, if details are missing, through the batch request.
 * Deposit and withdrawal take the same path: the check for verification, the choice of a network
 * where there are several, then the navigation. The asset itself is read from the store, so it
 * appears as soon as any request has brought it.
 */
import { useEffect, useEffectEvent, useState } from 'react'

import { useMaintenanceEnd } from '@/core/api/useMaintenanceEnd'
import { useAppDispatch } from '@/core/state'
import { tapButtonsOnWalletAssetAnalytics } from '@/integrations/analytics/taps'
import { launchSumSub } from '@/session/launchSumSub'
import { useAuth } from '@/session/useAuth'
import {
  navigateToDeposit,
  navigateToExchange,
  navigateToWithdrawalCrypto,
  navigateToWithdrawalFiat,
} from '@/shell/navigation'
import { useActionRunner } from '@/ui/feedback/useActionRunner'
import { useError } from '@/ui/feedback/useError'
import { useBottomSheet } from '@/ui/sheets/useBottomSheet'

import type { Asset } from './asset'
import { extraField } from './assetKinds'
import { PAYMENT_GATEWAYS, type Gateway } from './gateway'
import { storedAsset } from './storedAsset'
import { useAssetFromStore } from './useAssetFromStore'
import { useCheckCachedAssets } from './useCheckCachedAssets'
import { fetchBalances } from '../finance/financeActions'

interface NetworkChoice {
  networks: Gateway[]
  currencyCode: string
  onSelect: (gate: Gateway) => void
}

/**
 * Declaration merging adds the two sheets to the shared list of kinds, with the props that each is
 * opened with.
 */
declare module '@/ui/sheets/sheetKinds' {
  interface SheetKinds {
    deposit: NetworkChoice
    withdrawal: NetworkChoice
  }
}

/** The crypto networks that are open, in the server's order. */
export function openNetworks(asset: Asset | undefined): Gateway[] {
  return (asset?.gates ?? []).filter(
    ({ type, network }) => type === PAYMENT_GATEWAYS.MANUAL && network.enabled,
  )
}

/** One asset with the ways to put it in, take it out and exchange it. Loads the asset if it is unknown. */
export function useCurrency(currencyCode = '') {
  const dispatch = useAppDispatch()
  const run = useActionRunner()
  const { errorAlert } = useError()
  const { showBottomSheet, hideBottomSheet } = useBottomSheet()
  const { isVerified } = useAuth()
  const { asset: currency } = useAssetFromStore(currencyCode)
  const { isLoading, checkAndFetchAssets } = useCheckCachedAssets(currencyCode ? [currencyCode] : [])

  // The code whose search has ended, found or not. It is compared with the current code, so a
  // change from 'btc' to 'eth' counts as awaited again without a reset.
  const [soughtCode, setSoughtCode] = useState('')

  const loadUnknown = async () => {
    // Reads the store directly, since this can run after a wait, when the asset of the last render
    // may be out of date.
    if (!currencyCode || isLoading || storedAsset(currencyCode)) return
    // The balances may already bring the asset. The second step looks at the store afresh and asks
    // only for what is still incomplete; if the balances fail, it is left out.
    if (await run(fetchBalances())) await checkAndFetchAssets()
  }
  // As an effect event it sees the latest values, yet only a new code starts it again.
  const start = useEffectEvent(() => void loadUnknown().then(() => setSoughtCode(currencyCode)))
  useEffect(() => start(), [currencyCode])
  useMaintenanceEnd(loadUnknown)

  const getNetworks = () => openNetworks(currency)

  /** Moving money is for verified users: all others get the verification and nothing else. */
  const whenVerified = async (move: () => void): Promise<void> => {
    if (isVerified) {
      move()
      return
    }
    try {
      await launchSumSub(dispatch)
    } catch (error) {
      errorAlert(error)
    }
  }

  /** Asks for the network when there is a choice. */
  const chooseNetwork = (sheet: 'deposit' | 'withdrawal', go: (network?: string) => void) => {
    // Also called without a gate, when there is one network or none; the next screen then gets no
    // `network`. A chosen gate travels as JSON text.
    const select = (gate?: Gateway) => {
      hideBottomSheet()
      go(gate && JSON.stringify(gate))
    }
    const networks = getNetworks()
    // Only open crypto networks count, so an asset with bank rails alone goes straight on.
    if (networks.length > 1) showBottomSheet(sheet, { networks, currencyCode, onSelect: select })
    else select()
  }

  const deposit = () =>
    whenVerified(() => chooseNetwork('deposit', (network) => navigateToDeposit({ currencyCode, network })))

  const withdrawal = () =>
    whenVerified(() =>
      chooseNetwork('withdrawal', (network) => {
        const navigate = currency?.isFiat ? navigateToWithdrawalFiat : navigateToWithdrawalCrypto
        navigate({ currencyCode: currency?.code, network }, true)
        tapButtonsOnWalletAssetAnalytics(currency?.code ?? '', 'withdraw')
      }),
    )

  return {
    currency,
    /** It may yet arrive: a link can be quicker than the first balances. */
    isAwaited: !currency && currencyCode !== '' && soughtCode !== currencyCode,
    deposit,
    withdrawal,
    exchange: () => navigateToExchange(currencyCode),
    getNetworks,
    isFiat: currency?.isFiat ?? false,
    isCurrencySupportsMemo: extraField(currency?.code) === 'memo',
    isCurrencySupportsTag: extraField(currency?.code) === 'tag',
  }
}
