import { currenciesListForWarnings } from '@/core/constants'

export type StartWarning = (typeof currenciesListForWarnings.unic)[number] | 'other'

/** What to warn of before an asset is moved over its only network. */
export function startWarning(code: string, network: string | undefined): StartWarning | undefined {
  const own = currenciesListForWarnings.unic.find((listed) => listed === code)
  if (own) return own
  // That text names ERC-20: on any other network it would send the money astray.
  const onEthereum = (network ?? 'ethereum').toLowerCase() === 'ethereum'
  return onEthereum && currenciesListForWarnings.other.includes(code) ? 'other' : undefined
}
