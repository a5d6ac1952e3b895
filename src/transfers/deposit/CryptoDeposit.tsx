/*
 * Shows the address to which a crypto asset is sent, with its QR code, a warning and the number of
 * confirmations. The name of the chosen network is the state kept here; each render works out the
 * network in use from it and from the asset's present gates. That network drives the address
 * request, the notice and the count. Until the address is there a loader takes its place, sharing
 * is off and the network selector is disabled.
 */
import { useEffect, useEffectEvent, useState } from 'react'
import { StyleSheet } from 'react-native'

import { useLocale } from '@/i18n/useLocale'
import { AmpBlockView } from '@/integrations/analytics/AmpBlockView'
import { tapButtonOnCryptoDepositAnalytics, walletDepositNetworkChange } from '@/integrations/analytics/taps'
import { useCustomAlert } from '@/ui/alerts/useCustomAlert'
import { Loading } from '@/ui/controls/Loading'
import { UiInfoField } from '@/ui/display/UiInfoField'
import { UiQRCode } from '@/ui/display/UiQRCode'
import { UiNotification } from '@/ui/feedback/UiNotification'
import { useShare } from '@/ui/feedback/useShare'
import { type Asset } from '@/wallet/data/assets/asset'
import { type Gateway } from '@/wallet/data/assets/gateway'
import { type DepositAddress } from '@/wallet/data/finance/FinanceAPI'

import { DepositConfirmationCount } from './DepositConfirmationCount'
import { DepositHeader } from './DepositHeader'
import { useDepositAddress } from './useDepositAddress'
import { getDefaultNetwork, selectableNetworks } from '../data/gateways'
import { startWarning } from '../data/startWarning'
import { useNetwork } from '../data/useNetwork'
import { NetworkSelect } from '../networks/NetworkSelect'
import { FormColumn } from '../parts/FormColumn'

/** Where to send an asset, and over which network. */
export function CryptoDeposit({ asset, askedNetwork }: { asset: Asset; askedNetwork: string | undefined }) {
  const { t } = useLocale()
  const { alert } = useCustomAlert()
  const { shareWalletAddress } = useShare()
  const { getNetworkName, getNetworkFullName } = useNetwork()

  const networks = selectableNetworks(asset, 'deposit')
  const hasChoice = networks.length > 1
  // The initialiser runs at mount alone, so a later askedNetwork would not change the choice.
  // DepositScreen puts the asked network in the key of this subtree, which mounts it anew instead.
  const [chosen, setChosen] = useState(() => getDefaultNetwork(asset, 'deposit', askedNetwork)?.name)
  // Looked up anew: a refresh of the asset may close the chosen network.
  const network = getDefaultNetwork(asset, 'deposit', chosen)
  // Undefined when no manual gate is open for deposits; the address is then requested for the
  // currency without a gate.
  const name = network?.name
  const address = useDepositAddress(asset.code, name)

  // As an effect event it reads the asset and network of the latest render without making them
  // dependencies, so a refresh of the asset does not repeat the alert.
  const warn = useEffectEvent(() => {
    // With several networks the selector and the notice name the one in use, so the start warning
    // is kept for assets without a choice.
    const warning = hasChoice ? undefined : startWarning(asset.code, name)
    if (!warning) return
    alert(
      t(`deposit-screen.start-warning.${warning}.title`),
      t(`deposit-screen.start-warning.${warning}.text`),
      [{ text: t('deposit-screen.start-warning.warningAction') }],
    )
  })
  const isLoaded = address !== undefined
  // The flag falls back to false when the network in use changes and rises again with the new
  // address, so the check runs once per arrival and not on each render.
  useEffect(() => {
    if (isLoaded) warn()
  }, [isLoaded])

  function changeNetwork(gate: Gateway) {
    // Pressing the network already in use neither sets state nor logs a change.
    if (gate.name === name) return
    // From the next render useDepositAddress gives nothing until the new network's address
    // arrives, so the old address cannot be copied or shared under the new name.
    setChosen(gate.name)
    walletDepositNetworkChange(gate.name)
  }

  const share = ({ walletAddress, memo, destinationTag: tag }: DepositAddress) =>
    shareWalletAddress(walletAddress, asset.ticker, getNetworkName(name) || getNetworkFullName(name), {
      memo,
      tag,
    })

  // Who expects another network than the one in use has to read which it is.
  const namesNetwork = hasChoice || (name !== undefined && (askedNetwork ?? chosen) !== name)
  // If the link asked for "tron" and the asset offers only "ethereum", the notice names the
  // network. If nothing was asked and the sole network is still the one first taken, the default
  // text is enough.
  const notice = t(`deposit-screen.warning.${namesNetwork ? 'with-network' : 'default'}`, {
    currencyCode: asset.ticker,
    networkLabel: getNetworkFullName(name),
  })

  return (
    <FormColumn>
      <DepositHeader ticker={asset.ticker} onShare={address && (() => share(address))} />
      {hasChoice && (
        <NetworkSelect
          value={name}
          networks={networks}
          currencyCode={asset.code}
          disabled={!address}
          onChange={changeNetwork}
          testID="deposit-network"
        />
      )}
      {address ? (
        <>
          <AddressFields address={address} code={asset.code} />
          <UiNotification type="warning" message={notice} />
          <DepositConfirmationCount asset={asset} network={network} />
        </>
      ) : (
        <Loading />
      )}
    </FormColumn>
  )
}

/**
 * A tag or memo made up of blanks gets no field, but one that is shown keeps its text untrimmed,
 * since the value is displayed as received.
 */
function AddressFields({ address, code }: { address: DepositAddress; code: string }) {
  const { t } = useLocale()
  const { walletAddress, destinationTag, memo } = address
  // Shared by the address, the tag and the memo, so a copy of any of them is logged as the same
  // event.
  const copying = {
    copyable: true,
    onPressCopy: () => tapButtonOnCryptoDepositAnalytics(code, 'copy_deposit_address'),
  }

  return (
    <>
      <AmpBlockView block style={styles.code}>
        <UiQRCode value={walletAddress} testID="deposit-qr-code" />
      </AmpBlockView>
      <UiInfoField label={t('deposit-screen.fields.address')} value={walletAddress} manyRow {...copying} />
      {destinationTag?.trim() ? (
        <UiInfoField label={t('deposit-screen.fields.tag')} value={destinationTag} manyRow {...copying} />
      ) : null}
      {memo?.trim() ? (
        <UiInfoField label={t('deposit-screen.fields.memo')} value={memo} manyRow {...copying} />
      ) : null}
    </>
  )
}

const styles = StyleSheet.create({ code: { alignSelf: 'center', marginVertical: 16 } })
