/*
 * Limits repeated tries with named counters kept on the user. Callers ask refuseLockedOut before
 * the guarded step and call countAttempt when a try is to count. Each count has one entry in
 * world.waits, which says when it is to be forgotten.
 */
import { Refusal } from '../machinery/refusal.ts'
import type { User, World } from '../world/state.ts'

const QUARTER = 15 * 60

// From how many on a user is refused, for how many seconds, and how.
const limits = {
  login: [3, QUARTER, 'captcha_required'],
  tfa: [5, QUARTER, 'tfa_token_too_many_unsuccessful_attempts'],
  activation: [5, QUARTER, 'too_many_user_activation_attempts'],
  resend: [5, QUARTER, 'too_many_activation_token_reset_attempts'],
  change_password: [5, QUARTER, 'too_many_password_change_attempts'],
  change_email: [5, QUARTER, 'too_many_change_email_attempts'],
  change_email_confirm: [5, QUARTER, 'too_many_change_email_confirmations_attempts'],
  email_changes: [2, 24 * 3600, 'too_many_success_email_changes'],
  delete: [5, 60, 'too_many_delete_account_attempts'],
  withdrawal_email: [5, QUARTER, 'too_many_withdrawal_email_token_attempts'],
} satisfies Record<string, [number, number, string]>

type Counter = keyof typeof limits

/**
 * A missing counter is zero. For login, two attempts still pass and three are refused.
 */
export function refuseLockedOut(user: User, counter: Counter): void {
  const [from, , code] = limits[counter]
  if ((user.attempts[counter] ?? 0) >= from) throw new Refusal(code)
}

/**
 * Count and wait go together, or an old wait could clear a newer count.
 */
export function forgetAttempts(world: World, user: User, counter: string): void {
  delete user.attempts[counter]
  world.waits = world.waits.filter((wait) => wait.user !== user.id || wait.member !== `attempts.${counter}`)
}

/** Counts one more; the time until the counter is forgotten begins anew. */
export function countAttempt(world: World, user: User, counter: Counter): void {
  // Read before forgetAttempts deletes it: 2 becomes 3, with one fresh wait.
  const attempts = (user.attempts[counter] ?? 0) + 1
  forgetAttempts(world, user, counter)
  user.attempts[counter] = attempts
  world.waits.push({
    user: user.id,
    member: `attempts.${counter}`,
    id: '',
    since: world.now,
    lasts: limits[counter][1],
  })
}
