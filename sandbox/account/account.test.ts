/** @jest-environment node */
import { codeOf } from './authenticator.ts'
import { loginProof } from './loginProof.ts'
import { type RunningServer, startServer } from '../machinery/startServer.ts'
import { testClient } from '../machinery/testClient.ts'

let server: RunningServer
beforeAll(async () => {
  server = await startServer()
})
afterAll(() => server.close())

let worlds = 0
const newClient = () => testClient(server.url, `account-${++worlds}`)

const PASSWORD = 'Secret-pass-1'
const code = ({ body }: { body: { error?: { code: string } } }) => body.error?.code

test('the proof and the authenticator follow their published forms', () => {
  expect(loginProof('a', 'bc', 0).k).toBe(295)
  expect(loginProof('anna@example.com', PASSWORD, 0)).toEqual({ k: 37527, header: '3762742636' })
  expect(loginProof('anna@example.com', PASSWORD, 1).header).toBe('2047223673')
  expect(codeOf('JBSWY3DPEHPK3PXP', Math.floor(1788618600 / 30))).toBe('661121')
})

test('a login is refused for the first reason that applies', async () => {
  const client = newClient()
  await client.control('PATCH', 'users/emil@example.com', { disabled: true })
  await client.control('PATCH', 'users/gina@example.com', { attempts: { login: 3 } })
  const refusals = [
    await client.login('anna@example.com', PASSWORD, { k: 1 }),
    await client.login('anna@example.com', PASSWORD, {}, { 'x-mreq-id': '1' }),
    await client.login('anna@example.com', PASSWORD, { remember_me: 'yes' }),
    await client.login('gina@example.com', PASSWORD),
    await client.login('nobody@example.com', PASSWORD),
    await client.login('anna@example.com', PASSWORD + ' '),
    await client.login('emil@example.com', PASSWORD),
    await client.login('cara@example.com', PASSWORD),
    await client.login('ben@example.com', PASSWORD),
  ]
  expect(refusals.map((answer) => [answer.status, code(answer)])).toEqual([
    [400, 'bad_request'],
    [400, 'bad_request'],
    [400, 'field_validation_error'],
    [429, 'captcha_required'],
    [400, 'invalid_credentials_email'],
    [400, 'invalid_credentials_password'],
    [400, 'user_disabled'],
    [400, 'user_not_activated'],
    [400, 'tfa_required'],
  ])
  // Only the refusals that have a next step open a session.
  expect(refusals.map(({ headers }) => 'x-vl-sid' in headers)).toEqual([...Array(7).fill(false), true, true])
  expect(code(await client.login('gina@example.com', PASSWORD, { captcha_token: 'solved' }))).toBeUndefined()
})

test('three wrong passwords ask for a captcha until fifteen minutes have passed', async () => {
  const client = newClient()
  for (let i = 0; i < 3; i++) await client.login('anna@example.com', 'wrong')
  expect(code(await client.login('anna@example.com', PASSWORD))).toBe('captcha_required')
  await client.control('POST', 'clock', { advance: 15 * 60 })
  expect((await client.login('anna@example.com', PASSWORD)).status).toBe(200)
})

test('the id of a refused login carries on through the authenticator step', async () => {
  const client = newClient()
  const id = String((await client.login('ben@example.com', PASSWORD)).headers['x-vl-sid'])
  expect(id).toMatch(/^[0-9a-z]{32}$/)
  const headers = { 'x-vl-sid': id }
  const initialize = () => client.send('GET', '/api/account/next/initialize', undefined, headers)
  const enter = (token: string) => client.send('POST', '/api/account/login/tfa', { token }, headers)

  expect((await initialize()).status).toBe(401)
  const token = await client.totp('ben')
  const entered = await enter(token)
  expect([entered.status, entered.headers['x-vl-sid']]).toEqual([200, undefined])
  expect((await initialize()).body.email).toBe('ben@example.com')

  await client.login('ben@example.com', PASSWORD, {}, headers)
  expect(code(await enter(token))).toBe('tfa_token_already_used')
  await client.control('POST', 'clock', { advance: 15 * 60 + 1 })
  expect(code(await enter(await client.totp('ben')))).toBe('tfa_process_expired')
})

test('a new user registers, activates the account and is signed in', async () => {
  const client = newClient()
  const register = (email: string, password: string, headers = {}) => {
    const body = {
      email,
      password,
      subscribe: false,
      language: 'de',
      captcha_token: null,
      referral_code: null,
    }
    return client.send('POST', '/api/account/register', body, headers)
  }
  const refused: [string, string, string][] = [
    ['Anna@example.com', PASSWORD, 'email_already_exists'],
    ['otto', PASSWORD, 'invalid_email_format'],
    ['otto@example.com', 'short', 'field_validation_error'],
    ['otto@example.com', 'PassWord1', 'wordlist_password'],
    ['otto@example.com', 'OTTO@example.com', 'password_and_email_equals'],
    ['otto@example.com', 'velmo.test', 'password_and_domain_equals'],
  ]
  for (const [email, password, expected] of refused)
    expect(code(await register(email, password))).toBe(expected)

  const headers = { 'x-vl-sid': 'known0to0nobody' }
  expect((await register('otto@example.com', PASSWORD, headers)).headers['x-vl-sid']).toBeUndefined()
  const activate = (token: string) => client.send('POST', '/api/account/activate', { token }, headers)
  const first = await client.mailed('activation', 'otto@example.com')
  await client.send('POST', '/api/account/activate/resend-token', undefined, headers)
  const second = await client.mailed('activation', 'otto@example.com')
  if (first !== second) expect(code(await activate(first))).toBe('user_activation_invalid_token')
  expect((await activate(second)).status).toBe(200)
  const { body } = await client.send('GET', '/api/account/next/initialize', undefined, headers)
  expect(body).toMatchObject({
    email: 'otto@example.com',
    lang: 'de',
    verification: 'unverified',
    tfa: 'disabled',
  })
})

