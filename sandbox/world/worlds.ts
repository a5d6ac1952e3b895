/*
 * Makes worlds that start at a fixed moment and keeps them in memory by name, dropping the one
 * unused longest once there are more than KEPT.
 */
import { families } from '../families.ts'
import type { World } from './state.ts'
import { startTerms } from './terms.ts'
import { addUsers } from './users.ts'

const START = Date.parse('2026-09-05T14:30:00Z')
const KEPT = 100

export function newWorld(): World {
  const world: World = {
    terms: startTerms(),
    users: [],
    now: START,
    ahead: START - Date.now(),
    waits: [],
    sessions: [],
    mail: [],
    secrets: [],
    withdrawalRequests: [],
    addressRequests: [],
    identityTokens: new Map(),
    challenges: new Map(),
    usedCodes: new Set(),
    numbers: {},
    remoteConfiguration: {},
    requests: [],
    answers: [],
    maintenance: null,
  }
  addUsers(world)
  // Comes after addUsers, so that a family's start finds the users in place.
  for (const family of families) family.start?.(world)
  return world
}

/** The worlds of one server by name; those used last are kept. */
export class Worlds {
  private readonly worlds = new Map<string, World>()

  find(name: string): World {
    const world = this.worlds.get(name) ?? newWorld()
    // A Map iterates in order of insertion. Deleting and setting again moves this world to the
    // end, so the loop below meets the least recently used first.
    this.worlds.delete(name)
    this.worlds.set(name, world)
    for (const oldest of this.worlds.keys()) {
      if (this.worlds.size <= KEPT) break
      this.worlds.delete(oldest)
    }
    return world
  }

  reset(name: string): World {
    this.worlds.delete(name)
    return this.find(name)
  }
}
