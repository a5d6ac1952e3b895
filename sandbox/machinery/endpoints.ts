import type { Fields, Values } from './fields.ts'
import { readFields } from './fields.ts'
import { isRecord } from './merge.ts'
import { Refusal } from './refusal.ts'
import { findSession } from '../account/sessions.ts'
import type { Session, Stage, User, Wait, World } from '../world/state.ts'

/** A request on its way to an endpoint. */
export interface Visit {
  world: World
  /** Names in lower case. */
  headers: Record<string, string>
  /** Where the client reaches this server, "http://localhost:4000". */
  origin: string
  /** Variable segments of the path. */
  path: Record<string, string>
  /** The body; of a GET the query. */
  input: unknown
  answerHeaders: Record<string, string>
  proofSeed: number
}

/** A visit of somebody whose session is in the right stage. */
export interface Call extends Visit {
  user: User
  session: Session
}

/** Gives the answer: a JSON value, nothing, or a Reply. Throws a Refusal. */
export type Endpoint = (visit: Visit) => unknown

/** All endpoints under one path, and what goes on by itself in their part of the world. */
export interface Family {
  base: string
  /** Answers stand in the member "result". */
  wrapped: boolean
  /** By method and path below the base: "POST wallet/summary", "GET config/{code}". Fixed paths before variable ones. */
  endpoints: Record<string, Endpoint>
  /** Adds the family's part of a new world. */
  start?(world: World): void
  /** Whenever the clock is about to move on: for what follows from changes in other families. */
  review?(world: World): void
  /** At 00:00 UTC. */
  midnight?(world: World): void
  /** When a wait is over, by the first segment of its `member`. */
  ended?: Record<string, (world: World, user: User, wait: Wait) => void>
  /** Decisions of the control interface by their subject: true or false by whether something waited. */
  decide?: Record<string, (world: World, user: User, approve: boolean, id?: string) => boolean>
}

function read<F extends Fields>(visit: Visit, fields: F): Values<F> {
  if (!isRecord(visit.input))
    throw new Refusal('field_validation_error', { message: 'The body is no JSON record.' })
  return readFields(fields, visit.input, visit.world.terms)
}

function admit(visit: Visit, stage: Stage, otherwise: string): Call {
  const session = findSession(visit.world, visit.headers)
  const user = visit.world.users.find(({ id }) => id === session?.user)
  if (!session || !user || session.stage !== stage) throw new Refusal(otherwise)
  session.lastSeen = visit.world.now
  return { ...visit, session, user }
}

/** For anybody. */
export const open =
  <F extends Fields>(fields: F, run: (visit: Visit, values: Values<F>) => unknown): Endpoint =>
  (visit) =>
    run(visit, read(visit, fields))

/** For sessions in one stage of signing in; any other gets the refusal named. */
export const during =
  <F extends Fields>(
    stage: Stage,
    otherwise: string,
    fields: F,
    run: (call: Call, values: Values<F>) => unknown,
  ): Endpoint =>
  (visit) => {
    const call = admit(visit, stage, otherwise)
    return run(call, read(visit, fields))
  }

export const signedIn = <F extends Fields>(
  fields: F,
  run: (call: Call, values: Values<F>) => unknown,
): Endpoint => during('signed-in', 'not_authenticated', fields, run)

/** For signed-in users whose identity has been verified. */
export const verified = <F extends Fields>(
  fields: F,
  run: (call: Call, values: Values<F>) => unknown,
): Endpoint =>
  signedIn(fields, (call, values) => {
    if (call.user.verification !== 'verified') throw new Refusal('verification_required')
    return run(call, values)
  })
