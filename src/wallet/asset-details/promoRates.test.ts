/*
 * Checks which loan and earning rates are picked. Rates are compared as numbers but returned as
 * the strings they came in, so "5.0" and "5" are different results.
 */
import { earnRate, loanRate, type EarnTerms } from './promoRates'

test.each([
  ['BTC', ['0', '8', '5', '10'], '5'],
  ['BTC', ['5.0', '5'], '5.0'],
  ['BTC', ['0', ''], undefined],
  ['ETH', ['5'], undefined],
])('a loan on %s with the tiers %j costs from %s', (code, rates, lowest) => {
  // The collateral is in lower case on purpose: it must still match "BTC".
  const terms = { collateral: [{ asset: 'btc' }], apr_tiers: rates.map((apr_percent) => ({ apr_percent })) }
  expect(loanRate(code, terms)).toBe(lowest)
})

/**
 * The 20 of ETH would win if currencies were not compared.
 */
const flexible = [{ currency: 'SOL', apy: '4' }]
const fixed = [
  { currency: 'SOL', apr: '6' },
  { currency: 'ETH', apr: '20' },
  { currency: 'SOL', apr: '6.0' },
]

// In the first case three offers equal 6, and the earliest fixed one stays.
test.each<[string, Partial<EarnTerms>, unknown]>([
  [
    'the first of equals',
    { flexible, fixed, staking: [{ asset: 'SOL', apy: '6' }] },
    { value: '6', kind: 'apr' },
  ],
  ['the highest', { flexible, fixed, staking: [{ asset: 'sol', apy: '10' }] }, { value: '10', kind: 'apy' }],
  ['no tariff in lower case', { flexible: [{ currency: 'sol', apy: '4' }] }, undefined],
  ['no rate of nothing', { flexible: [{ currency: 'SOL', apy: '0' }, ...flexible] }, undefined],
])('earning offers %s', (_, terms, rate) => {
  expect(earnRate('SOL', { flexible: [], fixed: [], staking: [], ...terms })).toEqual(rate)
})
