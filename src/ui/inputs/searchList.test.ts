/*
 * Checks which items a query finds and that a match in an earlier field comes first.
 */
import { searchList } from './searchList'

const assets = [
  { ticker: 'WBTC', name: 'Wrapped Bitcoin', data: { code: 'wbtc' } },
  { ticker: 'USDT', name: 'Tether', data: { code: 'tether-btc' } },
  { ticker: 'BTC', name: 'Bitcoin', data: { code: 'btc' } },
  { ticker: 'BNC', name: 'Not btc', data: null },
]

// "USDT" matches only by its code, so it follows "BTC" although it stands before it in the list.
// Missing data is not searched as the word "null", and a blank in the query counts.
test.each([
  ['BTC', ['WBTC', 'BTC', 'USDT', 'BNC']],
  ['bit', ['WBTC', 'BTC']],
  ['null', []],
  ['btc ', []],
])('%j finds %j, the best field first', (query, tickers) => {
  expect(searchList(assets, query, ['ticker', 'data.code', 'name']).map((asset) => asset.ticker)).toEqual(
    tickers,
  )
})

// `toBe` compares identity: a copy with the same items would fail.
test('no query: the very same list', () => {
  expect(searchList(assets, '', ['ticker'])).toBe(assets)
})
