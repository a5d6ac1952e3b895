import { signedAmounts } from './signedAmounts'

test.each([
  ['PAYMENT', '25', 'EUR', { billed: '-$25', merchant: '-25 EUR', foreign: true }],
  ['REFUND', '10.5', 'usd', { billed: '+$10.5', merchant: '+10.5 USD', foreign: false }],
  ['PAYMENT', '0', 'EUR', { billed: '$0', merchant: '0 EUR', foreign: true }],
] as const)('a %s of %s, at the merchant in %s', (type, amount, asset, texts) => {
  const values = { bill_value: { asset: 'USD', amount }, transaction_value: { asset, amount } }
  expect(signedAmounts(type, values)).toEqual(texts)
})
