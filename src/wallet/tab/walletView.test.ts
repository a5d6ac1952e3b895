/*
 * Pins down the pure rules behind the wallet tab: which view is shown, when the toolbar counts as
 * visible, and how the total's text size reacts to its length.
 */
import { totalTextSize } from '@/ui/text/totalTextSize'

import { toolbarInView, walletView } from './walletView'
import { totalValue } from '../data/balances/walletSummary'

test.each([
  // total, first refresh under way, introduction skipped, what the tab shows
  [null, true, false, 'loading'],
  [null, false, false, 'content'],
  ['22605', true, undefined, 'content'],
  ['0.00', false, undefined, 'loading'],
  ['0.00', false, false, 'zeroState'],
  ['0.00', true, true, 'content'],
] as const)('a total of %s, awaited: %s, skipped: %s: %s', (total, awaited, skipped, view) => {
  // The && passes a null total through unchanged and turns only the strings into total values.
  expect(walletView({ total: total && totalValue('EUR', total), awaited, skipped })).toBe(view)
})

test('the toolbar floats from where its lower edge has passed under the header', () => {
  const toolbar = { top: 200, height: 32 }
  const at = (offset: number) => toolbarInView(toolbar, { offset, visible: 800 })
  // The lower edge lies at 200 + 32 = 232, and that offset itself still counts as in view.
  expect([0, 232, 233].map(at)).toEqual([true, true, false])
})

test('a wide total shrinks, but stays readable', () => {
  const sizes = ['€22,605', '€1,234,567,890.12', '≈123,456,789,012,345.67890123 USDT'].map((total) =>
    totalTextSize(total, 380),
  )
  expect(sizes).toEqual([32, 32, 20])
  expect(totalTextSize('€1,234,567,890,123.45', 380)).toBeGreaterThan(20)
  // The same text and width gave 32 above; the third argument of 1.5 brings it down to 25.
  expect(totalTextSize('€1,234,567,890.12', 380, 1.5)).toBe(25)
})
