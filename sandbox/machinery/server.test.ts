/** @jest-environment node */
import { mkdtemp, rm, writeFile } from 'node:fs/promises'
import { tmpdir } from 'node:os'
import { join } from 'node:path'

import { type RunningServer, startServer } from './startServer.ts'
import { testClient } from './testClient.ts'

let folder: string
let server: RunningServer
beforeAll(async () => {
  folder = await mkdtemp(join(tmpdir(), 'app-'))
  // Each file contains its own name, so a body tells which file was served.
  for (const name of ['index.html', 'phone.html', 'app.js']) await writeFile(join(folder, name), name)
  server = await startServer({ app: folder })
})
// The server goes first, so that no request is reading from the folder while it is removed.
afterAll(async () => {
  await server.close()
  await rm(folder, { recursive: true })
})

// `%2f` survives the parsing of the URL and becomes a slash only on decoding, so the last two
// paths reach the file server with their dots. Joined to the root they become `/etc/hostname.conf`
// and `/etc/passwd` within the folder. The first has an extension and gives 404; the second has
// none and falls back to index.html.
test.each([
  ['/', 200, 'index.html'],
  ['/phone', 200, 'phone.html'],
  ['/asset/BTC?from=home', 200, 'index.html'],
  ['/app.js', 200, 'app.js'],
  ['/missing.js', 404, 'Not found'],
  ['/..%2f..%2f..%2f..%2f..%2fetc%2fhostname.conf', 404, 'Not found'],
  ['/..%2f..%2f..%2f..%2f..%2fetc%2fpasswd', 200, 'index.html'],
])('%s serves the app', async (path, status, body) => {
  expect(await testClient(server.url, 'app').send('GET', path)).toMatchObject({ status, body })
})

test('whatever comes, the answer is a JSON record', async () => {
  const client = testClient(server.url, 'refusals')
  const { id } = await client.as('anna')
  const ask = async (method: string, path: string, body?: unknown, sid = id) => {
    const answer = await client.send(method, `/api/${path}`, body, { 'x-vl-sid': sid })
    return [answer.status, answer.body.error.code, answer.body.error.field]
  }
  const transactions = 'product/application/wallets/v1/wallet/transactions'
  expect(await ask('GET', 'nothing')).toEqual([404, 'endpoint_not_found', undefined])
  // The login takes a POST; a wrong verb is answered like an unknown path.
  expect(await ask('GET', 'account/login')).toEqual([404, 'endpoint_not_found', undefined])
  // Decoded after the URL is parsed, the path keeps its `..` unresolved and fits no route.
  expect(await ask('GET', 'finance/config/..%2fbtc')).toEqual([404, 'endpoint_not_found', undefined])
  expect(await ask('POST', transactions, {}, 'unknown')).toEqual([401, 'not_authenticated', undefined])
  // The client sends a text as it is, so broken JSON reaches the server. No single member is at
  // fault, hence no field.
  expect(await ask('POST', transactions, '{"offset":')).toEqual([400, 'field_validation_error', undefined])
  // `offset` passes with 0; `limit` is refused because a text isn't taken for a number.
  expect(await ask('POST', transactions, { offset: 0, limit: '5' })).toEqual([
    400,
    'field_validation_error',
    'limit',
  ])
})

test('other origins may call, and their preflights leave no trace', async () => {
  const client = testClient(server.url, 'origins')
  const asked = { origin: 'http://localhost:8081', 'access-control-request-headers': 'x-vl-sid, x-vl-lang' }
  const { status, headers } = await client.send('OPTIONS', '/api/account/login', undefined, asked)
  expect(status).toBe(204)
  expect(headers).toMatchObject({
    'access-control-allow-origin': 'http://localhost:8081',
    'access-control-allow-credentials': 'true',
    'access-control-allow-headers': 'x-vl-sid, x-vl-lang',
    'access-control-expose-headers': 'x-vl-sid, content-disposition',
  })
  // Preflights are answered before the backend is called, so none is entered in the journal. The
  // control request that asks isn't listed either.
  expect((await client.control('GET', 'requests')).requests).toEqual([])
})

test('a taken port is an error of its own', async () => {
  // The port is still held by the server that `beforeAll` started, so a second one can't listen on
  // it.
  const port = Number(new URL(server.url).port)
  await expect(startServer({ port })).rejects.toMatchObject({ code: 'EADDRINUSE' })
})
