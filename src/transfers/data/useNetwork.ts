import { useAppSelector } from '@/core/state'
import { type Gateway } from '@/wallet/data/assets/gateway'

/** How networks are called and listed. Of one that the configuration does not know, every text is empty. */
export function useNetwork() {
  const gatesConfig = useAppSelector((state) => state.currenciesStore.gatesConfig)

  const display = (name = '') => gatesConfig?.[name]?.network
  const position = ({ name }: Gateway) => display(name)?.position ?? Number.MAX_SAFE_INTEGER

  return {
    gatesConfig,
    getNetworkName: (name: string | undefined) => display(name)?.display_name ?? '',
    getNetworkFullName: (name: string | undefined) => display(name)?.display_full_name ?? '',
    /** The asset whose icon stands for the network. */
    getNetworkAssetCode: (name: string | undefined) => display(name)?.display_asset ?? '',
    thereIsDisplayName: (name: string | undefined) => Boolean(display(name)?.display_name),
    getSortedNetworks: (gates: readonly Gateway[]) =>
      [...gates].sort((one, other) => position(one) - position(other)),
  }
}
