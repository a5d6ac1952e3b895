import type { MessageKey } from '../../src/i18n/messageKey.ts'

/** A user of the sandbox by first name, or nobody. */
export type Visitor = 'nobody' | 'anna' | 'ben' | 'dora' | 'emil' | 'gina' | 'hugo' | 'iris'

/** What a screen is known by: a test id, or a text of its own. */
export type Mark = string | { text: MessageKey }

/** By test id. */
type Step = { tap: string } | { type: string; text: string }

export interface Screen {
  /** Its file under src/routes, without groups, "index" and ending. */
  route: string
  /** Who has something to see on it. */
  user: Visitor
  shows: Mark
  /** Tells two entries of one route and user apart. */
  state?: string
  /** Those in brackets of the route, and the query. */
  params?: Record<string, string>
  /** Further parameters that it reads. */
  alsoReads?: string[]
  /** For a screen that only the ones before it lead to. */
  via?: { path: string; steps: Step[] }
  /** The screens before it behave differently until the app is started again. */
  leavesTraces?: true
  /** Where it is no page with a back button: a tab, a route that only leads on, or a page without one. */
  kind?: 'tab' | 'passage' | 'bare'
  /** Sums that it rightly shows without an answer of the server. */
  knows?: RegExp
}

export function pathOf({ route }: Screen, params: Record<string, string> = {}): string {
  const query = new URLSearchParams(params)
  const path = route.replace(/\[(\w+)]/g, (_, name: string) => {
    query.delete(name)
    return encodeURIComponent(params[name] ?? '')
  })
  return query.size ? `/${path}?${String(query).replaceAll('+', '%20')}` : `/${path}`
}

/** Where the way to it begins. */
export const entranceOf = (screen: Screen) => screen.via?.path ?? pathOf(screen, screen.params)

export const nameOf = ({ route, user, state }: Screen) =>
  [route.replace(/\W+/g, ' ').trim(), user, state].filter(Boolean).join(' ').replaceAll(' ', '-')

export const emailOf = (user: Visitor) => (user === 'nobody' ? undefined : `${user}@example.com`)

/** Sets a world up for a visit of this user's screens. */
export async function prepareWorld(
  sandbox: (method: string, path: string, body: unknown) => Promise<unknown>,
  user: Visitor,
) {
  // Who holds money without an authenticator is soon offered one, whatever is on screen by then.
  if (['anna', 'gina', 'hugo', 'iris'].includes(user))
    await sandbox('PATCH', `users/${emailOf(user)}`, { tfa: 'totp' })
  // Nobody has followed a link from a mail before they set a new password.
  if (user === 'nobody')
    for (const path of ['reset-password/verify', 'reset-password/set-new'])
      await sandbox('POST', 'answers', { path, times: 0, body: {} })
}
