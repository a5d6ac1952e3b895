/*
 * Takes a request through to its reply, inside the world that its cookie names. The world is
 * settled first, and then the request goes one of two ways. Paths outside /api are routed at once,
 * together with the control interface; requests under /api and reads of the remote configuration
 * are entered in the journal and can be given a queued answer in place of, or merged into, the
 * ordinary one.
 */
import { control } from '../control/control.ts'
import { families } from '../families.ts'
import type { Entry, QueuedAnswer } from './journal.ts'
import { enterRequest, takeAnswer } from './journal.ts'
import { merge } from './merge.ts'
import { Reply } from './reply.ts'
import { route } from './router.ts'
import { settle } from './settle.ts'
import { findSession } from '../account/sessions.ts'
import type { World } from '../world/state.ts'
import { Worlds } from '../world/worlds.ts'

export interface Incoming {
  method: string
  path: string
  query: Record<string, string>
  headers: Record<string, string>
  /** Parsed; the bare text when it is no JSON, null without a body. */
  body: unknown
  origin: string
}

export interface Outgoing {
  /** null: the connection is closed without an answer. */
  reply: Reply | null
  delay: number
  /** The journal's record of the request, if it is one that the journal covers. */
  entry?: Entry
}

const REMOTE_CONFIGURATION = '/sandbox/remote-configuration'

/**
 * From "a=1; world=lending-3" this gets lending-3. A name of more than 40 characters or with other
 * signs doesn't match, and that client lands in main.
 */
const worldName = (cookies = ''): string =>
  /(?:^|;\s*)world=([\w-]{1,40})(?:;|$)/.exec(cookies)?.[1] ?? 'main'

async function carryOut(world: World, answer: QueuedAnswer | undefined, run: () => Promise<Reply>) {
  if (!answer) return run()
  const replaced = answer.drop || answer.status !== undefined || answer.body !== undefined
  // A replaced answer keeps the endpoint from running unless act is set. Then its changes happen
  // although the client sees something else, or no answer at all with drop.
  const ordinary = !replaced || answer.act ? await run() : null
  if (answer.drop) return null
  if (replaced || !ordinary) {
    const isText = typeof answer.body === 'string'
    // The body is compared with undefined, so a queued null is sent as null and only a missing
    // body becomes an empty record.
    return new Reply(answer.body === undefined ? {} : answer.body, {
      status: answer.status ?? 200,
      type: isText ? 'text/html; charset=utf-8' : 'application/json',
      headers: answer.headers,
    })
  }
  const { status, type, body, headers } = ordinary
  const merged = answer.merge === undefined ? body : merge(body, answer.merge, () => true)
  // Queued headers come last and win over ordinary ones of the same name.
  return new Reply(merged, { status, type, headers: { ...headers, ...answer.headers } })
}

/** Everything under /api and /sandbox, for any number of worlds. */
export function createBackend(proofSeed: number): (request: Incoming) => Promise<Outgoing> {
  const worlds = new Worlds()

  return async (request) => {
    const { method, path, query, headers, body, origin } = request
    const name = worldName(headers.cookie)
    const world = worlds.find(name)
    // Comes before the session lookup, the journal and the endpoint, so that they all see the
    // world as it stands now.
    settle(world)
    const input = method === 'GET' || method === 'DELETE' ? query : (body ?? {})
    const visit = { world, headers, origin, input, answerHeaders: {}, proofSeed }

    const isRemoteConfiguration = path === REMOTE_CONFIGURATION
    if (!path.startsWith('/api/') && !(isRemoteConfiguration && method === 'GET')) {
      const reset = () => worlds.reset(name)
      // Returns before the journal and the maintenance check, so control keeps working during
      // maintenance and uses up no queued answer.
      return { reply: await route([...families, control(reset)], method, path, visit, '[^/]+'), delay: 0 }
    }

    const session = findSession(world, headers)
    // Without a session the id compared is undefined, so the request counts as nobody's.
    const user = world.users.find(({ id }) => id === session?.user)
    const entry = enterRequest(world, request, user)
    const queued = takeAnswer(world, entry, user)
    const { maintenance } = world
    // A queued answer takes precedence over maintenance, and the remote configuration can still be
    // read while it lasts.
    if (maintenance && !queued && !isRemoteConfiguration) {
      const { status, message } = maintenance
      return {
        entry,
        delay: 0,
        reply: new Reply({ maintenance: true, status: 'maintenance', message }, { status }),
      }
    }
    const reply = await carryOut(world, queued, () => route(families, method, path, visit))
    return { entry, reply, delay: queued?.delay ?? 0 }
  }
}
