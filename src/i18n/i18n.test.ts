/*
 * Checks the translator from the choice of the first language to the look-up of texts, plurals and
 * lists. The imports above the tests are types only, so nothing is loaded before `start` has set
 * up the phone; each test then works on a fresh translator with its own current language.
 */
import type * as KeyValueStore from '@/device/keyValueStore'
import type * as Phone from '@/device/preview/phone'

import type * as Translator from './i18n'

/** The app's start on a phone with these settings: the translator reads the device once. */
function start(locale: string, stored?: string) {
  // The translator reads the device while its module loads. Without the reset a second start would
  // get the first one's module, with the old device and language. The phone and the store are
  // required after it, so that they are the very modules the translator gets.
  jest.resetModules()
  const { phone } = jest.requireActual<typeof Phone>('@/device/preview/phone')
  const { keyValueStore } = jest.requireActual<typeof KeyValueStore>('@/device/keyValueStore')
  phone.set({ locale })
  if (stored !== undefined) void keyValueStore.set('language', stored)
  return jest.requireActual<typeof Translator>('./i18n')
}

// The stored choice is JSON, hence the quotes inside the text. One that can't be parsed or names
// no language is passed over. "pt-PT" ends in English, as neither "pt-PT" nor "pt" is a language
// code here, while "de-AT" is cut down to "de".
test.each([
  ['en-US', '"ru"', 'ru'],
  ['fr-CA', '"xx"', 'fr'],
  ['fr-CA', 'not JSON', 'fr'],
  ['pt-BR', undefined, 'pt-BR'],
  ['pt-PT', undefined, 'en'],
  ['de-AT', undefined, 'de'],
  ['zh-Hans-CN', undefined, 'en'],
])('a phone set to %s with the stored choice %s starts in %s', async (device, stored, expected) => {
  const { i18n, i18nInitLocale } = start(device, stored)
  // The stored choice is read asynchronously, so until that is done the default language stands.
  expect(i18n.locale).toBe('en')
  await i18nInitLocale()
  expect(i18n.locale).toBe(expected)
})

test('the layout follows the device, not the chosen language', () => {
  expect(start('ar-EG').isRTL).toBe(true)
  expect(start('de-DE').isRTL).toBe(false)
})

test('messages come from the current language, else from the one asked for', () => {
  const { i18n, setLanguage } = start('en')
  setLanguage('ru')
  // 22 ends in 2 and isn't among 12 to 14, so Russian takes its "few" form.
  expect(i18n.t('duration.days', { count: 22 })).toMatch(/^22 дня$/)
  expect(i18n.t('duration.days', { count: 22, locale: 'en' })).toBe('22 days')
  expect(i18n.t('earn.choose-asset.apy-label', { apy: '8.2', locale: 'en' })).toBe('Up to 8.2%')
  // A `locale` in the options holds for that one call and leaves the current language alone.
  expect(i18n.locale).toBe('ru')
})

test('a key without a message gives the empty text, or its default', () => {
  const { i18n } = start('en')
  expect(i18n.t('api-errors.no_such_code')).toBe('')
  expect(i18n.find('Pay')).toBe('')
  // A group is no message, nor is a list where a text is wanted.
  expect(i18n.find('card')).toBe('')
  // The look-up does give the list here; `find` turns whatever isn't a text into the empty text.
  expect(i18n.find('card.zero-state-screen.description')).toBe('')
  // The sentence is no key, so the default is used, and its placeholder is filled like that of a
  // message.
  expect(i18n.find('You get %{reward}.', { defaultValue: 'You get %{reward}.', reward: '$20' })).toBe(
    'You get $20.',
  )
})

test('a list is given whole, its texts filled', () => {
  const { i18n } = start('en')
  const values = { currency: 'EUR', paymentType: 'SEPA', accountType: ' (IBAN)' }
  const [first] = i18n.t('deposit-screen.fiat-verification.info-details.text', values)
  expect(first).toContain('your personal EUR account details (IBAN) for SEPA transfers')
  const pages = i18n.t('card.google-wallet.carousel.items')
  expect(pages).toHaveLength(4)
  // An index in a key counts from 0, so "items.1" is the second page.
  expect(i18n.t('card.google-wallet.carousel.items.1.title')).toBe(pages[1]?.title)
})
