import { useEffect, useState } from 'react'

import { walletWithdrawalNetworkChange } from '@/integrations/analytics/taps'
import { type Asset } from '@/wallet/data/assets/asset'
import { PAYMENT_GATEWAYS } from '@/wallet/data/assets/gateway'

import { type AddressBookEntry } from '../data/addressBookRecords'
import { findNetwork, getActiveGateway, selectableNetworks } from '../data/gateways'

/** The network of a withdrawal: always one of the asset's own, as the store has it now. */
export function useWithdrawalNetwork(asset: Asset, asked: string | undefined) {
  const [chosen, setChosen] = useState(asked)
  const [usual] = useState(() => getActiveGateway(asset, 'withdrawal')?.name)

  const networks = selectableNetworks(asset, 'withdrawal')
  const hasChoice = networks.length > 1
  // A network that closes under the form stays, for the server to refuse: the same address may exist on another one.
  const own = (asset.gates ?? []).filter(({ type }) => type === PAYMENT_GATEWAYS.MANUAL)
  const named = findNetwork(own, chosen)
  const network = named ?? findNetwork(own, usual) ?? getActiveGateway(asset, 'withdrawal')

  const shownName = hasChoice ? network?.name : undefined
  useEffect(() => {
    if (shownName) walletWithdrawalNetworkChange(shownName)
  }, [shownName])

  // Without a gate the server takes the default one.
  const gate = networks.length > 0 ? network?.name : undefined
  const goesWithoutSaying = !hasChoice && !named && network?.network.default

  return {
    networks,
    hasChoice,
    network,
    gate,
    feeGate: goesWithoutSaying ? undefined : gate,
    /** Whether a saved address is one of this network. Without a name it is where the asset has no other. */
    isNetworkOf: ({ gate: saved }: AddressBookEntry) => (saved ? saved === network?.name : own.length === 1),
    /** A name that the asset does not know changes nothing. */
    choose: (name: string) => {
      if (findNetwork(own, name)) setChosen(name)
    },
  }
}
