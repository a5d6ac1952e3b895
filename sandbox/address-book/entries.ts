/*
 * Takes an address book entry from a wish to its final status. A draft is checked and normalised
 * without changing anything; adding it stores the entry and opens up to two waits, one for
 * verifying a bank account and one for whitelisting. When a wait ends, its member tells which of
 * the two it was, and a decision from outside can settle the status earlier.
 */
import { checkRecipient, destinationOf, findEntry, type Recipient } from './recipients.ts'
import { HOUR_SECONDS } from './whitelisting.ts'
import { gatesOf } from '../finance/payments.ts'
import { Refusal } from '../machinery/refusal.ts'
import { type AddressDraft, nextNumber, type User, type Wait, type World } from '../world/state.ts'

/**
 * Compared with the first two characters of the account number after it was put in capitals
 * without spaces.
 */
const ibanCountries = new Set(
  'AT BE BG CH CY CZ DE DK EE ES FI FR GB GR HR HU IE IS IT LI LT LU LV MC MT NL NO PL PT RO SE SI SK SM'.split(
    ' ',
  ),
)

const VERIFIED = 'address_book.status'
const RELEASED = 'address_book.is_whitelisting_waiting_period'

function refuseKnown(user: User, draft: AddressDraft) {
  if (findEntry(user.address_book, draft)) throw new Refusal('address_exists')
}

/** The entry that a request asks for, if it can be added. */
export function draftEntry(
  world: World,
  user: User,
  wish: { currency: string; label: string; gate: string; details: Recipient },
): AddressDraft {
  const gate = gatesOf(world.terms, wish.currency).find(({ name }) => name === wish.gate)
  if (!gate) throw new Refusal('invalid_gate')
  // The raw details are checked first, then normalised, because the country and duplicate checks
  // below need the normalised form.
  checkRecipient(world, gate, wish.details)
  const draft = { label: wish.label, ...destinationOf(wish.currency, gate, wish.details) }
  const hasIban = gate.type === 'sepa' || gate.type === 'swift'
  if (hasIban && !ibanCountries.has(draft.account_number?.slice(0, 2) ?? ''))
    throw new Refusal('address_book_iban_not_in_whitelist')
  refuseKnown(user, draft)
  return draft
}

function newId(world: World, user: User): string {
  // A user who was made like another one has entries that were never counted.
  for (;;) {
    // The number grows with every turn, so the loop ends at the first free one: if 1 and 2 are
    // taken, a new counter stops at 3.
    const id = `a${user.id}-${nextNumber(world, `address ${user.id}`)}`
    if (!user.address_book.some((entry) => entry.id === id)) return id
  }
}

export function addEntry(world: World, user: User, draft: AddressDraft): void {
  // Checked again, since two drafts for one destination can both be waiting for their codes; the
  // second to be confirmed is refused here.
  refuseKnown(user, draft)
  const { enabled, is_allow_window, period } = user.whitelisting
  const isBank = draft.account_number !== undefined
  const waits = enabled && !is_allow_window
  const id = newId(world, user)
  user.address_book.unshift({
    id,
    ...draft,
    status: isBank ? 'creating' : 'active',
    is_whitelisting_waiting_period: waits,
  })
  const wait = { user: user.id, id, since: world.now }
  // A bank account under whitelisting gets both waits. They run side by side, and it takes the end
  // of both before a withdrawal can pass.
  if (isBank) world.waits.push({ ...wait, member: VERIFIED, lasts: 'address' })
  // Uses the period in force now, in seconds: 48 hours give 172800. A later change of the period
  // does not touch this wait.
  if (waits) world.waits.push({ ...wait, member: RELEASED, lasts: period * HOUR_SECONDS })
}

export function endWait(_world: World, user: User, { member, id }: Wait): void {
  const entry = user.address_book.find((one) => one.id === id)
  if (!entry) return
  // A rejected entry keeps its status when its verification wait ends, because just creating turns
  // into active.
  if (member === RELEASED) entry.is_whitelisting_waiting_period = false
  else if (entry.status === 'creating') entry.status = 'active'
}

/**
 * Without an id the newest entry that is still creating or inactive is taken. False means that
 * there was nothing to decide.
 */
export function decideEntry(_world: World, user: User, approve: boolean, id?: string): boolean {
  const entry = user.address_book.find(
    (one) => (id === undefined || one.id === id) && (one.status === 'creating' || one.status === 'inactive'),
  )
  if (entry) entry.status = approve ? 'active' : 'rejected'
  return entry !== undefined
}
