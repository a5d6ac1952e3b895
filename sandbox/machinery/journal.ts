import { matches } from './merge.ts'
import type { User, World } from '../world/state.ts'
import { findUser, nextNumber } from '../world/state.ts'

/** A request as the journal keeps it. */
export interface Entry {
  number: number
  /** The machine's time with milliseconds. */
  at: string
  method: string
  path: string
  query: Record<string, string>
  headers: Record<string, string>
  body: unknown
  /** 0 while there is no answer, and when none got through. */
  status: number
  answer: unknown
  took: number
  user: string | null
}

/** An answer that waits for a request to serve. */
export interface QueuedAnswer {
  path: string
  method?: string
  user?: string
  match?: Record<string, unknown>
  times: number
  delay: number
  drop: boolean
  status?: number
  body?: unknown
  headers: Record<string, string>
  act: boolean
  merge?: unknown
}

export interface Maintenance {
  message?: unknown
  status: number
}

const KEPT = 2000

export function enterRequest(
  world: World,
  request: Pick<Entry, 'method' | 'path' | 'query' | 'headers' | 'body'>,
  user: User | undefined,
): Entry {
  const { method, path, query, headers, body } = request
  const number = nextNumber(world, 'request')
  const at = new Date().toISOString()
  const entry = {
    number,
    at,
    method,
    path,
    query,
    headers,
    body,
    status: 0,
    answer: null,
    took: 0,
    user: user?.email ?? null,
  }
  world.requests.push(entry)
  if (world.requests.length > KEPT) world.requests.shift()
  return entry
}

/** Takes the oldest queued answer that fits a request. */
export function takeAnswer(
  world: World,
  { method, path, body }: Entry,
  user: User | undefined,
): QueuedAnswer | undefined {
  const found = world.answers.find(
    (answer) =>
      path.endsWith(answer.path) &&
      (!answer.method || answer.method.toUpperCase() === method) &&
      (!answer.user || (user && findUser(world, answer.user) === user)) &&
      (!answer.match || matches(body, answer.match)),
  )
  if (found && found.times > 0 && --found.times === 0)
    world.answers = world.answers.filter((answer) => answer !== found)
  return found
}
