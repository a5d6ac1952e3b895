import { randomBytes } from 'node:crypto'
import { isDeepStrictEqual } from 'node:util'

import type { Call } from './endpoints.ts'
import { Refusal } from './refusal.ts'
import type { World } from '../world/state.ts'

type Caller = Pick<Call, 'world' | 'user' | 'input'>

const done = new WeakMap<World, Map<string, { kind: string; input: unknown; answer: unknown }>>()

/**
 * Carries out an operation that moves money, once per user and id: the same request again gets the first answer
 * and moves nothing. A refusal isn't kept, so its id may be tried again.
 */
export function once<T>({ world, user, input }: Caller, kind: string, id: string, run: () => T): T {
  const operations = done.get(world) ?? new Map()
  done.set(world, operations)
  const former = operations.get(`${user.id}:${id}`)
  if (former) {
    if (former.kind !== kind || !isDeepStrictEqual(former.input, input)) throw new Refusal('bad_request')
    return former.answer
  }
  const answer = run()
  operations.set(`${user.id}:${id}`, { kind, input, answer })
  return answer
}

/** Previews of one kind: what was offered to whom, under ids that begin with a prefix. */
export function offers<Terms>(prefix: string) {
  const worlds = new WeakMap<World, Map<string, { user: string; terms: Terms }>>()
  return {
    make({ world, user }: Caller, terms: Terms): string {
      const id = `${prefix}_${randomBytes(6).toString('hex')}`
      const made = worlds.get(world) ?? new Map()
      worlds.set(world, made.set(id, { user: user.id, terms }))
      return id
    },
    find({ world, user }: Caller, id: string): Terms {
      const offer = worlds.get(world)?.get(id)
      if (offer?.user !== user.id) throw new Refusal('object_doesnt_exists')
      return offer.terms
    },
  }
}
