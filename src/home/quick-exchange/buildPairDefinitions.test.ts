/*
 * Checks which three pairs follow from given holdings, each result written as one line of from/to
 * keys. Codes that are not held get a null balance.
 */
import { createAsset } from '@/wallet/data/assets/asset'

import { buildPairDefinitions, pairKey } from './buildPairDefinitions'

const codes = ['usdt', 'usdc', 'gbp', 'eur', 'eth', 'btc', 'ada']

/**
 * The frozen list makes the builder throw if it ever sorts or changes its input in place.
 */
function pairsOf(held: Partial<Record<string, string>>, listed = codes) {
  const assets = listed.map((code) => ({ ...createAsset(code), balanceValue: held[code] ?? null }))
  return buildPairDefinitions(Object.freeze(assets)).map(pairKey).join(' ')
}

// With btc 100, eth 20 and usdt 3, the third source would meet itself as quote, so eur/usdt steps
// in. A balance of 0.00 does not count as held.
test.each([
  [{}, 'btc/eur eur/usdc eur/usdt'],
  [{ eur: '5' }, 'btc/eur eur/usdc eur/usdt'],
  [{ usdt: '5' }, 'usdt/eur eur/usdc eur/usdt'],
  [{ eth: '5', btc: '0.00' }, 'eth/eur eth/usdc eth/usdt'],
  [{ btc: '100', eth: '20', usdt: '3' }, 'btc/eur eth/usdc eur/usdt'],
  [{ usdc: '9', btc: '8' }, 'usdc/eur btc/usdc eur/usdt'],
  [{ gbp: '9', eur: '8' }, 'btc/eur eur/usdc eur/usdt'],
  [{ eth: '7', ada: '7' }, 'ada/eur eth/usdc eur/usdt'],
])('holdings of %j give %s', (held, pairs) => expect(pairsOf(held)).toBe(pairs))

test('a quote asset that cannot be exchanged keeps its fixed pair', () => {
  expect(pairsOf({ eth: '5' }, ['eth', 'usdc'])).toBe('btc/eur eth/usdc eur/usdt')
})
