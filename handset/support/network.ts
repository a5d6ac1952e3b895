/*
 * Carries out the app's requests as real fetches to the sandbox server and reports them back as
 * events. `sendRequest` hands the address to `send`, which swaps the configured API origin for the
 * server's, and the events carry the request's id so that the app can match them. `device` records
 * the refused hosts, the requests and how many are still open.
 */
import type { Surroundings } from './link.ts'

export const bundler = 'http://localhost:8081'

/** The build's back end is the sandbox, whatever its address; no other host can be reached. */
export function network({ build, device, engine: { emit }, server }: Surroundings) {
  async function send(address: string, method: string, headers: [string, string][], body?: string) {
    const { origin, host, pathname, search } = new URL(address)
    if (origin !== build.config.extra?.api?.url) {
      // A debug bundle also talks to the bundler.
      if (!address.startsWith(bundler)) device.outside.push(host)
      throw new Error(`Unable to resolve host "${host}"`)
    }
    device.requests.push(`${method} ${pathname}`)
    // The cookie ties the request to this phone's own world on the shared server.
    const all: [string, string][] = [...headers, ['Cookie', `world=${server.world}`]]
    return fetch(server.url + pathname + search, { method, headers: all, body })
  }

  return {
    async sendRequest(
      method: string,
      address: string,
      id: number,
      headers: [string, string][],
      body: { string?: string },
      responseType: string,
    ) {
      device.unanswered++
      try {
        const response = await send(address, method, headers, body.string)
        const content = Buffer.from(await response.arrayBuffer())
        emit('didReceiveNetworkResponse', [
          id,
          response.status,
          Object.fromEntries(response.headers),
          address,
        ])
        emit('didReceiveNetworkData', [id, content.toString(responseType === 'base64' ? 'base64' : 'utf8')])
        emit('didCompleteNetworkResponse', [id, null])
      } catch (error) {
        emit('didCompleteNetworkResponse', [id, String(error)])
      }
      // Failed requests get here too, as the catch turns them into events; `idle` in startApp.ts
      // waits for zero.
      device.unanswered--
    },
  }
}
