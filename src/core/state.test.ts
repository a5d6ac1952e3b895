/*
 * Runs actions through a store that holds the application slice alone, to check what a failed
 * action rejects with and which preferences survive a sign-out.
 */
import { configureStore } from '@reduxjs/toolkit'

import { keyValueStore } from '@/device/keyValueStore'
import type { AppDispatch } from '@/store'

import { applicationReducer, setCaptchaIsRequired, setHiddenBalances } from './applicationSlice'
import { NetworkError } from './errors'
import { createAppThunk } from './state'

function newStore() {
  const store = configureStore({
    reducer: { applicationStore: applicationReducer },
    // A rejected action carries an error object as its payload, which the toolkit's
    // serializability check would report.
    middleware: (defaults) => defaults({ serializableCheck: false }),
  })
  return { application: () => store.getState().applicationStore, dispatch: store.dispatch as AppDispatch }
}

test('an action rejects with an error object, whatever was thrown', async () => {
  const { dispatch } = newStore()
  const failing = createAppThunk('test/fail', (error: unknown) => {
    throw error
  })
  // An error of the app's own passes through unchanged, hence toBe; the TypeError below is wrapped
  // under a general code and kept as the cause.
  const offline = new NetworkError()
  await expect(dispatch(failing(offline)).unwrap()).rejects.toBe(offline)

  const defect = new TypeError('x is undefined')
  await expect(dispatch(failing(defect)).unwrap()).rejects.toMatchObject({
    _: { code: 'unknown_error' },
    cause: defect,
  })
})

test('hidden balances are remembered on the phone, and outlive a sign-out like all preferences', async () => {
  const { application, dispatch } = newStore()
  dispatch(setHiddenBalances(true))
  dispatch(setCaptchaIsRequired())
  const before = application()
  dispatch({ type: 'auth/clear' })
  dispatch({ type: 'auth/logout/fulfilled' })
  // Compares identity: for both sign-out actions the reducer has to return the very same state
  // object, not an equal copy.
  expect(application()).toBe(before)
  expect(before).toMatchObject({ hiddenBalances: true, captcha: { required: true } })
  expect(await keyValueStore.get('hiddenBalances')).toBe('true')
})
