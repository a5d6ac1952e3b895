import { useEffect, useState } from 'react'

import { walletWithdrawalNetworkChange } from '@/integrations/analytics/taps'
import { type Asset } from '@/wallet/data/assets/asset'
import { type Gateway, PAYMENT_GATEWAYS } from '@/wallet/data/assets/gateway'

import { type AddressBookEntry } from '../data/addressBookRecords'
import { findNetwork, getActiveGateway, selectableNetworks } from '../data/gateways'

/** The network of a withdrawal: one of the asset's own, which changes only by the user's choice. */
export function useWithdrawalNetwork(asset: Asset, asked: string | undefined) {
  const own = (asset.gates ?? []).filter(({ type }) => type === PAYMENT_GATEWAYS.MANUAL)
  const active = getActiveGateway(asset, 'withdrawal')
  const [chosen, setChosen] = useState<Gateway>()
  const [usual, setUsual] = useState<Gateway>()

  const networks = selectableNetworks(asset, 'withdrawal')
  const hasChoice = networks.length > 1
  // A network that closes under the form stays, for the server to refuse: the same address may exist on another one.
  // It does so even if the server no longer names it, or only then names the one that was asked for.
  const named = findNetwork(own, chosen?.name ?? (usual ? undefined : asked)) ?? chosen
  if (named && !chosen) setChosen(named)
  if (active && !usual) setUsual(active)
  const network = named ?? findNetwork(own, usual?.name) ?? usual

  const shownName = hasChoice ? network?.name : undefined
  useEffect(() => {
    if (shownName) walletWithdrawalNetworkChange(shownName)
  }, [shownName])

  // Without a gate the server would take the default one.
  const gate = network?.name
  const goesWithoutSaying = !hasChoice && !named && network === networks[0] && network?.network.default

  return {
    networks,
    hasChoice,
    network,
    gate,
    feeGate: goesWithoutSaying ? undefined : gate,
    /** Whether a saved address is one of this network. Without a name it is where the asset has no other. */
    isNetworkOf: ({ gate: saved }: AddressBookEntry) => (saved ? saved === network?.name : own.length === 1),
    /** A name that the asset does not know changes nothing. */
    choose: (name: string) => setChosen((former) => findNetwork(own, name) ?? former),
  }
}
