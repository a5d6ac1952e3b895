import type { App } from './journey.ts'

/** Reads what the app has sent, and has the next request refused. */
export function requestSteps(sandbox: App['sandbox']) {
  return {
    /** The bodies of the requests to one endpoint, the oldest first. */
    async sent(endpoint: string) {
      const { requests } = await sandbox<{ requests: { path: string; body: Record<string, unknown> }[] }>(
        'GET',
        `requests?path=${endpoint}`,
      )
      return requests.filter(({ path }) => path.endsWith(endpoint)).map(({ body }) => body)
    },

    refuse: (path: string, more: object = {}) =>
      sandbox('POST', 'answers', {
        path,
        status: 400,
        body: { error: { code: 'NO', message: 'Not now.' } },
        ...more,
      }),
  }
}
