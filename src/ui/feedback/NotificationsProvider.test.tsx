import { act, renderHook, screen } from '@testing-library/react-native'
import type { ReactNode } from 'react'
import { Provider } from 'react-redux'

import { setScreenCovered } from '@/core/applicationSlice'
import { store } from '@/store'

import { NotificationsProvider } from './NotificationsProvider'
import { useNotifications } from './useNotifications'

const wrapper = ({ children }: { children: ReactNode }) => (
  <Provider store={store}>
    <NotificationsProvider>{children}</NotificationsProvider>
  </Provider>
)

test('a toast waits for the lock to go, however long that takes', async () => {
  jest.useFakeTimers()
  const { result } = await renderHook(useNotifications, { wrapper })
  await act(async () => store.dispatch(setScreenCovered(true)))
  await act(() => result.current.showNotification('success', 'Sent'))
  await act(() => jest.advanceTimersByTimeAsync(60_000))
  expect(screen.queryByText('Sent', { includeHiddenElements: true })).toBeNull()

  await act(async () => store.dispatch(setScreenCovered(false)))
  screen.getByText('Sent')
  jest.useRealTimers()
})
