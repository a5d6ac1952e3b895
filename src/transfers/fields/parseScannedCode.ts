export interface ScanResult {
  /** The address. */
  value: string
  /** As read: the form judges it. */
  amount?: string
}

const after = (text: string, mark: string) => text.split(mark).at(-1) ?? ''
const before = (text: string, mark: string) => text.split(mark)[0] ?? ''

/** A bare address, or a payment link such as "bitcoin:ADDRESS?amount=0.1&label=Rent". */
export function parseScannedCode(code: string): ScanResult | undefined {
  // The query goes first: a label in it may have a colon of its own.
  const value = after(before(code, '?'), ':')
  if (!value) return undefined
  const amount = code.includes('amount=') ? before(after(code, 'amount='), '&') : ''
  return amount ? { value, amount } : { value }
}
