/*
 * Checks which pair a route leads to, and which assets may stand on opposite sides, each with a
 * table of inputs and results.
 */
import { createAsset } from '@/wallet/data/assets/asset'

import { canPair, resolveExchangeRoutePair } from './pairs'

test.each([
  [{}, ['btc'], null],
  [{ from: 'btc' }, [], { from: 'btc', to: 'eth' }],
  [{ from: 'eth' }, ['eth', 'sol'], { from: 'eth', to: 'sol' }],
  [{ from: 'ETH' }, [], { from: 'eth', to: 'usdt' }],
  [{ from: 'btc', to: 'btc' }, [], { from: 'btc', to: 'eth' }],
  [{ to: 'usdc' }, ['usdc', 'btc'], { from: 'btc', to: 'usdc' }],
  [{ to: 'usdc' }, [], { from: 'eth', to: 'usdc' }],
  [{ from: 'eur', to: 'gbp' }, [], { from: 'eur', to: 'gbp' }],
])('the route %j, with the assets %j, asks for %j', (route, assetCodes, pair) => {
  // The current pair is usdc to eth in each row, so a route with only `ETH` to pay meets the
  // current eth, and with no codes to choose from usdt takes its place.
  expect(resolveExchangeRoutePair({ ...route, currentFrom: 'usdc', currentTo: 'eth', assetCodes })).toEqual(
    pair,
  )
})

test.each([
  ['usdc', ['btc', 'eur', 'gbp']],
  ['eur', ['btc', 'usdc', 'usdt']],
  ['btc', ['eur', 'gbp', 'usdc', 'usdt']],
])('%s is exchanged for %j', (other, offered) => {
  const codes = ['btc', 'eur', 'gbp', 'usdc', 'usdt']
  expect(codes.filter((code) => canPair(createAsset(code), createAsset(other)))).toEqual(offered)
})
