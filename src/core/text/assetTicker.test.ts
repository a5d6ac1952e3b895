/*
 * Checks that a registered ticker replaces the asset's code in labels and leads a search back to
 * that code.
 */
import { getAssetTicker, registerAssetTicker, resolveAssetSearchQuery } from './assetTicker'

test('labels and searches follow the ticker that the server gives an asset', () => {
  expect(getAssetTicker('eth')).toBe('ETH')
  expect(getAssetTicker('eth', { fallbackToOriginal: true })).toBe('eth')
  expect(getAssetTicker(undefined)).toBe('')

  registerAssetTicker('abc', 'wxy')
  registerAssetTicker('usdt', 'USDT')
  expect([getAssetTicker('abc'), getAssetTicker('ABC')]).toEqual(['WXY', 'WXY'])

  // The trimmed start of WXY is enough to find abc, while a single letter comes back as typed.
  expect(resolveAssetSearchQuery(' wx ')).toBe('abc')
  expect(resolveAssetSearchQuery('w')).toBe('w')
  expect(resolveAssetSearchQuery(' usd ')).toBe(' usd ')
})
