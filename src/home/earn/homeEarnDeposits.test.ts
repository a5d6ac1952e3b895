/*
 * Checks how positions of the three kinds are filtered, ranked and cut to the first three. The
 * helpers build records in which the worth in euros and the amount held are set apart, since the
 * one decides the rank and the other whether a position counts.
 */
import { buildHomeEarnDeposits } from './homeEarnDeposits'

const usdt = (amount: string) => ({ asset: 'USDT', amount })
const worth = (euros: string | null, amount = '1') => ({
  value: usdt(amount),
  equivalent: euros === null ? null : { asset: 'EUR', amount: euros },
})
const nothing = worth('0', '0')

const flexible = (id: string, balance: ReturnType<typeof worth>) => ({
  tariff: { id, currency: 'USDT', apy: '5', min_deposit: usdt('0'), min_withdrawal: usdt('0') },
  position: { balance, interest: nothing },
})
const fixed = (id: string, principal: ReturnType<typeof worth>, status = 'ACTIVE') => ({
  id,
  currency: 'USDT',
  apr: '7',
  period: 'M3',
  status,
  principal,
  interest: nothing,
  auto_renew: false,
})
const stake = {
  asset: 'SOL',
  stake_balance: worth('250'),
  total_rewards: nothing,
  claimable_rewards: nothing,
  ready_for_unstake: nothing,
}

test('ranks what holds something by its worth, and shows the first three', () => {
  const { all, visible, showViewAll } = buildHomeEarnDeposits({
    flexibleAccounts: [flexible('a', worth('50')), flexible('b', worth('100')), flexible('c', nothing)],
    fixedAccounts: [fixed('1', worth(null)), fixed('2', worth('50.00')), fixed('3', worth('900'), 'MATURED')],
    stakingPositions: [stake],
    includeStaking: true,
  })
  // The worths run 250, 100, 50.00, 50 and unknown. The two fifties are equal as decimals, so
  // 'fixed:2' precedes 'flexible:a' by its key. Account 'c' holds nothing, and the matured deposit
  // is left out despite its 900.
  expect(all.map(({ key }) => key)).toEqual(['staking:SOL', 'flexible:b', 'fixed:2', 'flexible:a', 'fixed:1'])
  expect(visible).toEqual(all.slice(0, 3))
  expect(showViewAll).toBe(true)
})

test('stakes do not count while staking is off, and three positions need no way to the others', () => {
  const { visible, showViewAll } = buildHomeEarnDeposits({
    flexibleAccounts: [],
    fixedAccounts: ['1', '2', '3'].map((id) => fixed(id, worth(id))),
    stakingPositions: [stake],
    includeStaking: false,
  })
  // Exactly three positions fill the limit without passing it.
  expect(visible.map(({ targetId }) => targetId)).toEqual(['3', '2', '1'])
  expect(showViewAll).toBe(false)
})
