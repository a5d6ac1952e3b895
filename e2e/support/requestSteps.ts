import type { Entry } from '../../sandbox/machinery/journal.ts'

export type Sandbox = <Answer = unknown>(method: string, path: string, body?: unknown) => Promise<Answer>

/** The answer with which the server says no. */
export const refusal = (code: string, message = 'Not now.') => ({
  status: 400,
  body: { error: { code, message } },
})

/** Reads what the app has sent, and has the next request refused. */
export function requestSteps(sandbox: Sandbox) {
  /** The requests whose path contains this, the oldest first. */
  async function requests(part: string) {
    type Journal = { requests: (Entry & { body: Record<string, unknown> })[] }
    return (await sandbox<Journal>('GET', `requests?path=${part}`)).requests
  }

  return {
    requests,

    /** The bodies of the requests to one endpoint, the oldest first. */
    sent: async (endpoint: string) =>
      (await requests(endpoint)).filter(({ path }) => path.endsWith(endpoint)).map(({ body }) => body),

    refuse: (path: string, more: object = {}) =>
      sandbox('POST', 'answers', { path, ...refusal('NO'), ...more }),
  }
}
