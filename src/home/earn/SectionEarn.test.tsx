/*
 * Renders the section against the real store, with the network answered by the tests. Some answers
 * are held back as promises whose resolvers are kept and called later inside act, so that the
 * states between two answers can be checked. Both tests use the one imported store.
 */
import { act, fireEvent, render, screen, waitFor, within } from '@testing-library/react-native'
import { Provider } from 'react-redux'

import { answerRequests, type TestAnswer } from '@/device/preview/answerRequests'
import { openRoute, goToTab } from '@/shell/openRoute'
import { store } from '@/store'
import { AlertProvider } from '@/ui/alerts/AlertProvider'
import { NotificationsProvider } from '@/ui/feedback/NotificationsProvider'
import { BottomSheetContext } from '@/ui/sheets/useBottomSheet'

import { SectionEarn } from './SectionEarn'

jest.mock('expo-router', () => ({ useIsFocused: () => true }))
// Replaced by mocks, so that the presses can be checked by the routes they ask for.
jest.mock('@/shell/openRoute')
jest.mock(
  'react-native-safe-area-context',
  () => jest.requireActual('react-native-safe-area-context/jest/mock').default,
)

const result = (value: unknown): TestAnswer => ({ body: { result: value } })
const sheet = { showBottomSheet: jest.fn(), hideBottomSheet: jest.fn() }

const renderSection = () =>
  render(
    <Provider store={store}>
      <AlertProvider>
        <NotificationsProvider>
          <BottomSheetContext value={sheet}>
            <SectionEarn />
          </BottomSheetContext>
        </NotificationsProvider>
      </AlertProvider>
    </Provider>,
  )

test('offers show only once it is known that nothing is held, each leading to its own way to save', async () => {
  // Set once the request arrives, which is why the calls below are optional.
  let answerAccounts: ((answer: TestAnswer) => void) | undefined
  let answerFixed: ((answer: TestAnswer) => void) | undefined
  const asked: string[] = []
  answerRequests(({ path }) => {
    asked.push(path)
    if (path.endsWith('accounts/flex/list')) return new Promise((answer) => (answerAccounts = answer))
    // USDT has a flexible tariff here and gets a fixed one later, so its offer combines the two.
    if (path.endsWith('tariffs/flex/list'))
      return result({ tariffs: [{ id: 7, currency: 'USDT', apy: '5.2' }] })
    // The other requests fail, the list of fixed accounts among them, and that list then counts as
    // empty.
    if (!path.endsWith('tariffs/fixed/list')) return { status: 500 }
    return new Promise((answer) => (answerFixed = answer))
  })
  await renderSection()
  // The tariff is in the store by now, yet the section stays away, as the flexible accounts have
  // not been answered.
  await waitFor(() => expect(store.getState().savingsStore.flexTariffs).toHaveLength(1))
  expect(screen.queryByText('Earn')).toBeNull()

  // With nothing held the title appears, while the offers still wait for the fixed tariffs.
  await act(async () => answerAccounts?.(result({ accounts: [] })))
  expect(screen.getByText('Earn')).toBeOnTheScreen()
  // The offers come all at once: Bitcoin's will stand above that of Tether.
  expect(screen.queryByTestId('home-offer-savings-USDT')).toBeNull()

  // Bitcoin gets a fixed tariff and no flexible one, which sends its button to the fixed tab
  // instead of the deposit screen.
  const tariffs = ['BTC', 'USDT'].map((id) => ({ id, currency: id, apr: '8.20', period: 'M3' }))
  await act(async () => answerFixed?.(result({ tariffs })))
  const usdt = within(await screen.findByTestId('home-offer-savings-USDT'))
  // The dot in the pattern stands for the zero-width space after the slash.
  expect(usdt.getByText(/^Flexible\/.Fixed$/)).toBeOnTheScreen()
  // The fixed 8.20 beats the flexible 5.2 and loses its trailing zero.
  expect(usdt.getByText('Up to 8.2%')).toBeOnTheScreen()
  // Staking is off in this test, so its lists must not be asked for.
  expect(asked.filter((path) => path.includes('staking'))).toEqual([])

  await fireEvent.press(usdt.getByRole('button'))
  await fireEvent.press(within(screen.getByTestId('home-offer-savings-BTC')).getByRole('button'))
  await waitFor(() => expect(goToTab).toHaveBeenCalledWith('/earn', { params: { tab: 'fixed' } }))
  expect(openRoute).toHaveBeenCalledWith('/earn/deposit', {
    params: { tariffId: '7', accountType: 'fixed', bestRate: '8.2' },
  })
})

test('what the user holds shows all at once', async () => {
  const usdt = (amount: string) => ({ value: { amount, asset: 'USDT' }, equivalent: null })
  const position = { balance: usdt('200'), interest: usdt('1') }
  const account = { tariff: { id: 7, currency: 'USDT', apy: '5.2' }, position }
  let answerFixed: ((answer: TestAnswer) => void) | undefined
  answerRequests(({ path }) => {
    if (path.endsWith('accounts/flex/list')) return result({ accounts: [account] })
    return path.endsWith('accounts/fixed/list')
      ? new Promise((answer) => (answerFixed = answer))
      : { status: 500 }
  })
  await renderSection()
  // The flexible account is in the store but must not show before the fixed list has been
  // answered, even with an empty one.
  await waitFor(() => expect(store.getState().savingsStore.accounts).toHaveLength(1))
  expect(screen.queryByTestId('home-earn-deposits')).toBeNull()

  await act(async () => answerFixed?.(result({ accounts: [] })))
  expect(await screen.findByText('200 USDT')).toBeOnTheScreen()
})