test('a password reset ends all sessions and voids all links', async () => {
  const client = newClient()
  const anna = await client.as('anna')
  const post = (path: string, body: object, headers = {}) =>
    client.send('POST', `/api/account/${path}`, body, headers)
  const links = []
  for (const email of ['anna@example.com', 'anna@example.com', 'nobody@example.com'])
    expect((await post('reset-password/request', { email, captcha_token: null })).body).toEqual({})
  for (const mail of (await client.control('GET', 'mail?kind=password-reset')).mail) links.push(mail.token)
  expect(links).toHaveLength(2)

  const opened = await post('reset-password/verify', { token: links[1] })
  const headers = { 'x-vl-sid': String(opened.headers['x-vl-sid']) }
  expect((await post('reset-password/set-new', { password: 'Blue-river-42' }, headers)).status).toBe(200)
  expect((await anna.get('account/next/initialize')).error.code).toBe('not_authenticated')
  expect(code(await post('reset-password/verify', { token: links[0] }))).toBe('password_reset_invalid_token')
  expect(code(await post('reset-password/set-new', { password: PASSWORD }, headers))).toBe(
    'password_rest_process_expired',
  )
  expect((await client.login('anna@example.com', 'Blue-river-42')).status).toBe(200)
})

test('Google signs in linked and new users, never into an account with a password of its own', async () => {
  const client = newClient()
  const login = (id_token: string) =>
    client.send('POST', '/api/account/login/google', { id_token, remember_me: true, referral_code: null })
  const webToken = `x.${Buffer.from('{"email":"fred@example.com"}').toString('base64url')}.x`
  expect((await login('google-fred')).status).toBe(200)
  expect((await login(webToken)).status).toBe(200)
  expect((await login('google-new@other.org')).status).toBe(200)
  expect(code(await login('google-anna'))).toBe('social_account_email_already_exists')
  expect(code(await login('google-ben'))).toBe('tfa_required')
  expect(code(await login('nonsense'))).toBe('bad_request')
})

test('a new address takes both codes and puts withdrawals on hold', async () => {
  const client = newClient()
  const anna = await client.as('anna')
  for (const [email, expected] of [
    ['anna', 'invalid_email_format'],
    ['a@mailinator.com', 'unsupported_email_provider'],
    ['BEN@example.com', 'email_already_exists'],
  ])
    expect((await anna.post('account/change-email', { email })).error.code).toBe(expected)
  await anna.post('account/change-email', { email: 'anna.berg@example.com' })
  const codes = {
    previous_email_code: await client.mailed('change-email-current', 'anna@example.com'),
    new_email_code: await client.mailed('change-email-new', 'anna.berg@example.com'),
  }
  expect(await anna.post('account/change-email/confirm', codes)).toEqual({})
  const user = await client.control('GET', 'users/100101')
  expect([user.email, user.withdrawals.hold_until.slice(0, 10)]).toEqual([
    'anna.berg@example.com',
    '2026-09-08',
  ])
})

test('an account is deleted only when it is empty', async () => {
  const client = newClient()
  const outcomes = []
  for (const name of ['anna', 'gina', 'emil']) {
    if (name === 'gina') await client.control('PATCH', 'users/gina@example.com', { balances: null })
    outcomes.push((await (await client.as(name)).post('account/delete')).error?.code)
  }
  expect(outcomes).toEqual(['delete_account_non_zero_balance', 'delete_account_non_zero_balance', undefined])
  expect(code(await client.login('emil@example.com', PASSWORD))).toBe('invalid_credentials_email')
})

test('a session that ends takes its push token along, the others stay', async () => {
  const client = newClient()
  const [phone, tablet] = [await client.as('iris'), await client.as('iris')]
  const record = { token: 'push-1', type: 'android', device: 'Pixel' }
  expect(await phone.post('account/push-token', record)).toEqual({})
  expect((await phone.post('account/push-token', record)).error.code).toBe('push_token_already_exists')

  const { sessions } = await tablet.get('account/active-sessions')
  expect(sessions).toHaveLength(3)
  expect(sessions[0].is_current).toBe(true)
  const terminate = (id: string) => tablet.post('account/active-sessions/terminate', { id })
  expect((await terminate(sessions[0].id)).error.code).toBe('current_session')
  expect((await terminate('s999')).error.code).toBe('object_doesnt_exists')
  await tablet.post('account/active-sessions/terminate-all')
  expect((await client.control('GET', 'users/100109')).push_tokens).toEqual([])
  expect((await phone.get('account/next/initialize')).error.code).toBe('not_authenticated')
  expect((await tablet.get('account/next/initialize')).id).toBe('100109')
})
