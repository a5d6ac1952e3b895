/*
 * Checks how one answered amount changes a list of chosen collateral. For example, an unchosen
 * "btc" of 0.1 adds to BTC 1.2 and gives 1.3, while a chosen one replaces it with 0.1.
 */
import { mergeCollateral } from './collateralPairs'

const chosen = [
  { asset: 'BTC', amount: '1.2' },
  { asset: 'ETH', amount: '3' },
]

test.each([
  ['unchosen', 'btc', '0.1', '1.3 BTC, 3 ETH'],
  ['unchosen', 'BTC', '0', '1.2 BTC, 3 ETH'],
  ['chosen', 'BTC', '0.1', '0.1 BTC, 3 ETH'],
  ['chosen', 'BTC', '0', '3 ETH'],
  ['unchosen', 'xrp', '5', '1.2 BTC, 3 ETH, 5 XRP'],
  ['unchosen', 'XRP', '0', '1.2 BTC, 3 ETH'],
] as const)('%s %s answered with %s gives %s', (type, asset, amount, expected) => {
  const merged = mergeCollateral(chosen, { asset, amount }, type)
  expect(merged.map((one) => `${one.amount} ${one.asset}`).join(', ')).toBe(expected)
})
