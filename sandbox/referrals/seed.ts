/*
 * Fills a new world with invitations: one friend for ben, and 31 for iris, enough to need a second
 * page of 30.
 */
import { statusAfter } from './invitations.ts'
import { DAY } from '../world/durations.ts'
import type { Invitation, World } from '../world/state.ts'
import { findUser, timeText } from '../world/state.ts'

function invite(world: World, owner: string, email: string, at: number, status: Invitation['status']): void {
  // An owner who isn't in the world is skipped silently.
  const referral = findUser(world, `${owner}@example.com`)?.referral
  referral?.invitations.push({
    link: { code: referral.code },
    updated_at: timeText(at),
    referee: { email },
    status,
  })
}

function statusOfFriend(number: number): Invitation['status'] {
  // Friends 1 to 4 have finished all three steps, 5 and 6 are declined, and 7 to 31 have done one
  // step.
  if (number <= 4) return statusAfter(3)
  return number <= 6 ? { type: 'DECLINED', message: 'Declined' } : statusAfter(1)
}

export function addInvitations(world: World): void {
  invite(world, 'ben', 'fred@example.com', Date.parse('2026-07-20T10:15:00Z'), statusAfter(3))

  const first = Date.parse('2026-08-05T10:15:00Z')
  for (let number = 1; number <= 31; number++) {
    const email = `friend${String(number).padStart(2, '0')}@example.com`
    invite(world, 'iris', email, first + (number - 1) * DAY, statusOfFriend(number))
  }
}
