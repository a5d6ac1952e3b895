/*
 * Picks the network that the form for a crypto address starts with, and turns the form's values
 * into the request for a new entry.
 */
import { type Asset } from '@/wallet/data/assets/asset'
import { extraField } from '@/wallet/data/assets/assetKinds'
import { openNetworks } from '@/wallet/data/assets/useCurrency'

import { type CreateAddressRequest } from '../data/addressBookRecords'
import { findNetwork } from '../data/gateways'

export interface CryptoAddressValues {
  asset: string
  label: string
  network: string
  address: string
  tag: string
  memo: string
}

/** Among several networks only one that was asked for is taken; without a choice, the asset's own. */
export function initialNetwork(asset: Asset | undefined, asked: string | undefined): string {
  const networks = openNetworks(asset)
  // With two open networks and an asked name that findNetwork does not find, the result is an
  // empty string.
  if (networks.length > 1) return findNetwork(networks, asked)?.name ?? ''
  const gates = asset?.gates ?? []
  // A single open network comes first, then the default gate, then the first gate; without an
  // asset or gates the result is empty.
  return (networks[0] ?? gates.find(({ network }) => network.default) ?? gates[0])?.name ?? ''
}

export function cryptoAddressRequest({
  asset,
  label,
  network,
  address,
  tag,
  memo,
}: CryptoAddressValues): CreateAddressRequest {
  // At most one extra field is sent, whatever the form holds for the other. Blank text goes out as
  // null, so the key is still there.
  const extra = extraField(asset)
  return {
    currency: asset,
    label,
    gate: network,
    details: {
      wallet_address: address.trim(),
      ...(extra === 'tag' && { destination_tag: tag.trim() || null }),
      ...(extra === 'memo' && { memo: memo.trim() || null }),
    },
  }
}
