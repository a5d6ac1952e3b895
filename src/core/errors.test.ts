/*
 * Checks how error objects turn a server's code, message and params into the texts that are shown
 * and reported. A fresh reporter is set before each test around one shared mock, whose calls tell
 * whether an unknown code was reported. The language is state outside the errors, so it goes back
 * to English after each test.
 */
import { changeSettings } from '@/device/preview/settings'
import { setLanguage } from '@/i18n/i18n'

import { APIError, getError, NetworkError, UnknownError, withFiatErrorParams } from './errors'
import { setReporter } from './reporter'

const captureMessage = jest.fn()

beforeEach(() => {
  captureMessage.mockClear()
  setReporter({ captureMessage, captureException: jest.fn(), addBreadcrumb: jest.fn() })
})

afterEach(() => setLanguage('en'))

test('a known code has its text in the language of the moment, and in English for reports', () => {
  setLanguage('de')
  const error = new APIError({
    code: 'insufficient_funds_error',
    params: { got: '0.25', c: 'BTC', more: 1200.75 },
  })
  // Both values are amounts: 1200.75 is grouped to 1,200.75, while 0.25 has no thousands to group.
  expect(error.get('message')).toMatch(/0\.25 .*1,200\.75/)
  expect(error.get('message')).not.toBe(error.message)
  expect(error.message).toBe(new APIError({ ...error._, message: '' }).get('sentryMessage'))
  // Grouping works on a copy of the values, so the params keep 1200.75 as plain text.
  expect(error.get('params')).toEqual({ got: '0.25', c: 'BTC', more: '1200.75' })
  expect(error.is('insufficient_funds_error')).toBe(true)
})

test('a text whose values the server left out shows no placeholder', () => {
  const error = new APIError({ code: 'insufficient_funds_error' })
  // Placeholders left unfilled make `messagesOfCode` fall back to the general text, but the code
  // stays.
  expect(error.get('message')).toBe(new UnknownError().get('message'))
  expect(error.is('insufficient_funds_error')).toBe(true)
  changeSettings({ build: { app: { supportEmail: 'help@velmo.test' } } })
  // The address comes from the settings, read when the error is built, not from the server's
  // params.
  expect(new APIError({ code: 'swift_country_blocked' }).get('message')).toContain('team at help@velmo.test')
})

test('an unknown code takes the message of the server, tidied', () => {
  const error = new APIError({ code: 'NEW_CODE', message: ' Try  again \n\n later. ', status_code: 400 })
  expect([error.get('code'), error.get('message'), error.get('status_code')]).toEqual([
    'NEW_CODE',
    'Try again later.',
    '400',
  ])
  expect(captureMessage).not.toHaveBeenCalled()
})

test('an unknown code without a message is an unknown error that keeps its data and is reported', () => {
  const error = new APIError({ code: 'NEW_CODE', params: { code: 'X' } })
  expect([error.get('code'), error.get('message'), error.get('params')]).toEqual([
    'unknown_error',
    new UnknownError().get('message'),
    { code: 'X' },
  ])
  // Only the report still names the code, since the error itself now carries 'unknown_error'.
  expect(captureMessage.mock.calls).toEqual([
    ['Unknown API error code: NEW_CODE. Need to add a message.', 'warning'],
  ])
})

test('what a server sends cannot choose the language nor stand in for a text', () => {
  // `bothMessages` sets `locale` after spreading the params, so 'ja' is overwritten.
  const error = new APIError({ code: 'not_authenticated', params: { locale: 'ja', defaultValue: 'x' } })
  expect(error.get('message')).toBe(new APIError({ code: 'not_authenticated' }).get('message'))
  // The lookup that decides whether a code is known passes no params, so 'x' cannot make a text
  // for it.
  expect(new APIError({ code: 'NEW_CODE', params: { defaultValue: 'x' } }).is('unknown_error')).toBe(true)
})

test('some codes are never shown, and some errors have no code', () => {
  expect(new APIError({ code: 'prepare_withdrawal', message: 'Confirm.' }).get('message')).toBeNull()
  const plain = new APIError('  Only a  text ')
  expect([plain.get('code'), plain.get('message')]).toEqual([null, 'Only a text'])
})

test('any failure becomes an error object', () => {
  const known = new NetworkError()
  expect(getError(known)).toBe(known)
  expect(getError('broken')).toMatchObject({ _: { code: 'unknown_error', details: '' }, cause: 'broken' })
})

test('the text of a bank error names the account as its gateway does', () => {
  const error = new APIError({ code: 'swift_country_blocked' })
  // The constructor words the account as for SEPA; `withFiatErrorParams` then rewrites the
  // messages in place.
  expect(error.get('message')).toContain('IBAN')
  expect(withFiatErrorParams(error, 'fps')).toBe(error)
  expect(error.get('message')).toContain('Account number')
})
