import { renderHook } from '@testing-library/react-native'

import { earnView, type EarnFacts, type ViewMode } from './earnView'
import { useSettledViewMode } from './useSettledViewMode'

const euros = (amount: string) => ({ asset: 'EUR', amount })
const stake = (amount: string) => [{ stake_balance: { value: euros(amount), equivalent: euros(amount) } }]

const newcomer: EarnFacts = {
  skipped: false,
  totalBalance: euros('0.00'),
  totalInterest: null,
  totalFailed: false,
  positions: stake('0'),
  tariffsLoaded: true,
}

test.each<[Partial<EarnFacts>, ViewMode]>([
  [{}, 'zeroState'],
  [{ tariffsLoaded: false }, 'loading'],
  [{ skipped: undefined, totalBalance: euros('5') }, 'loading'],
  [{ skipped: true }, 'content'],
  [{ skipped: true, totalBalance: undefined }, 'loading'],
  [{ totalBalance: undefined, totalFailed: true }, 'content'],
  [{ totalBalance: null }, 'content'],
  [{ totalBalance: euros('5'), positions: undefined }, 'loading'],
  [{ totalInterest: euros('0.01'), tariffsLoaded: false }, 'content'],
  [{ positions: stake('1') }, 'content'],
])('%j shows %s', (facts, view) => {
  expect(earnView({ ...newcomer, ...facts })).toBe(view)
})

test('the loader never comes back', async () => {
  const { result, rerender } = await renderHook(useSettledViewMode, { initialProps: 'loading' })
  const shown = [result.current]
  for (const computed of ['content', 'loading', 'zeroState', 'loading'] as const) {
    await rerender(computed)
    shown.push(result.current)
  }
  expect(shown).toEqual(['loading', 'content', 'content', 'zeroState', 'zeroState'])
})
