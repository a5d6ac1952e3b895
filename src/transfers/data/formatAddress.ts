const END = 10

/** The two ends of an address, by which people compare it. */
export function formatAddress(address: string): string {
  return address.length <= 2 * END ? address : `${address.slice(0, END)}...${address.slice(-END)}`
}
