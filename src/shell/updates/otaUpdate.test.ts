import { occupy } from '@/core/occupied'
import { phone } from '@/device/preview/phone'
import { updates } from '@/integrations/sdk/updates'
import { safeAlert } from '@/ui/alerts/safeAlert'
import '@/store'

import { checkUpdates } from './otaUpdate'

const restarts = () => phone.calls({ service: 'updates', operation: 'restart' }).length
const titles = () => phone.dialogs().map(({ title }) => title)
const minute = () => jest.advanceTimersByTimeAsync(60_000)

test('a dead update service does not hold the app back; what comes later is offered each minute', async () => {
  phone.set({ faults: { 'updates.check': 'hang' } })
  jest.useFakeTimers()
  const firstCheck = checkUpdates(() => {})
  await jest.advanceTimersByTimeAsync(3_000)
  expect(await firstCheck).toBe(false)

  phone.set({ update: true, faults: { 'updates.download': { message: 'Network Error' } } })
  await minute()
  expect(titles()).toEqual([])

  // Only the launch has no time for a slow connection.
  phone.set({ faults: {} })
  jest
    .spyOn(updates, 'check')
    .mockImplementationOnce(() => new Promise((found) => setTimeout(found, 60_000, true)))
  await minute()
  const endSheet = occupy()
  await minute()
  expect(titles()).toEqual([])
  endSheet()
  safeAlert('Refused')
  await minute()
  phone.answer('OK')
  expect(titles()).toEqual([])
  await minute()
  expect(titles()).toEqual(['Update Ready'])
  phone.answer('Later')
  await minute()
  expect(restarts()).toBe(0)
  phone.answer('Restart Now')
  expect(restarts()).toBe(1)
})
