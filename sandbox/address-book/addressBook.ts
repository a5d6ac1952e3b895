/*
 * Connects the address book endpoints with the rules for entries and for whitelisting. A new entry
 * is first checked as a draft; for users with an authenticator it is then parked in the world's
 * address requests until a code confirms it, for others it is added at once. A change of
 * whitelisting is started, confirmed with a mailed code and can be cancelled for a while. Waits
 * that run out and decisions made from outside come in through the family's ended and decide
 * handlers.
 */
import { addEntry, decideEntry, draftEntry, endWait } from './entries.ts'
import { recipient } from './recipients.ts'
import { seedAddressBook } from './seed.ts'
import { cancelChange, type Change, closeWindow, confirmChange, startChange } from './whitelisting.ts'
import { checkAuthenticator } from '../account/authenticator.ts'
import { type Family, signedIn, verified } from '../machinery/endpoints.ts'
import { asset, nullable, number, optional, sixDigits, text } from '../machinery/fields.ts'
import { Refusal } from '../machinery/refusal.ts'
import { nextNumber } from '../world/state.ts'

/**
 * The entries go out as copies, so masking the flag here leaves the stored one as it is.
 */
const entries = signedIn({}, ({ user }) =>
  user.address_book.map((entry) => ({
    ...entry,
    // Nothing waits while whitelisting is off; cancelling that brings the rest of the wait back.
    is_whitelisting_waiting_period: entry.is_whitelisting_waiting_period && user.whitelisting.enabled,
  })),
)

const create = verified(
  { currency: asset, label: text, gate: text, details: recipient },
  ({ world, user }, wish) => {
    // Drafting comes before the branch, so a wrong wish is refused before a code is asked for.
    const draft = draftEntry(world, user, wish)
    if (user.tfa !== 'totp') {
      addEntry(world, user, draft)
      return { tfa_required: false, tracking_id: null }
    }
    const tracking_id = `ab_${nextNumber(world, 'address request')}`
    world.addressRequests.push({ user: user.id, tracking_id, draft })
    return { tfa_required: true, tracking_id }
  },
)

const confirmCreation = signedIn(
  { token: sixDigits, tracking_id: nullable(text) },
  ({ world, user }, { token, tracking_id }) => {
    // Without a tracking id the user's latest request is meant: with ab_3 and ab_5 open, null
    // picks ab_5. The user check keeps out requests of others, as the numbers are counted for the
    // whole world.
    const request = world.addressRequests.findLast(
      (one) => one.user === user.id && (tracking_id === null || one.tracking_id === tracking_id),
    )
    if (!request) throw new Refusal('object_doesnt_exists')
    // If this or addEntry throws, the request stays in the list and can be confirmed later.
    checkAuthenticator(world, user, token)
    addEntry(world, user, request.draft)
    world.addressRequests = world.addressRequests.filter((other) => other !== request)
  },
)

/**
 * Waits of the removed entry stay in the world; endWait ignores them when they run out.
 */
const remove = signedIn({}, ({ user, path }) => {
  if (!user.address_book.some(({ id }) => id === path.id)) throw new Refusal('object_doesnt_exists')
  user.address_book = user.address_book.filter(({ id }) => id !== path.id)
})

const enable = signedIn({ period: number }, ({ world, user }, { period }) => {
  // The period is in hours and must be one of those the terms list. Disabling passes none and so
  // keeps the current one.
  if (!world.terms.whitelisting_periods.includes(period)) throw new Refusal('bad_request')
  startChange(world, user, 'enable', period)
})

/**
 * The mailed code is required here, while the authenticator code may be left out of the request,
 * as checkIfOn judges it later.
 */
const confirm = (change: Change) =>
  signedIn({ email_token: sixDigits, token: optional(sixDigits) }, ({ world, user }, codes) =>
    confirmChange(world, user, change, codes),
  )

const cancel = (change: Change) => signedIn({}, ({ world, user }) => cancelChange(world, user, change))

/** Saved destinations, and whitelisting, which keeps withdrawals to them. */
export const addressBook: Family = {
  base: '/api/address-book',
  wrapped: false,
  start: seedAddressBook,
  endpoints: {
    'GET ': entries,
    'POST create': create,
    'POST create/totp-auth': confirmCreation,
    'GET whitelisting': signedIn({}, ({ user }) => user.whitelisting),
    'GET whitelisting/periods': signedIn({}, ({ world }) => ({ periods: world.terms.whitelisting_periods })),
    'POST whitelisting/enable': enable,
    'POST whitelisting/enable/confirm': confirm('enable'),
    'POST whitelisting/enable/cancel': cancel('enable'),
    'POST whitelisting/disable': signedIn({}, ({ world, user }) => startChange(world, user, 'disable')),
    'POST whitelisting/disable/confirm': confirm('disable'),
    'POST whitelisting/disable/cancel': cancel('disable'),
    'POST {id}/delete': remove,
  },
  ended: { address_book: endWait, whitelisting: closeWindow },
  decide: { address: decideEntry },
}
