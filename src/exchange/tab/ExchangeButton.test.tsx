import { fireEvent, render, screen, waitFor } from '@testing-library/react-native'
import { Text } from 'react-native'
import { Provider } from 'react-redux'

import { answerRequests } from '@/device/preview/answerRequests'
import { store } from '@/store'
import { AlertProvider } from '@/ui/alerts/AlertProvider'
import { NotificationsProvider } from '@/ui/feedback/NotificationsProvider'
import { BottomSheetProvider } from '@/ui/sheets/BottomSheetProvider'
import type { SheetContents } from '@/ui/sheets/sheetKinds'
import { useBottomSheet } from '@/ui/sheets/useBottomSheet'
import { transfersSettled } from '@/wallet/data/finance/financeSlice'

import { ExchangeButton } from './ExchangeButton'
import { createQuoteCycle } from '../quote/quoteCycle'
import { defaultPair } from '../quote/quoteForm'

jest.mock(
  'react-native-safe-area-context',
  () => jest.requireActual('react-native-safe-area-context/jest/mock').default,
)
jest.mock('expo-router', () => ({ useSegments: () => ['portfolio'], useIsFocused: () => true }))

function Confirmation() {
  const { showBottomSheet, hideBottomSheet } = useBottomSheet()
  const component = <Text onPress={hideBottomSheet}>Another sheet</Text>
  return <Text onPress={() => showBottomSheet('component', { component })}>Confirmation</Text>
}

const contents = {
  component: ({ component }) => component,
  exchangeConfirmation: () => <Confirmation />,
} as Partial<SheetContents> as SheetContents

const cycle = createQuoteCycle(store, defaultPair)
afterEach(() => cycle.blur())

test('a quote is not held for a confirmation that another sheet has taken the place of', async () => {
  const price = { asset: 'ETH', amount: '2' }
  const from = { asset: defaultPair.from, amount: '100' }
  const result = {
    operation_id: 'ex',
    from,
    to: { ...price, asset: defaultPair.to },
    fee: price,
    average_price: price,
  }
  answerRequests(() => ({ body: { result } }))
  store.dispatch(transfersSettled({ figures: 'balances', count: 0 }))
  cycle.assetsChanged(true)
  cycle.focus()
  cycle.enter('from', '100')
  await render(
    <Provider store={store}>
      <AlertProvider>
        <NotificationsProvider>
          <BottomSheetProvider contents={contents}>
            <ExchangeButton cycle={cycle} />
          </BottomSheetProvider>
        </NotificationsProvider>
      </AlertProvider>
    </Provider>,
  )
  await waitFor(() => expect(screen.getByRole('button')).toBeEnabled())
  await fireEvent.press(screen.getByRole('button'))
  expect(cycle.isConfirming()).toBe(true)

  await fireEvent.press(screen.getByText('Confirmation'))
  await fireEvent.press(screen.getByText('Another sheet'))
  expect(cycle.isConfirming()).toBe(false)
})
