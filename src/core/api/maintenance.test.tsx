import { configureStore } from '@reduxjs/toolkit'
import { act, renderHook } from '@testing-library/react-native'
import type { PropsWithChildren } from 'react'
import { Provider } from 'react-redux'

import { answerRequests, type TestAnswer } from '@/device/preview/answerRequests'
import { phone } from '@/device/preview/phone'
import type { AppDispatch } from '@/store'

import { applicationReducer } from '../applicationSlice'
import { httpClient } from './httpClient'
import { isMaintenanceBody, setupMaintenanceInterceptor } from './maintenance'
import { useMaintenanceRecovery } from './useMaintenanceRecovery'

const store = configureStore({ reducer: { applicationStore: applicationReducer } })
const maintenance = () => store.getState().applicationStore.maintenance
const body = { maintenance: true, status: 'maintenance', message: 'Back at 18:00.' }

test('only the whole body counts', () => {
  expect(isMaintenanceBody(body)).toBe(true)
  const others = [{ ...body, maintenance: 'true' }, { ...body, status: 'Maintenance' }, 'maintenance', null]
  expect(others.filter(isMaintenanceBody)).toEqual([])
})

test('one answer turns the screen on, and it goes by itself once the service answers anything else', async () => {
  phone.reset()
  jest.useFakeTimers()
  const answers: (TestAnswer | undefined)[] = [
    { status: 503, body },
    { status: 503, body },
    undefined,
    { status: 401, body: {} },
  ]
  let asked = 0
  answerRequests(() => {
    const answer = answers[asked++]
    if (!answer) throw new Error('Network Error')
    return answer
  })
  // A second hook would not change anything.
  setupMaintenanceInterceptor(httpClient, store.dispatch as AppDispatch)
  setupMaintenanceInterceptor(httpClient, jest.fn() as unknown as AppDispatch)

  const wrapper = ({ children }: PropsWithChildren) => <Provider store={store}>{children}</Provider>
  await renderHook(useMaintenanceRecovery, { wrapper })
  expect(asked).toBe(0)

  await act(async () => {
    await httpClient.get('/anything').catch(() => undefined)
    await jest.advanceTimersByTimeAsync(0)
  })
  expect(maintenance()).toEqual({ active: true, message: 'Back at 18:00.' })
  expect(asked).toBe(2)

  await act(() => jest.advanceTimersByTimeAsync(30_000))
  expect([asked, maintenance().active]).toEqual([3, true])

  await act(() => jest.advanceTimersByTimeAsync(30_000))
  expect(maintenance()).toEqual({ active: false, message: null })

  await act(() => jest.advanceTimersByTimeAsync(60_000))
  expect(asked).toBe(4)

  // A service of which only a part is away.
  await act(async () => {
    answers.push({ status: 503, body }, { status: 200, body: {} })
    await httpClient.get('/anything').catch(() => undefined)
    await jest.advanceTimersByTimeAsync(0)
  })
  expect([asked, maintenance().active]).toEqual([6, false])
  await act(async () => {
    answers.push({ status: 503, body }, { status: 200, body: {} })
    await httpClient.get('/anything').catch(() => undefined)
    await jest.advanceTimersByTimeAsync(29_000)
  })
  expect([asked, maintenance().active]).toEqual([7, true])
  await act(() => jest.advanceTimersByTimeAsync(1000))
  expect([asked, maintenance().active]).toEqual([8, false])
  jest.useRealTimers()
})
