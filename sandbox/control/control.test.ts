/** @jest-environment node */
import { type RunningServer, startServer } from '../machinery/startServer.ts'
import { testClient } from '../machinery/testClient.ts'

/**
 * One server runs for the whole file. The tests stay apart by the world that they name in
 * testClient, so a new test needs a name not used yet.
 */
let server: RunningServer
beforeAll(async () => {
  server = await startServer()
})
afterAll(() => server.close())

test('worlds do not touch one another', async () => {
  const [one, other] = [testClient(server.url, 'one'), testClient(server.url, 'other')]
  const users = [await one.as('anna'), await other.as('anna')]
  await one.control('PATCH', 'users/100101', { balances: { BTC: '9', XRP: null } })
  await one.control('POST', 'clock', { advance: 3600 })
  await one.control('PUT', 'maintenance', { message: 'Soon' })
  expect((await users[0]?.get('account/next/initialize')).maintenance).toBe(true)
  expect(await users[1]?.get('finance/next/balances/btc')).toBe('0.25')
  // The pattern accepts 14:30 to 14:39, which leaves room for the time that passes during the
  // test.
  expect((await other.control('GET', 'clock')).now).toMatch(/^2026-09-05T14:3/)

  expect((await one.control('POST', 'reset')).now).toMatch(/^2026-09-05T14:30/)
  expect((await one.control('GET', 'users/100101')).balances).toMatchObject({ BTC: '0.25', XRP: '10' })
  // The reset has ended the sessions as well, so the client that signed in before it is no longer
  // known.
  expect((await users[0]?.get('account/next/initialize')).error.code).toBe('not_authenticated')
  // 14:00 lies before the 14:30 of the world, and the clock can't be set back.
  expect((await one.control('POST', 'clock', { now: '2026-09-05T14:00:00Z' })).error.field).toBe('now')
})

test('a fresh user is like another one, with ids of its own', async () => {
  const client = testClient(server.url, 'fresh')
  const user = await client.control('POST', 'users', {
    like: 'anna@example.com',
    email: 'paula@example.com',
    balances: { EUR: '100' },
    attempts: null,
  })
  expect(user).toMatchObject({
    id: '100110',
    email: 'paula@example.com',
    balances: { EUR: '100', BTC: '0.25' },
  })
  // Copied payments carry the new user's id, which lets the next line complete this one without
  // touching anna's. It brings 0.01 BTC, from 0.25 to 0.26.
  expect(user.payments.at(-1).public_id).toBe('p100110-8')
  await client.control('PATCH', 'payments/p100110-8', { status: 'completed' })
  expect((await client.control('GET', 'users/100110')).balances.BTC).toBe('0.26')
  expect((await client.control('GET', 'users/100101')).balances.BTC).toBe('0.25')
  expect((await client.login('paula@example.com', 'Secret-pass-1')).status).toBe(200)
})

