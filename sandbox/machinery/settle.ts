/*
 * Moves a world's clock to the present, stopping wherever something falls due. Each round lets the
 * families review the world, then handles the earliest wait or the next midnight. The search
 * starts afresh every time, because reviews and handlers may add waits.
 */
import { families } from '../families.ts'
import { DAY } from '../world/durations.ts'
import type { Wait, World } from '../world/state.ts'

const due = (world: World, { since, lasts }: Wait): number => {
  const seconds = typeof lasts === 'number' ? lasts : world.terms.timing[lasts]
  // A wait that hasn't begun, or has no length, is never due.
  return since === null || seconds === null || seconds === undefined ? Infinity : since + seconds * 1000
}

function end(world: World, wait: Wait) {
  world.waits = world.waits.filter((other) => other !== wait)
  const user = world.users.find(({ id }) => id === wait.user)
  const member = wait.member.split('.')[0] ?? ''
  if (user) for (const family of families) family.ended?.[member]?.(world, user, wait)
}

/** Brings a world up to its clock: everything that has fallen due happens in order of time. */
export function settle(world: World): void {
  const now = Date.now() + world.ahead
  for (;;) {
    for (const family of families) family.review?.(world)
    const midnight = (Math.floor(world.now / DAY) + 1) * DAY
    const next = world.waits.reduce<Wait | null>(
      (first, wait) => (first && due(world, first) <= due(world, wait) ? first : wait),
      null,
    )
    const time = next ? due(world, next) : Infinity
    if (Math.min(midnight, time) > now) break
    // A wait may be overdue when it is added; the clock doesn't go back for it.
    world.now = Math.max(world.now, Math.min(midnight, time))
    // On a tie midnight goes first, and the wait ends in the next round.
    if (next && time < midnight) end(world, next)
    else for (const family of families) family.midnight?.(world)
  }
  world.now = now
}
