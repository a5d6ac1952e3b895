import { combineSavingsAssets, getBestRate, getFixedTermsLabel } from './savingsAssets'
import { fixed, flex } from '../testRecords'

test('assets with a flexible tariff come first, each with all its fixed ones', () => {
  const assets = combineSavingsAssets(
    [flex('BTC', '1'), flex('USDT', '2'), flex('BTC', '3')],
    [fixed('ETH', 'M6'), fixed('BTC', 'M1'), fixed('ETH', 'M3')],
  )
  expect(
    assets.map(({ currency, flexTariff, fixedTariffs }) => [currency, flexTariff?.apy, fixedTariffs.length]),
  ).toEqual([
    ['BTC', '3', 1],
    ['USDT', '2', 0],
    ['ETH', undefined, 2],
  ])
})

test.each([
  ['6', ['5.5', '4'], '6'],
  ['5', ['4', '5.00'], '5'],
  [null, ['9', '10.50'], '10.5'],
  ['', [], '0'],
])('the best of %j and %j is %s', (apy, aprs, best) => {
  const fixedTariffs = aprs.map((apr) => fixed('BTC', 'M1', apr))
  expect(getBestRate({ flexTariff: apy === null ? null : flex('BTC', apy), fixedTariffs })).toBe(best)
})

test.each([
  [['M12', 'M3', 'M1', 'M3'], '1, 3, or 12'],
  [['M6', 'OPEN'], '6'],
  [[], ''],
])('the periods %j read "%s"', (periods, label) => {
  expect(
    getFixedTermsLabel(
      periods.map((period) => ({ period })),
      'en',
    ),
  ).toBe(label)
})
