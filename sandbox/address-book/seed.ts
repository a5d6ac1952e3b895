/*
 * Fills one user's address book with wallets and bank accounts. The ids come from the same counter
 * that later additions use, so those go on without a clash.
 */
import { depositAddress } from '../finance/payments.ts'
import { type AddressDraft, type AddressEntry, findUser, nextNumber, type World } from '../world/state.ts'

const outside = (currency: string, gate: string, label: string): AddressDraft => ({
  currency,
  label,
  gate,
  wallet_address: depositAddress('outside', gate),
})

/** Only Ben has entries at the start. */
export function seedAddressBook(world: World): void {
  const ben = findUser(world, 'ben@example.com')
  if (!ben) return
  const pounds = { currency: 'gbp', gate: 'fps' }
  // Kept in order of age because each entry is put in front of the ones before it; the last one
  // here is shown first.
  const oldestFirst: (AddressDraft & Partial<Pick<AddressEntry, 'status'>>)[] = [
    outside('btc', 'bitcoin', 'Hardware wallet'),
    outside('usdt', 'tron', 'Trading desk'),
    outside('usdt', 'ethereum', 'Main ledger'),
    { ...outside('xrp', 'ripple', 'Family'), address_tag: '77120' },
    {
      currency: 'eur',
      gate: 'sepa',
      label: 'Joint account',
      beneficiary_name: ben.name,
      account_number: 'NL91ABNA0417164300',
    },
    { ...pounds, label: 'Everyday bank', account_number: '55779911', sort_code: '200052' },
    { ...pounds, label: 'Savings bank', account_number: '41220873', sort_code: '309950', status: 'inactive' },
  ]
  for (const entry of oldestFirst) {
    const id = `a${ben.id}-${nextNumber(world, `address ${ben.id}`)}`
    // The entry is spread last, so Savings bank keeps its inactive status over the default. No
    // waits are opened, so the active entries count at once.
    ben.address_book.unshift({ id, status: 'active', is_whitelisting_waiting_period: false, ...entry })
  }
}
