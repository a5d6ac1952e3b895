import { randomBytes } from 'node:crypto'

import type { Visit } from '../machinery/endpoints.ts'
import type { Session, Stage, User, World } from '../world/state.ts'
import { nextNumber } from '../world/state.ts'

const SID = 'x-vl-sid'

/** Which app or browser speaks, on which system. */
function readAgent(agent = ''): { os: string; browser: string } {
  const app = /^(Velmo)\/(\S+) ([^/\s]+)\/(\S+)/.exec(agent)
  if (app) return { os: `${app[3]} ${app[4]}`, browser: `${app[1]} ${app[2]}` }
  return {
    os: /Windows|Android|iPhone|Macintosh|Linux/.exec(agent)?.[0] ?? 'Unknown',
    browser: /Firefox|Edg|Chrome|Safari/.exec(agent)?.[0].replace('Edg', 'Edge') ?? 'Unknown',
  }
}

export function openSession(world: World, user: User, stage: Stage, more: Partial<Session> = {}): Session {
  const session: Session = {
    id: randomBytes(16).toString('hex'),
    name: `s${nextNumber(world, 'session')}`,
    user: user.id,
    stage,
    since: world.now,
    lastSeen: world.now,
    ...readAgent(),
    ip: user.ip,
    country: user.country,
    pushTokens: [],
    ...more,
  }
  endSessions(world, ({ id }) => id === session.id)
  world.sessions.push(session)
  return session
}

/**
 * Puts the visitor's session into a stage. Whoever brings an id keeps it; a new one goes out in the answer's
 * header, also when the answer is a refusal: the next step finds its user through this id alone.
 */
export function enterStage(visit: Visit, user: User, stage: Stage): void {
  const id = visit.headers[SID]
  const session = openSession(visit.world, user, stage, {
    ...readAgent(visit.headers['user-agent']),
    ...(id && { id }),
  })
  if (!id) visit.answerHeaders[SID] = session.id
}

export const findSession = (world: World, headers: Record<string, string>): Session | undefined =>
  world.sessions.find(({ id }) => id === headers[SID])

/** A session that has ended gets no more push messages. */
export function endSessions(world: World, which: (session: Session) => boolean): void {
  const ended = world.sessions.filter(which)
  world.sessions = world.sessions.filter((session) => !ended.includes(session))
  for (const session of ended) {
    const user = world.users.find(({ id }) => id === session.user)
    if (user) user.push_tokens = user.push_tokens.filter(({ token }) => !session.pushTokens.includes(token))
  }
}
