import { request } from 'node:http'

import { loginProof } from '../account/loginProof.ts'

export interface Answer {
  status: number
  headers: Record<string, string | string[] | undefined>
  // Tests compare whatever comes.
  // eslint-disable-next-line @typescript-eslint/no-explicit-any
  body: any
}

/** Speaks to a running server as an app in one world does. */
export function testClient(url: string, world: string) {
  /** Sends a JSON record as a record, a text as it is. */
  const send = (
    method: string,
    path: string,
    body?: unknown,
    headers: Record<string, string> = {},
  ): Promise<Answer> =>
    new Promise((resolve, reject) => {
      const call = request(
        url + path,
        { method, headers: { cookie: `world=${world}`, ...headers } },
        (response) => {
          const chunks: Buffer[] = []
          response.on('data', (chunk: Buffer) => chunks.push(chunk))
          response.on('error', reject)
          response.on('end', () => {
            const text = Buffer.concat(chunks).toString()
            const isJson = response.headers['content-type'] === 'application/json'
            resolve({
              status: response.statusCode ?? 0,
              headers: response.headers,
              body: isJson ? JSON.parse(text) : text,
            })
          })
        },
      )
      call.on('error', reject)
      call.end(body === undefined || typeof body === 'string' ? body : JSON.stringify(body))
    })

  const control = async (method: string, path: string, body?: unknown) =>
    (await send(method, `/sandbox/${path}`, body)).body

  return {
    send,
    control,
    /** Opens a session of a user; gives what sends its requests and takes the answer's body. */
    async as(user: string) {
      const id = `${user}-${Math.random().toString(36).slice(2)}`
      await control('POST', 'sessions', { user: `${user}@example.com`, id })
      const call = (method: string) => async (path: string, body?: unknown) =>
        (await send(method, `/api/${path}`, body, { 'x-vl-sid': id })).body
      return { id, get: call('GET'), post: call('POST') }
    },
    login(email: string, password: string, more: object = {}, headers: Record<string, string> = {}) {
      const { k, header } = loginProof(email, password, 0)
      const body = { email, password, remember_me: true, k, captcha_token: null, ...more }
      return send('POST', '/api/account/login', body, { 'x-mreq-id': header, ...headers })
    },
    /** The code of the newest mail of a kind. */
    async mailed(kind: string, to = ''): Promise<string> {
      return (await control('GET', `mail?kind=${kind}&to=${to}`)).mail[0].code
    },
    async totp(user: string): Promise<string> {
      return (await control('GET', `users/${user}@example.com/totp`)).code
    },
  }
}
