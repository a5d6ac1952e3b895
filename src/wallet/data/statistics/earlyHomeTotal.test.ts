import { ENames, getSecureStorage, setSecureStorage } from '@/core/storage/secureStorage'
import { answerRequests } from '@/device/preview/answerRequests'
import { store } from '@/store'

import { requestHomeTotalEarly } from './earlyHomeTotal'
import { fetchHomeTotalBalance } from './statisticsActions'

test('a refused total ends the session, but not ahead of the account', async () => {
  await setSecureStorage(ENames.sid, 'session-1')
  answerRequests(() => ({ status: 401, body: { error: { code: 'not_authenticated', message: 'Sign in.' } } }))

  await requestHomeTotalEarly(store.dispatch, Promise.resolve(true))
  expect(await getSecureStorage(ENames.sid)).toBe('session-1')

  await store.dispatch(fetchHomeTotalBalance())
  expect(await getSecureStorage(ENames.sid)).toBeNull()
})
