/*
 * Checks a recipient against the rules of its gate and turns it into the form in which
 * destinations are stored and compared. New entries are validated first and converted after that.
 * The same comparison serves to spot duplicates and to find the saved entry for a withdrawal.
 */
import { isIban } from '../finance/bankAccounts.ts'
import { nullable, optional, record, text } from '../machinery/fields.ts'
import { Refusal } from '../machinery/refusal.ts'
import type { AddressEntry, Gate, World } from '../world/state.ts'

/** Where money is to go, as a withdrawal and a new entry both say it. */
export const recipient = record({
  wallet_address: optional(text),
  destination_tag: optional(nullable(text)),
  memo: optional(nullable(text)),
  beneficiary_name: optional(text),
  account_number: optional(text),
  sort_code: optional(text),
})
export type Recipient = Partial<ReturnType<typeof recipient>>

/**
 * Throws at the first field that does not fit and names it in the refusal. Manual gates are
 * checked as wallets, the others as bank accounts.
 */
export function checkRecipient(world: World, gate: Gate, to: Recipient): void {
  const demand = (fits: boolean, field: string, code = 'field_validation_error') => {
    if (!fits) throw new Refusal(code, { field })
  }
  if (gate.type !== 'manual') {
    const account = to.account_number ?? ''
    // An fps account has eight digits and a six-digit sort code; the other bank gates need an
    // IBAN. A missing number counts as empty and fails.
    demand(gate.type === 'fps' ? /^\d{8}$/.test(account) : isIban(account), 'account_number')
    demand(gate.type !== 'fps' || /^\d{6}$/.test(to.sort_code ?? ''), 'sort_code')
    return
  }
  const form = new RegExp(world.terms.networks[gate.name]?.re.re_address ?? '$^')
  demand(form.test(to.wallet_address ?? ''), 'wallet_address')
  // Tags and memos may be missing or empty but otherwise hold digits alone, so 1a is refused.
  demand(/^\d*$/.test(to.destination_tag ?? ''), 'destination_tag', 'invalid_destination_tag')
  demand(/^\d*$/.test(to.memo ?? ''), 'memo', 'invalid_memo')
}

/**
 * The label and the beneficiary's name are left out: one IBAN under two names is still one
 * destination.
 */
const identifying = [
  'currency',
  'gate',
  'wallet_address',
  'address_tag',
  'account_number',
  'sort_code',
] as const
export type Destination = Pick<AddressEntry, (typeof identifying)[number] | 'beneficiary_name'>

/** A recipient as an entry keeps it. */
export function destinationOf(asset: string, gate: Gate, to: Recipient): Destination {
  const route = { currency: asset.toLowerCase(), gate: gate.name }
  if (gate.type === 'manual') {
    // A tag goes before a memo. Empty text and null become undefined, so that they equal an entry
    // saved without a tag.
    return {
      ...route,
      wallet_address: to.wallet_address,
      address_tag: to.destination_tag || to.memo || undefined,
    }
  }
  // Makes different spellings equal: nl91 abna 0417 1643 00 becomes NL91ABNA0417164300.
  const account_number = to.account_number?.replaceAll(' ', '').toUpperCase()
  return gate.type === 'fps'
    ? { ...route, account_number, sort_code: to.sort_code }
    : { ...route, account_number, beneficiary_name: to.beneficiary_name }
}

/**
 * Members missing on both sides count as equal, as undefined equals undefined. A null on one side
 * would break the match.
 */
export const findEntry = (book: AddressEntry[], destination: Destination): AddressEntry | undefined =>
  book.find((entry) => identifying.every((member) => entry[member] === destination[member]))
