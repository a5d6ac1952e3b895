import { config } from '../config'

/** Whether an address from outside may be opened. Only the local back end of a development build goes without https. */
export function isWebAddress(address: string): boolean {
  if (!URL.canParse(address)) return false
  const { protocol, origin } = new URL(address)
  return protocol === 'https:' || origin === config().appUrl
}
