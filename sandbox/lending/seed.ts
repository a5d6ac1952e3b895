/*
 * Gives one user credit lines in different states and replays a dated list of events to fill their
 * history. The line objects are made first and handed to the events, which change them in place: a
 * seeded operation can set the debt, and the nights run the same accrueInterest as the live world.
 * Events have to run in order of time with the world's clock set to each, because entry ids, dates
 * and interest depend on what came before.
 */
import { money } from './figures.ts'
import { accrueInterest, enterOperation } from './lines.ts'
import type { CreditLine, CreditLineOperation } from './state.ts'
import { type Amount, daily, type Event, split } from '../world/history.ts'
import { findUser, type World } from '../world/state.ts'

function sum(amount: Amount) {
  const [value, asset] = split(amount)
  return money(asset, value)
}

/**
 * The defaults describe an active line without debt or collateral; more is spread last so that it
 * can replace them.
 */
function line(id: string, opened: string, limit: Amount, more: Partial<CreditLine>): CreditLine {
  const { asset, amount } = sum(limit)
  return {
    id,
    version: 1,
    status: 'ACTIVE',
    borrow_asset: asset,
    collateral: [],
    used: '0',
    requested: amount,
    created_at: `${opened}:00Z`,
    closed_at: null,
    liquidated_at: null,
    rejected_at: null,
    ...more,
  }
}

/** `used`: what is owed afterwards, where a night follows. */
const operation = (
  at: string,
  target: CreditLine,
  type: CreditLineOperation['type'],
  amount: Amount,
  { used, ...parts }: Pick<CreditLineOperation, 'interest' | 'principal'> & { used?: string } = {},
): Event => ({
  at,
  run: (world, user) => {
    enterOperation(world, user, target, { type, amount: sum(amount), ...parts })
    // Collateral isn't touched here. The first line holds its 0.5 BTC from the start, and the 0.2
    // BTC added and 0.1 BTC withdrawn show in the history alone.
    target.used = used ?? target.used
  },
})

/** The lines of hugo and their operations. What they did to his wallet stands in his history. */
export function seedLines(world: World): void {
  const hugo = findUser(world, 'hugo@example.com')
  if (!hugo) return

  const first = line('7f3c1a52-9b0e-4d6a-8c21-5e2f6d7a9b10', '2025-03-05T14:30', '15600 EUR', {
    version: 3,
    collateral: [sum('0.5 BTC')],
  })
  const closed = line('e03f5b18-7c6d-4ea9-92b0-5d4a1c8f7e36', '2026-02-10T10:00', '3900 EUR', {
    status: 'CLOSED',
    closed_at: '2026-02-11T09:05:00Z',
  })
  const liquidated = line('4c7d0e92-3b5a-4168-b9f3-a2e1d8c60f57', '2026-03-01T10:00', '1800 EUR', {
    status: 'LIQUIDATED',
    liquidated_at: '2026-03-01T21:40:00Z',
  })
  const rejected = line('91a6c3d7-e5f0-4b82-8a14-6f3d9e0c7b25', '2026-04-03T10:00', '900 EUR', {
    status: 'REJECTED',
    rejected_at: '2026-04-04T10:00:00Z',
  })
  // The usage below sets 11096.96, and the single night that follows adds 3.04, which makes 11100
  // EUR. On 5 ETH worth 15000 EUR that is an LTV of 74, between the risk mark at 70 and
  // liquidation at 80.
  const atRisk = line('b5e8f013-4a27-4c9d-9e61-0d7c2a8b6f34', '2026-09-04T17:30', '11100 EUR', {
    collateral: [sum('5 ETH')],
  })
  const pending = line('2d90b7e4-61c8-4f35-a7d2-9c0e1b3f5a68', '2026-09-05T11:00', '3250 USDT', {
    status: 'PENDING',
    collateral: [sum('0.075 BTC')],
  })
  hugo.credit_lines = [first, closed, liquidated, rejected, atRisk, pending]

  // 39 nights from 29 July end on 5 September at 00:00, ten hours before the last repayment. A
  // night covers all running lines, so that last one makes two entries.
  const events = [
    operation('2025-03-06T10:00', first, 'USAGE', '500 EUR'),
    operation('2025-03-06T16:00', first, 'FULL_REPAYMENT', '500 EUR'),
    operation('2026-02-10T10:05', closed, 'USAGE', '1000 EUR'),
    operation('2026-02-11T09:00', closed, 'FULL_REPAYMENT', '1000 EUR'),
    operation('2026-03-01T10:05', liquidated, 'USAGE', '1700 EUR'),
    operation('2026-07-01T10:00', first, 'COLLATERAL_ADDITION', '0.2 BTC'),
    operation('2026-07-02T10:00', first, 'COLLATERAL_WITHDRAWAL', '0.1 BTC'),
    operation('2026-07-28T09:00', first, 'USAGE', '9500 EUR', { used: '9500' }),
    operation('2026-09-04T18:00', atRisk, 'USAGE', '11096.96 EUR', { used: '11096.96' }),
    operation('2026-09-05T10:00', first, 'PARTIAL_REPAYMENT', '562.47 EUR', {
      interest: sum('1.57 EUR'),
      principal: sum('560.9 EUR'),
      used: '9000',
    }),
    ...daily('2026-07-29T00:00', 39, (at) => [{ at, run: accrueInterest }]),
  ]

  const { now } = world
  // The nights stand at the end of the list, and sorting puts them between the operations.
  // Comparing text is enough because the dates have a fixed width, largest unit first.
  for (const { at, run } of events.sort((a, b) => a.at.localeCompare(b.at))) {
    world.now = Date.parse(`${at}:00Z`)
    run(world, hugo)
  }
  // The replay has moved the clock; without this the world would begin at the last seeded event.
  world.now = now
}
