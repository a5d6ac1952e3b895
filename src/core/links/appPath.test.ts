import { appPath, carriesToken } from './appPath'
import { routeEmail } from './routeText'

test.each([
  ['wallet/history?tab=transfers', '/wallet/history?tab=transfers'],
  ['/asset/btc#top', '/asset/btc'],
  ['/settings/', '/settings/'],
  ['', '/'],
])('%p opens %p', (link, path) => expect(appPath(link)).toBe(path))

test.each([
  '//evil/wallet',
  ' //evil.test/',
  '/\t/evil',
  '/.//evil',
  '\\\\evil',
  'https://evil.example',
  'tel:112',
  '/asset/../card',
  '/asset/btc%2F..%2Fcard',
])('%p is no path of the app', (link) => expect(appPath(link)).toBeUndefined())

test.each([
  'activate-account?email=x@example.com',
  'address-book/confirmation?tfa_require=true',
  'callback?id_token=x',
  'reset-password/sent-to-email?email=x@example.com',
  'reset-password/success?',
  'wallet/history/transaction-details?transaction={}',
  'withdraw/confirmation?payment_id=p1',
])('%p is for the app alone, however it is written', (page) => {
  const [path = '', query = ''] = page.split('?')
  for (const link of [page, `/${page}`, `${path}/?${query}`, `/${path}/`, `${path}#top`])
    expect(appPath(link)).toBeUndefined()
})

test.each([
  ['reset-password/?token=abc', '/reset-password/?token=abc'],
  ['reset-password?setup=true', undefined],
  ['/reset-password/?token=abc&s%65tup=true', undefined],
])('a new password is chosen by a token alone: %p', (link, path) => expect(appPath(link)).toBe(path))

test.each([
  ['/callback?id_token=x', true],
  ['/reset-password?a=1&TOKEN=x', true],
  ['/callback?id_%74oken=x', true],
  ['/_resolve?to=%2Fcallback%253Fid_token%253Dx', true],
  ['/asset/token?tab=100%', false],
])('%p carries a token: %p', (link, carries) => expect(carriesToken(link)).toBe(carries))

test('a link of any length is read at once', () => {
  expect(carriesToken(`/callback?id_%${'25'.repeat(50_000)}74oken=x`)).toBe(true)
  expect(routeEmail(`a@${'.a'.repeat(100_000)}@`)).toBeUndefined()
})
