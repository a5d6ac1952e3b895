import { move } from '../wallets/wallet.ts'
import { Decimal, sum } from '../world/money.ts'
import { convert } from '../world/prices.ts'
import type { Invitation, User, World } from '../world/state.ts'
import { timeText } from '../world/state.ts'

const DEPOSITS_IN_USD = 250
const HOLDING_SECONDS = 30 * 86_400
const STEPS = 3
const investments = ['Exchange', 'Savings', 'Staking']

export const statusAfter = (steps: number): Invitation['status'] =>
  steps === STEPS
    ? { type: 'COMPLETED', message: 'Reward Received' }
    : { type: 'IN_PROGRESS', message: `${steps}/${STEPS} Steps Completed` }

/** Enters a new user in the history of the code's owner. An unknown code is ignored. */
export function noteInvitation(world: World, friend: User, code: string | null | undefined): void {
  const owner = world.users.find((user) => user !== friend && user.referral.code === code)
  owner?.referral.invitations.push({
    link: { code: owner.referral.code },
    updated_at: timeText(world.now),
    referee: { email: friend.email },
    status: statusAfter(0),
    friend: friend.id,
  })
}

/** For a registration that a newer one of the same address replaces. */
export function withdrawInvitation(world: World, friend: User): void {
  for (const { referral } of world.users) {
    referral.invitations = referral.invitations.filter((invitation) => invitation.friend !== friend.id)
  }
}

function hasDeposited({ terms }: World, friend: User): boolean {
  const values = friend.payments
    .filter(({ type, status }) => type === 'deposit' && status === 'completed')
    .flatMap(
      ({ amount, currency }) => convert(terms, new Decimal(amount), currency.toUpperCase(), 'USD') ?? [],
    )
  return sum(values).greaterThanOrEqualTo(DEPOSITS_IN_USD)
}

/** Until the time is over a wait stands for it, so that the clock stops at that very moment. */
function hasHeld(world: World, friend: User): boolean {
  const first = friend.transactions.find(
    ({ type, details }) => type === 'debit' && investments.includes(details.short),
  )
  if (!first) return false
  const since = Date.parse(first.created_at)
  if (since + HOLDING_SECONDS * 1000 <= world.now) return true
  if (!world.waits.some(({ user, member }) => user === friend.id && member === 'referral')) {
    world.waits.push({ user: friend.id, member: 'referral', id: '', since, lasts: HOLDING_SECONDS })
  }
  return false
}

function follow(world: World, owner: User, invitation: Invitation, friend: User): void {
  const steps = [friend.verification === 'verified', hasDeposited(world, friend), hasHeld(world, friend)]
  const status = statusAfter(steps.filter(Boolean).length)
  if (status.message === invitation.status.message) return
  invitation.status = status
  invitation.updated_at = timeText(world.now)
  if (status.type !== 'COMPLETED') return

  const { reward, invitations } = owner.referral
  move(world, owner, reward.asset, new Decimal(reward.amount), {
    short: 'Reward',
    long: 'Invitation reward',
    operation: `rw${owner.id}-${invitations.indexOf(invitation) + 1}`,
  })
}

/** Brings every open invitation up to what its friend has done, and pays for those that are complete now. */
export function reviewInvitations(world: World): void {
  for (const owner of world.users) {
    for (const invitation of owner.referral.invitations) {
      if (invitation.status.type !== 'IN_PROGRESS') continue
      const friend = world.users.find(({ id }) => id === invitation.friend)
      if (friend) follow(world, owner, invitation, friend)
    }
  }
}
