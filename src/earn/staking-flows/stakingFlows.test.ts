/*
 * Runs amounts through `amountRules` and `amountProblem` together and compares the English
 * message, where an empty one means that the amount is accepted.
 */
import { amountProblem, amountRules, type StakingFlow } from './stakingFlows'
import { pool } from '../data/testRecords'

const sol = (amount: string) => ({ value: { asset: 'SOL', amount } })

/**
 * The four figures differ so that a rule reading the wrong one is caught: 9.5 must fail against
 * the 9 ready for unstaking although 10 are staked, and 0.6 against 0.5 claimable although rewards
 * total 0.8.
 */
const position = {
  asset: 'SOL',
  stake_balance: { ...sol('10'), equivalent: null },
  total_rewards: sol('0.8'),
  claimable_rewards: sol('0.5'),
  ready_for_unstake: sol('9'),
}

test.each([
  ['stake', '', '3', 'Amount must be greater than 0'],
  ['stake', '0.009', '3', 'Minimum 0.010 SOL'],
  ['stake', '3', '3', ''],
  ['stake', '3.000001', '3', 'Amount exceeds wallet balance'],
  ['stake', '1', '', 'Amount exceeds wallet balance'],
  ['claim', '0.000001', '0', ''],
  ['claim', '0.6', '3', 'Amount exceeds claimable rewards'],
  ['unstake', '0.009', '3', 'Minimum 0.010 SOL'],
  ['unstake', '9.5', '30', 'Amount exceeds active staked balance'],
] as const)('to %s "%s" with "%s" in the wallet: "%s"', (kind, amount, wallet, problem) => {
  const flow: StakingFlow = {
    kind,
    asset: 'SOL',
    assetInfo: pool('SOL', '0.010'),
    operationId: '1',
  }
  expect(amountProblem(flow, amountRules(flow, position, wallet), amount, 'en')).toBe(problem)
})
