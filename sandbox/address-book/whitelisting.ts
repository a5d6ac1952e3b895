/*
 * Switches whitelisting on and off and tells whether a withdrawal may go to a destination. A
 * change is requested, confirmed by a mailed code and then in force at once, with a window in
 * which it can be cancelled. The window is a wait in the world, which also remembers the earlier
 * period; the flags on the user mirror it and are rewritten together at each step. Windows of both
 * changes can be open side by side, and cancelling relies on that.
 */
import { type Destination, findEntry } from './recipients.ts'
import { checkIfOn } from '../account/authenticator.ts'
import { Refusal } from '../machinery/refusal.ts'
import { findSecret, forgetSecrets, sendCode } from '../world/mail.ts'
import type { User, Wait, World } from '../world/state.ts'

export type Change = 'enable' | 'disable'

export const HOUR_SECONDS = 3600
const CODE_MINUTES = 30
/**
 * How long a confirmed change can be cancelled. After enabling, new entries need no waiting period
 * in that time; after disabling, withdrawals are stopped.
 */
const windowHours = { enable: 4, disable: 72 }
const opposite = { enable: 'disable', disable: 'enable' } as const

const windowOf = (world: World, user: User, change: Change): Wait | undefined =>
  world.waits.find((wait) => wait.user === user.id && wait.member === `whitelisting.${change}`)

function dropWindow(world: World, user: User, change: Change) {
  const window = windowOf(world, user, change)
  world.waits = world.waits.filter((wait) => wait !== window)
}

/** Puts a change in force, within its window or past it. */
function setState(user: User, change: Change, inWindow: boolean, period: number) {
  const enabled = change === 'enable'
  user.whitelisting = {
    enabled,
    is_allow_window: enabled && inWindow,
    can_cancel_enable: enabled && inWindow,
    is_disallow_window: !enabled && inWindow,
    can_cancel_disable: !enabled && inWindow,
    period,
  }
}

export function startChange(
  world: World,
  user: User,
  change: Change,
  period = user.whitelisting.period,
): void {
  // Refuses a change to the state that is already in force, so a new period cannot be set while
  // whitelisting is on.
  if (user.whitelisting.enabled === (change === 'enable')) throw new Refusal('bad_request')
  // The wished period travels with the code as text. Nothing changes for the user until the
  // confirmation reads it back.
  sendCode(world, user, `whitelisting-${change}`, CODE_MINUTES, { purpose: String(period) })
}

export function confirmChange(
  world: World,
  user: User,
  change: Change,
  codes: { email_token: string; token?: string },
): void {
  const secret = findSecret(world, user, `whitelisting-${change}`)
  if (!secret) throw new Refusal(`${change}_whitelisting_process_expired`)
  if (secret.value !== codes.email_token)
    throw new Refusal(`${change}_whitelisting_confirmation_code_invalid`)
  checkIfOn(world, user, codes.token)
  // The code is forgotten after both checks, so a wrong one leaves it in place for another try,
  // and a right one works once.
  forgetSecrets(world, user, secret.kind)

  // An old window of the same change would be found before the new one. The window of the opposite
  // change stays for a later cancel.
  dropWindow(world, user, change)
  world.waits.push({
    user: user.id,
    member: `whitelisting.${change}`,
    // The period that a cancel goes back to.
    id: String(user.whitelisting.period),
    since: world.now,
    lasts: windowHours[change] * HOUR_SECONDS,
  })
  setState(user, change, true, Number(secret.purpose))
}

/** All is as before, also a window of the change before that has not run out. */
export function cancelChange(world: World, user: User, change: Change): void {
  if (!user.whitelisting[`can_cancel_${change}`]) throw new Refusal('bad_request')
  // Must be read before the window is dropped, since the wait holds the earlier period. Enabling
  // with 168 after a period of 48 goes back to 48.
  const period = Number(windowOf(world, user, change)?.id ?? user.whitelisting.period)
  dropWindow(world, user, change)
  // If the opposite change still has its window, its flags return and its wait keeps the first
  // end: enabling and cancelling during the 72 hours does not shorten them.
  setState(user, opposite[change], windowOf(world, user, opposite[change]) !== undefined, period)
}

/**
 * A window can run out after the opposite change took over. It then leaves the state alone.
 */
export function closeWindow(_world: World, user: User, { member }: Wait): void {
  const inForce = user.whitelisting.enabled ? 'enable' : 'disable'
  if (member === `whitelisting.${inForce}`) setState(user, inForce, false, user.whitelisting.period)
}

/** What whitelisting means for a withdrawal. */
export function checkWhitelisted(user: User, destination: Destination): void {
  const { enabled, is_disallow_window } = user.whitelisting
  // Comes before the test of enabled, because whitelisting is already off in this window and the
  // withdrawal would pass otherwise.
  if (is_disallow_window) throw new Refusal('withdrawal_whitelisting_disable_period')
  if (!enabled) return
  const entry = findEntry(user.address_book, destination)
  // A missing entry and one that is creating, inactive or rejected get the same refusal.
  if (entry?.status !== 'active') throw new Refusal('withdrawal_whitelisting_address_not_added')
  if (entry.is_whitelisting_waiting_period)
    throw new Refusal('withdrawal_whitelisting_address_waiting_period')
}
