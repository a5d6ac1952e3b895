import { act, renderHook } from '@testing-library/react-native'

import { usePageLoad } from './usePageLoad'
import { MaintenanceContext } from '../api/useMaintenanceEnd'

test('a failure that comes late takes no page away that a second load has filled', async () => {
  const answers: ((loaded: boolean) => void)[] = []
  const load = () => new Promise<boolean>((answer) => answers.push(answer))
  let underMaintenance = false
  const { result, rerender } = await renderHook(() => usePageLoad(load), {
    wrapper: ({ children }) => <MaintenanceContext value={underMaintenance}>{children}</MaintenanceContext>,
  })
  for (underMaintenance of [true, false]) await rerender(undefined)

  await act(async () => answers[1]?.(true))
  await act(async () => answers[0]?.(false))
  expect(result.current.state).toBe('ready')
})
