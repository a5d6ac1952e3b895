/*
 * Drives the prompt with the real store and fake timers, and counts the calls of the mocked
 * navigation. One long test walks through the states in order, because the component keeps the
 * last asked user in a module variable that outlives an unmount. Each step therefore builds on the
 * store and the variable as the steps before left them.
 */
import { act, render, screen } from '@testing-library/react-native'
import { Provider } from 'react-redux'

import { clear, set } from '@/session/authSlice'
import { navigateToTfaRequired } from '@/shell/navigation'
import { store } from '@/store'
import { BottomSheetContext, SheetOpenContext } from '@/ui/sheets/useBottomSheet'
import { totalValue } from '@/wallet/data/balances/walletSummary'
import { balancesRestored } from '@/wallet/data/finance/financeActions'

import { TfaRequiredPrompt } from './TfaRequiredPrompt'

jest.mock('@/shell/navigation', () => ({ navigateToTfaRequired: jest.fn() }))

const sheets = { showBottomSheet: jest.fn(), hideBottomSheet: jest.fn() }
const hold = (value: string) => balancesRestored({ currencies: {}, totalValue: totalValue('EUR', value) })
const change = (action: Parameters<typeof store.dispatch>[0]) => act(async () => store.dispatch(action))
const wait = (time: number) => act(() => jest.advanceTimersByTimeAsync(time))
const prompts = () => jest.mocked(navigateToTfaRequired).mock.calls.length

const app = (sheetOpen = false) => (
  <Provider store={store}>
    <BottomSheetContext value={sheets}>
      <SheetOpenContext value={sheetOpen}>
        <TfaRequiredPrompt />
      </SheetOpenContext>
    </BottomSheetContext>
  </Provider>
)
const open = () => render(app())

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

test('asks a user with money and without a second factor, 3 seconds later and once', async () => {
  store.dispatch(clear())
  store.dispatch(hold('0'))
  await open()
  await change(set({ userId: '1', tfa: 'disabled' }))
  await wait(10_000)
  await change(hold('12'))
  // One millisecond short of the delay. The total of '0.00' then counts as zero and cancels the
  // timer.
  await wait(2999)
  await change(hold('0.00'))
  await wait(10_000)
  await change(set({ tfa: 'totp' }))
  await change(hold('12'))
  await wait(10_000)
  expect(prompts()).toBe(0)

  // The total of 12 is still held, so this change starts the delay: 2000 + 999 leaves it 1 ms
  // short.
  await change(set({ tfa: 'disabled' }))
  await wait(2000)
  // New amounts are no new reason to wait.
  await change(hold('13'))
  await wait(999)
  expect(prompts()).toBe(0)
  await wait(1)
  expect(prompts()).toBe(1)

  // A new mount has new effects but meets the same module variable, still '1'.
  await screen.unmount()
  await open()
  await wait(10_000)
  expect(prompts()).toBe(1)

  await change(set({ userId: '2' }))
  await wait(2000)
  // Its page would close the sheet, and with it a confirmation that is under way.
  await screen.rerender(app(true))
  await wait(10_000)
  expect(prompts()).toBe(1)
  // Closing the sheet starts a full delay, not the 1000 ms that were left before.
  await screen.rerender(app())
  await wait(3000)
  expect(prompts()).toBe(2)
})
