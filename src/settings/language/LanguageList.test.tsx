/*
 * Tests the language list with the app's own store and i18n, on a simulated phone and with
 * requests answered by an empty body. Each request is recorded, which shows what the account is
 * told. The steps of the first test build on one another: the language in use and the number of
 * requests carry over from tap to tap.
 */
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native'
import { SafeAreaProvider } from 'react-native-safe-area-context'
import { Provider } from 'react-redux'

import { getLanguageAsyncStorage } from '@/core/storage/asyncStorage'
import { answerRequests, type TestRequest } from '@/device/preview/answerRequests'
import { phone } from '@/device/preview/phone'
import { i18n } from '@/i18n/i18n'
import { store } from '@/store'

import { LanguageList } from './LanguageList'

const metrics = {
  frame: { x: 0, y: 0, width: 412, height: 915 },
  insets: { top: 24, right: 0, bottom: 24, left: 0 },
}

let requests: TestRequest[]

// Each test starts with a reset phone and an empty record; the store and i18n are shared imports
// and are not built anew here.
beforeEach(() => {
  phone.reset()
  requests = []
  answerRequests((request) => {
    requests.push(request)
    return { body: {} }
  })
})

async function show(onLanguageChange?: (code: string) => void) {
  await render(
    <SafeAreaProvider initialMetrics={metrics}>
      <Provider store={store}>
        <LanguageList onLanguageChange={onLanguageChange} />
      </Provider>
    </SafeAreaProvider>,
  )
}

test('a tap changes the language everywhere, and for the account', async () => {
  const changed = jest.fn()
  await show(changed)
  // Before the first tap 'en' is already stored and has been sent once, so the record starts with
  // one request.
  await waitFor(async () => expect(await getLanguageAsyncStorage()).toBe('en'))
  expect(requests.map(({ body }) => body)).toEqual([{ language: 'en' }])

  await fireEvent.press(screen.getByRole('radio', { name: 'Deutsch' }))
  // The callback comes after changeLocale has finished, so once it was called the following lines
  // can check the results without waiting.
  await waitFor(() => expect(changed).toHaveBeenCalledWith('de'))
  expect(screen.getByRole('radio', { name: 'Deutsch', checked: true })).toBeOnTheScreen()
  expect(i18n.locale).toBe('de')
  expect(store.getState().applicationStore.language).toBe('de')
  expect(await getLanguageAsyncStorage()).toBe('de')
  expect(requests.at(-1)?.body).toEqual({ language: 'de' })

  // A tap on the language in use calls the callback a second time but sends nothing: the record
  // stays at two requests, 'en' and 'de'.
  await fireEvent.press(screen.getByRole('radio', { name: 'Deutsch' }))
  await waitFor(() => expect(changed).toHaveBeenCalledTimes(2))
  expect(requests).toHaveLength(2)

  // The service answers in the new language from the next request on.
  await fireEvent.press(screen.getByRole('radio', { name: 'Français' }))
  await waitFor(() => expect(i18n.locale).toBe('fr'))
  expect(requests.at(-1)?.headers['x-vl-lang']).toBe('de')
})

test('without a connection the language changes all the same', async () => {
  // With the phone offline, both the locale and the stored code must still change.
  phone.set({ online: false })
  await show()
  await fireEvent.press(screen.getByRole('radio', { name: '日本語' }))
  await waitFor(() => expect(i18n.locale).toBe('ja'))
  expect(await getLanguageAsyncStorage()).toBe('ja')
})