test('queued answers serve the requests that they fit', async () => {
  const client = testClient(server.url, 'queue')
  const [anna, ben] = [await client.as('anna'), await client.as('ben')]
  const queue = (answer: object) => client.control('POST', 'answers', answer)
  const balance = (user = anna) => user.get('finance/next/balances/btc')
  const setLanguage = (language: string) => anna.post('account/change-settings', { language })
  const language = async () => (await client.control('GET', 'users/100101')).lang

  await client.control('PUT', 'maintenance', {})
  // This answer waits for user 100102. Anna's request has the right path but leaves it in the
  // queue; ben's gets it in spite of the maintenance, and after that one use he meets the
  // maintenance too.
  await queue({
    path: 'balances/btc',
    user: '100102',
    status: 418,
    body: { error: { code: 'teapot', message: '' } },
  })
  expect((await balance()).maintenance).toBe(true)
  expect((await balance(ben)).error.code).toBe('teapot')
  expect((await balance(ben)).maintenance).toBe(true)
  await client.control('DELETE', 'maintenance')

  // Good for two uses, of which the test takes one, so one is left in the list below. The request
  // itself has no effect, and the language stays 'en'.
  await queue({ path: 'change-settings', match: { language: 'de' }, status: 500, body: {}, times: 2 })
  // drop cuts the connection, while act still carries the request out: the client gets an error
  // although the language has changed.
  await queue({ path: 'change-settings', match: { language: 'fr' }, drop: true, act: true })
  await setLanguage('de')
  expect(await language()).toBe('en')
  await expect(setLanguage('fr')).rejects.toThrow()
  expect(await language()).toBe('fr')
  expect((await client.control('GET', 'answers')).answers).toMatchObject([{ times: 1 }])

  // merge lays its fields over the real answer, which is why the id is still there.
  await queue({ path: 'next/initialize', delay: 50, merge: { name: 'Anna B.', document_expiry: null } })
  expect(await anna.get('account/next/initialize')).toMatchObject({ id: '100101', name: 'Anna B.' })

  const { requests } = await client.control('GET', 'requests?path=change-settings&user=anna@example.com')
  // The dropped request is logged too, with 0 for the status that it never got.
  expect(requests.map(({ status, body }: { status: number; body: object }) => [status, body])).toEqual([
    [500, { language: 'de' }],
    [0, { language: 'fr' }],
  ])
  const [slow] = (await client.control('GET', 'requests?path=next/initialize')).requests
  // A timer may run out up to a millisecond early.
  expect(slow.took).toBeGreaterThanOrEqual(49)
  // The number given as after is itself left out. The list is empty although control calls came
  // later, so those calls aren't logged.
  expect((await client.control('GET', `requests?after=${slow.number}`)).requests).toEqual([])
})

test('remote configuration forgets removed keys and knows no maintenance', async () => {
  const client = testClient(server.url, 'configuration')
  await client.control('PUT', 'maintenance', {})
  // null removes its key, and the broken JSON is kept as plain text instead of being refused.
  const change = { featureWhitelisting: null, projectConfig: '{broken' }
  await client.control('PATCH', 'remote-configuration', change)
  const record = await client.control('GET', 'remote-configuration')
  expect(record).toMatchObject({ featureCard: 'true', projectConfig: '{broken' })
  expect(record).not.toHaveProperty('featureWhitelisting')
  expect((await client.control('GET', 'requests')).requests).toHaveLength(1)
})

test('the identity page decides about the user of its token', async () => {
  const client = testClient(server.url, 'identity')
  const dora = await client.as('dora')
  const { url, access_token } = await dora.post('account/verification/sumsub/initialize')
  expect(url).toBe(`${server.url}/sandbox/pages/identity`)
  expect(await client.control('GET', `pages/identity?access_token=${access_token}`)).toContain('Dora Evans')
  // No user is named here: the token alone tells whose check is decided.
  await client.control('POST', 'pages/identity', { access_token, answer: 'approved' })
  expect((await dora.get('account/next/initialize')).verification).toBe('verified')
  expect(
    (await client.control('POST', 'pages/identity', { access_token: 'x', answer: 'approved' })).error.code,
  ).toBe('object_doesnt_exists')
})

test('the way into a world leads to no other site', async () => {
  const client = testClient(server.url, 'enter')
  const { status, headers } = await client.send('GET', '/sandbox/enter?world=mine&to=/phone')
  expect([status, headers.location, headers['set-cookie']]).toEqual([
    302,
    '/phone',
    ['world=mine; Path=/; SameSite=Lax'],
  ])
  // Three spellings that lead off the site: a full address, one without a scheme, and one with a
  // backslash, which browsers read as a slash. Encoding keeps each of them whole as a single
  // parameter.
  for (const to of ['https://other.org', '//other.org', '/\\other.org'])
    expect((await client.send('GET', `/sandbox/enter?world=mine&to=${encodeURIComponent(to)}`)).status).toBe(
      400,
    )
})
