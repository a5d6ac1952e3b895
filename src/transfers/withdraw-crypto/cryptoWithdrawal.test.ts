import { renderHook } from '@testing-library/react-native'

import { type Asset, createAsset } from '@/wallet/data/assets/asset'
import { type Gateway } from '@/wallet/data/assets/gateway'

import { cryptoWithdrawalRequest } from './cryptoWithdrawal'
import { fromEquivalent, toEquivalent } from './equivalent'
import { useWithdrawalNetwork } from './useWithdrawalNetwork'
import { confirmationRows } from '../withdrawal/confirmationRows'

const values = { amount: '1', wallet_address: ' G1 ', destination_tag: '', memo: '', exactAmount: false }
const terms = { currency: 'btc', gate: 'bitcoin', fee: '0.0005' }

test.each([
  ['1', false, '1', '0.9995'],
  ['1', true, '1.0005', '1'],
  ['0.0001', false, '0.0001', '0'],
  ['123.000000012345678901', true, '123.000500012345678901', '123.000000012345678901'],
  ['.5', false, '0.5', '0.4995'],
])('%s entered, exact: %s, sends %s of which %s arrive', (amount, exactAmount, sent, arriving) => {
  const request = cryptoWithdrawalRequest({ ...values, amount, exactAmount }, terms)
  const rows = confirmationRows(request, { network: { name: 'Bitcoin', iconCode: 'btc' } })
  expect(request.amount).toBe(sent)
  expect(rows.slice(0, 3).map(({ value }) => value)).toEqual([`${sent} BTC`, '0.0005 BTC', `${arriving} BTC`])
})

test('an asset with a memo sends both extras, the empty one as null', () => {
  const request = cryptoWithdrawalRequest({ ...values, memo: '7 ' }, { ...terms, currency: 'xlm' })
  expect(request.recipient_details).toEqual({
    wallet_address: 'G1',
    payment_id: null,
    destination_tag: null,
    memo: '7',
  })
})

test.each([
  ['ethereum', 'ethereum'],
  [undefined, 'bsc'],
])('asked for %s, the network stays although it vanishes', async (asked, shown) => {
  const gate = (name: string) =>
    ({ name, type: 'manual', enabledWithdrawal: true, network: { enabled: true, default: false } }) as Gateway
  const tether = (...names: string[]): Asset => ({ ...createAsset('usdt'), gates: names.map(gate) })
  const { result, rerender } = await renderHook((asset: Asset) => useWithdrawalNetwork(asset, asked), {
    initialProps: tether(),
  })
  for (const names of [['bsc', 'ethereum'], ['tron'], []]) {
    await rerender(tether(...names))
    expect(result.current.gate).toBe(shown)
  }
})

test.each([
  [fromEquivalent, '100', '250', '0.4'],
  [fromEquivalent, '2', '3', '0.66666667'],
  [fromEquivalent, '100', '0', ''],
  [toEquivalent, '0.00000001', '0.5', '0.00000001'],
  [toEquivalent, '', '250', ''],
])('converts %#', (convert, amount, price, result) => expect(convert(amount, price, 8)).toBe(result))
