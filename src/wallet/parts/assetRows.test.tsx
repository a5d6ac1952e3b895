import { fireEvent, render, screen } from '@testing-library/react-native'
import type { ReactElement } from 'react'
import { Provider } from 'react-redux'

import { read } from '@/core/api/readers'
import { setHiddenBalances } from '@/core/applicationSlice'
import { phone } from '@/device/preview/phone'
import { defaultFeatureFlags, setFeatureFlags } from '@/integrations/remote-config/featureFlagsSlice'
import { clear } from '@/session/authSlice'
import { store } from '@/store'
import { BottomSheetContext } from '@/ui/sheets/useBottomSheet'

import { PendingTransferItem } from './PendingTransferItem'
import { WalletAssetItem } from './WalletAssetItem'
import { createAsset } from '../data/assets/asset'
import { fetchPricesBatch } from '../data/assets/assetsActions'
import { totalValue, walletSummary } from '../data/balances/walletSummary'
import { balancesRestored, fetchBalances } from '../data/finance/financeActions'
import type { PaymentRecord } from '../data/finance/FinanceAPI'

const bitcoin = { ...createAsset('btc', 'Bitcoin'), balance: '0.25', balanceValue: '15000' }
const hideBottomSheet = jest.fn()

beforeEach(() => {
  phone.reset()
  store.dispatch(setHiddenBalances(false))
  store.dispatch(balancesRestored({ currencies: {}, totalValue: totalValue('EUR', '22605') }))
})

async function textsOf(element: ReactElement): Promise<unknown[]> {
  await render(
    <Provider store={store}>
      <BottomSheetContext value={{ showBottomSheet: jest.fn(), hideBottomSheet }}>
        {element}
      </BottomSheetContext>
    </Provider>,
  )
  return screen.queryAllByText(/./).map((text) => text.props.children)
}

test.each([
  ['by default', {}, ['Bitcoin', '0.25 BTC', '≈€15,000']],
  ['value first', { equivalentFirst: true }, ['Bitcoin', '≈€15,000', '0.25 BTC']],
  ['without price and balance', { withoutPriceSection: true, withoutBalance: true }, ['BTC', 'Bitcoin']],
  ['without a known value', { asset: { ...bitcoin, balanceValue: null } }, ['Bitcoin', '0.25 BTC', 'N/A']],
  [
    'with a change',
    { balanceChange: { percent: '-2', amount: '-300', eqAsset: 'usd' } },
    ['Bitcoin', '0.25 BTC', '-2%', '-$300', '≈$15,000'],
  ],
])('a row %s', async (_, props, texts) => {
  expect(await textsOf(<WalletAssetItem asset={bitcoin} {...props} />)).toEqual(texts)
})

test('without a known total a row shows its balance, and no equivalent', async () => {
  store.dispatch(clear())
  expect(await textsOf(<WalletAssetItem asset={bitcoin} />)).toEqual(['Bitcoin', '0.25 BTC'])
})

test('where one asset has no price, the others keep their values, and these their own currency', async () => {
  const answer = read(walletSummary, {
    total: { code: 'no_rate' },
    by_asset: [{ asset: 'BTC', eq_asset: 'USD' }],
  })
  store.dispatch(fetchBalances.fulfilled(answer, '1'))
  expect(await textsOf(<WalletAssetItem asset={bitcoin} />)).toEqual(['Bitcoin', '0.25 BTC', '≈$15,000'])
})

test('a hidden balance takes its value with it', async () => {
  store.dispatch(setHiddenBalances(true))
  expect(await textsOf(<WalletAssetItem asset={bitcoin} />)).toEqual(['Bitcoin', '************'])
})

test('a price that is missing leaves the change of the day', async () => {
  store.dispatch(setFeatureFlags({ ...defaultFeatureFlags, featureAssetPriceInWallet: true }))
  const list = [{ asset: { asset: 'BTC' }, changes: { percent_change_1d: 2 } }]
  store.dispatch(fetchPricesBatch.pending('1', { assets: [] }))
  store.dispatch(fetchPricesBatch.fulfilled({ list }, '1', { assets: [] }))
  expect(await textsOf(<WalletAssetItem asset={bitcoin} withoutBalance />)).toEqual(['Bitcoin', 'N/A', '2%'])
})

test('what costs less than a cent is not free', async () => {
  store.dispatch(setFeatureFlags({ ...defaultFeatureFlags, featureAssetPriceInWallet: true }))
  const list = [{ asset: { asset: 'BTC' }, current_price: '0.0000123', changes: undefined }]
  store.dispatch(fetchPricesBatch.pending('1', { assets: [] }))
  store.dispatch(fetchPricesBatch.fulfilled({ list }, '1', { assets: [] }))
  expect(await textsOf(<WalletAssetItem asset={bitcoin} withoutBalance />)).toEqual(['Bitcoin', '€0.0000123'])
})

test('a press closes the open sheet first, and a disabled row does nothing', async () => {
  const onPress = jest.fn(() => expect(hideBottomSheet).toHaveBeenCalledTimes(1))
  await textsOf(<WalletAssetItem asset={bitcoin} onPress={onPress} />)
  await fireEvent.press(screen.getByText('Bitcoin'))
  expect(onPress).toHaveBeenCalledWith(bitcoin)

  await textsOf(<WalletAssetItem asset={bitcoin} onPress={onPress} disabled />)
  await fireEvent.press(screen.getByText('Bitcoin'))
  expect(onPress).toHaveBeenCalledTimes(1)
})

const confirmations = (confirmation: number | null, confirmations_target: number | null) => ({
  details: { confirmation, confirmations_target },
})

test.each([
  [{ type: 'deposit', amount: '100', currency: 'eur' }, '+100 EUR', 'Pending'],
  [{ type: 'withdrawal', ...confirmations(0, 12) }, '-0.5 BTC', 'Confirming (0/12)'],
  [{ type: 'withdrawal', ...confirmations(3, 0) }, '-0.5 BTC', 'Pending'],
  [{ type: 'withdrawal', status: 'processing', ...confirmations(3, 12) }, '-0.5 BTC', 'Processing'],
])('a transfer under way: %j', async (fields, amount, status) => {
  const payment = { amount: '0.5', currency: 'btc', status: 'pending', created_at: '2026-09-05T14:00:00Z' }
  const texts = await textsOf(<PendingTransferItem item={{ ...payment, ...fields } as PaymentRecord} />)
  expect(texts.slice(2)).toEqual([amount, status])
})
