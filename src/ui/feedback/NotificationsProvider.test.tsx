import { act, renderHook, screen } from '@testing-library/react-native'

import { setCover } from '@/core/cover'

import { NotificationsProvider } from './NotificationsProvider'
import { useNotifications } from './useNotifications'

test('a toast waits for the lock to go, however long that takes', async () => {
  jest.useFakeTimers()
  const { result } = await renderHook(useNotifications, { wrapper: NotificationsProvider })
  await act(() => setCover('lock', true))
  await act(() => result.current.showNotification('success', 'Sent'))
  await act(() => jest.advanceTimersByTimeAsync(60_000))
  expect(screen.queryByText('Sent', { includeHiddenElements: true })).toBeNull()

  await act(() => setCover('lock', false))
  screen.getByText('Sent')
  jest.useRealTimers()
})
