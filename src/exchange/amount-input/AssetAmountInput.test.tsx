import { fireEvent, render, screen, waitFor } from '@testing-library/react-native'
import type { ComponentProps } from 'react'
import { SafeAreaInsetsContext } from 'react-native-safe-area-context'
import { Provider } from 'react-redux'

import { answerRequests } from '@/device/preview/answerRequests'
import { store } from '@/store'
import { AlertContext } from '@/ui/alerts/useAlert'
import { NotificationsContext } from '@/ui/feedback/useNotifications'
import { BottomSheetContext } from '@/ui/sheets/useBottomSheet'

import { AssetAmountInput } from './AssetAmountInput'

jest.mock('expo-router', () => ({ useNavigation: jest.fn(), useIsFocused: () => true }))
jest.mock('@shopify/flash-list', () => ({ FlashList: jest.requireActual('react-native').FlatList }))

const names = { EUR: 'Euro', SOL: 'Solana' }
const described = Object.entries(names).map(([asset, asset_name]) => ({ asset, asset_name }))

beforeEach(() => {
  answerRequests(({ path, body }) => {
    const search = JSON.stringify(body ?? '').includes('"search":"sol"')
    const list = path.endsWith('info/batch') ? described.slice(0, 1) : described.slice(search ? 1 : 0)
    return { body: { result: { list, count: list.length } } }
  })
})

async function show(props: Partial<ComponentProps<typeof AssetAmountInput>>) {
  await render(
    <Provider store={store}>
      <SafeAreaInsetsContext value={{ top: 0, bottom: 0, left: 0, right: 0 }}>
        <AlertContext
          value={{ showAlert: jest.fn(), hideAlert: jest.fn(), isVisible: false, alertData: undefined }}
        >
          <NotificationsContext value={{ showNotification: jest.fn(), hideNotification: jest.fn() }}>
            <BottomSheetContext value={{ showBottomSheet: jest.fn(), hideBottomSheet: jest.fn() }}>
              <AssetAmountInput title="exchange-screen.form.pay" assetCode="eur" {...props} />
            </BottomSheetContext>
          </NotificationsContext>
        </AlertContext>
      </SafeAreaInsetsContext>
    </Provider>,
  )
  return screen.findByLabelText('You Pay')
}

test.each([
  ['0', '00', '0'],
  ['00', '007', '07'],
  ['1', '1,', '1.'],
  ['1.23', '1.234', '1.23'],
])('%s, typed on to %s, is %s euros', async (amount, typed, entered) => {
  const onChangeAmount = jest.fn()
  await fireEvent.changeText(await show({ amount, onChangeAmount }), typed)
  expect(onChangeAmount).toHaveBeenLastCalledWith(entered)
})

test('an amount keeps its name for the screen reader once the field holds text', async () => {
  expect(await show({ amount: '5' })).toHaveProp('accessibilityHint', 'You Pay')
})

test('nothing is paid from a balance that has not arrived, and it is not called too small', async () => {
  const onCheck = jest.fn()
  await show({ amount: '1', checkInsufficientBalance: true, onCheck })
  expect(onCheck).toHaveBeenLastCalledWith(false)
  expect(screen.queryByText(/Insufficient funds/)).toBeNull()
})

test('outside the exchange the picker lets the server search', async () => {
  const onChangeAsset = jest.fn()
  await show({ onChangeAsset })
  await fireEvent.press(screen.getByText('Euro'))
  await screen.findByText('Solana')
  await fireEvent.changeText(screen.getByPlaceholderText('Search Asset'), 'sol ')
  await waitFor(() => expect(screen.getAllByText('Euro')).toHaveLength(1))
  await fireEvent.press(await screen.findByText('Solana'))
  expect(onChangeAsset).toHaveBeenCalledWith('sol')
  expect(screen.queryByPlaceholderText('Search Asset')).toBeNull()
})
