/*
 * Gives one user a staking past that ends with a stake still waiting, so that balances, history
 * and open waits agree from the start. Entries are sorted by time before they are numbered, so ids
 * run from oldest to newest and later ones can continue the count.
 */
import { awaitCompletion } from './stakes.ts'
import { days } from '../world/history.ts'
import { findUser, type StakingTransaction, type World } from '../world/state.ts'

const sol = (amount: string) => ({ asset: 'SOL', amount })

const entry = (
  at: string,
  type: StakingTransaction['type'],
  amount: string,
  status: StakingTransaction['status'] = 'COMPLETE',
) => ({ type, status, time: `${at}:00Z`, amount: sol(amount) })

/** Only gina stakes at the start. */
export function seedStaking(world: World): void {
  const gina = findUser(world, 'gina@example.com')
  if (!gina) return
  const id = `st${gina.id}-1`
  const transactions = [
    entry('2025-07-29T08:00', 'DEPOSIT', '9'),
    ...days('2025-08-02T00:00', 400).map((at) => entry(at, 'INTEREST', '0.002')),
    entry('2026-03-10T08:00', 'CLAIM_REWARD', '0.3'),
    entry('2026-09-04T08:00', 'DEPOSIT', '1', 'PENDING'),
  ]
    .sort((a, b) => (a.time < b.time ? -1 : 1))
    .map((one, index) => ({ id: `${id}-${index + 1}`, ...one }))

  // The figures follow from the entries: 400 rewards of 0.002 make 0.8, and less the claimed 0.3
  // that leaves 0.5; of the 10 staked, the pending 1 is not ready yet. Change both together.
  const position = {
    id,
    asset: 'SOL',
    stake_balance: { value: sol('10') },
    total_rewards: { value: sol('0.8') },
    claimable_rewards: { value: sol('0.5') },
    ready_for_unstake: { value: sol('9') },
    current_apy: '6.3',
  }
  gina.staking = { positions: [position], transactions, operations: [] }

  const activation = world.terms.staking.find(({ asset }) => asset === 'SOL')?.staking_waiting ?? null
  for (const one of transactions) if (one.status === 'PENDING') awaitCompletion(world, gina, one, activation)
}
