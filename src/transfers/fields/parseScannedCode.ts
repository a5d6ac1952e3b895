export interface ScanResult {
  /** The address. */
  value: string
  /** As read: the form judges it. */
  amount?: string
}

const after = (text: string, mark: string) => text.split(mark).at(-1) ?? ''
const before = (text: string, mark: string) => text.split(mark)[0] ?? ''

/** Codes hold more in capitals, and these addresses may be written in them. The networks' own way is small letters. */
const inCapitals = /^(BC|LTC|ADDR)1[0-9A-Z]+$/

/** The link of an Ethereum wallet may name its chain behind the address; behind that of a contract a call follows. */
const withChain = /^(0x[\da-f]{40})@\w+$/i

/** Nobody writes an amount so: written out, "1e999" has a thousand digits. */
const withExponent = /[\d.]e/i

/** A bare address, or a payment link such as "bitcoin:ADDRESS?amount=0.1&label=Rent". */
export function parseScannedCode(code: string): ScanResult | undefined {
  // The query goes first: a label in it may have a colon of its own.
  const address = after(before(code, '?'), ':').replace(withChain, '$1')
  if (!address) return undefined
  const value = inCapitals.test(address) ? address.toLowerCase() : address
  const amount = code.includes('amount=') ? before(after(code, 'amount='), '&') : ''
  return amount && !withExponent.test(amount) ? { value, amount } : { value }
}
