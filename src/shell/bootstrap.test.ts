import { presentSession } from '@/core/api/sessionLost'
import { setLanguageAsyncStorage, setThemeAsyncStorage } from '@/core/storage/asyncStorage'
import { ENames, setSecureStorage } from '@/core/storage/secureStorage'
import { colorScheme } from '@/device/colorScheme'
import { answerRequests } from '@/device/preview/answerRequests'
import { phone } from '@/device/preview/phone'
import { i18n, setLanguage } from '@/i18n/i18n'
import { loginTFA } from '@/session/authActions'
import { store } from '@/store'

import { bootstrap } from './bootstrap'

test.each(['hang' as const, { message: 'Out of order' }])(
  'the app starts in its language, whatever the outside services do: %p',
  async (fault) => {
    jest.spyOn(console, 'warn').mockImplementation()
    phone.reset()
    phone.set({
      faults: { remoteConfig: fault, amplitude: fault, intercom: fault },
      build: { app: { amplitudeApiKey: 'key', intercomAppId: 'chat' } },
    })
    setLanguage('en')
    await setLanguageAsyncStorage('de')

    jest.useFakeTimers()
    const ready = jest.fn()
    const nothing = async () => {}
    void bootstrap(store.dispatch, {
      restorePreferences: nothing,
      requestEarly: nothing,
      restoreBalances: nothing,
    }).then(ready)
    await jest.advanceTimersByTimeAsync(20_000)
    jest.useRealTimers()
    expect(ready).toHaveBeenCalled()
    expect(i18n.locale).toBe('de')
  },
)

test.each([ENames.sid, ENames.sidTemp])(
  'a sign-in cut short under %s is over at the next start',
  async (entry) => {
    phone.reset()
    await setSecureStorage(entry, 'session-1')
    const sent = new Promise<void>((resolve) => {
      answerRequests(() => {
        resolve()
        return new Promise(() => {})
      })
    })
    void store.dispatch(loginTFA({ token: '123456' }))
    await sent
    const nothing = async () => {}
    let session: Promise<string | null> | undefined
    await bootstrap(store.dispatch, {
      restorePreferences: nothing,
      requestEarly: async () => void (session = presentSession()),
      restoreBalances: nothing,
    })
    expect(await session).toBeNull()
  },
)

test("the phone's own dialogs follow the chosen theme from the start", async () => {
  phone.reset()
  await setThemeAsyncStorage('dark')
  const nothing = async () => {}
  await bootstrap(store.dispatch, {
    restorePreferences: nothing,
    requestEarly: nothing,
    restoreBalances: nothing,
  })
  expect(colorScheme.get()).toBe('dark')
})
