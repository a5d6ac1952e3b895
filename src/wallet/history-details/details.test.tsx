import { render, screen } from '@testing-library/react-native'
import { useLocalSearchParams } from 'expo-router'
import type { ReactElement } from 'react'
import { SafeAreaInsetsContext } from 'react-native-safe-area-context'
import { Provider } from 'react-redux'

import { read } from '@/core/api/readers'
import { store } from '@/store'
import { NotificationsContext } from '@/ui/feedback/useNotifications'

import { PaymentDetails } from './PaymentDetails'
import { TransactionDetailsScreen } from './TransactionDetailsScreen'
import { createAsset } from '../data/assets/asset'
import { paymentRecord } from '../data/finance/paymentRecords'

jest.mock('expo-router', () => ({ useLocalSearchParams: jest.fn() }))
jest.mock('../data/assets/useCurrency', () => ({
  useCurrency: (code?: string) => ({ currency: code === 'EUR' ? mockEuro : undefined }),
}))

const mockEuro = createAsset('eur')
const created_at = '2026-09-05T10:15:00Z'

/** All that is written, but the date. */
async function textsOf(element: ReactElement): Promise<string> {
  await render(
    <Provider store={store}>
      <SafeAreaInsetsContext value={{ top: 0, bottom: 0, left: 0, right: 0 }}>
        <NotificationsContext value={{ showNotification: jest.fn(), hideNotification: jest.fn() }}>
          {element}
        </NotificationsContext>
      </SafeAreaInsetsContext>
    </Provider>,
  )
  return screen
    .queryAllByText(/./)
    .map(({ props }) => String(props['aria-label'] ?? props.children))
    .filter((text) => text !== 'Date' && !text.includes('2026'))
    .join(' | ')
}

test.each([
  [{ type: 'deposit', fee: '1', method: 'sepa' }, 'Deposit | +€0.5 | Method | sepa', 0],
  [{ fee: '0', method: 'sepa', gate: 'bank' }, 'Withdrawal | -€0.5 | Fee | 0 EUR | Method | bank', 0],
  [
    { currency: 'btc', method: 'crypto', status: 'FAILED' },
    'Withdrawal | -0.5 BTC | Status | Failed | TXID | n/a',
    0,
  ],
  [
    {
      currency: 'btc',
      method: 'crypto',
      network: { display_name: 'BTC', display_full_name: '' },
      details: { address: 'bc1q', hash: 'f00d' },
    },
    'Withdrawal | -0.5 BTC | Network | BTC | Address | bc1q | TXID | f00d',
    2,
  ],
])('a transfer with %j', async (members, texts, copyButtons) => {
  const answer = {
    public_id: 'p1',
    type: 'withdrawal',
    amount: '0.5',
    currency: 'eur',
    created_at,
    ...members,
  }
  expect(await textsOf(<PaymentDetails payment={read(paymentRecord, answer)} />)).toBe(texts)
  expect(screen.queryAllByRole('button')).toHaveLength(copyButtons)
  expect(screen.queryByRole('link')).toBeNull()
})

test.each([
  [{ fee: { value: '1', asset: 'EUR' } }, 'Credit | +1,234.56 EUR | Fee | 1 EUR'],
  [{ currency: 'NEW', fee: { value: '1', asset: 'NEW' } }, 'Credit | +1234.567 NEW'],
  [
    {
      details: { long: 'A gift' },
      meta: [{ label: 'Operation ID', value: 'op1' }, { label: 'constructor' }],
    },
    'Credit | +1,234.56 EUR | Details | A gift | ID | op1 | constructor | n/a',
  ],
  [
    { type: 'debit', amount: '-5', card_transaction_id: 'c1', payment_public_id: 'p1' },
    'Debit | -5 EUR | View Card Payment Details | View Transfer Details',
  ],
])('a transaction with %j', async (members, texts) => {
  const record = { type: 'credit', amount: '1234.567', currency: 'EUR', created_at, ...members }
  jest.mocked(useLocalSearchParams).mockReturnValue({ transaction: JSON.stringify(record) })
  expect(await textsOf(<TransactionDetailsScreen />)).toBe(texts)
})
