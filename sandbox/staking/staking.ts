/*
 * Offers staking over HTTP and ties it to the world's clock. The three operations share one body
 * and pass through carryOut, which finds the pool and hands it to stake, claim or unstake; the
 * lists only read the user's state. At midnight rewards are paid, and when a wait ends, complete
 * finishes its transaction.
 */
import { seedStaking } from './seed.ts'
import { claim, complete, payDailyRewards, stake, unstake } from './stakes.ts'
import { type Call, type Family, signedIn, verified } from '../machinery/endpoints.ts'
import { amount, asset, count, nullable, optional, text, type Values } from '../machinery/fields.ts'
import { once } from '../machinery/operations.ts'
import { Refusal } from '../machinery/refusal.ts'
import { page, withEquivalent } from '../savings/ledger.ts'

const operation = { operation_id: text, asset, amount }

/**
 * `run` is typed after stake, so claim and unstake must keep the same parameters. A request
 * repeated with its operation id must not take effect again, so whatever changes state belongs
 * inside once.
 */
const carryOut = (kind: string, run: typeof stake) => (call: Call, values: Values<typeof operation>) =>
  once(call, kind, values.operation_id, () => {
    const pool = call.world.terms.staking.find((one) => one.asset === values.asset)
    // An asset can be a valid field and still have no pool.
    if (!pool) throw new Refusal('unknown_currency', { field: 'asset', params: { currency: values.asset } })
    run(call.world, call.user, pool, values.amount)
  })

/**
 * A deposit needs a verified user, while claiming and withdrawing need only a signed-in one.
 */
export const staking: Family = {
  base: '/api/product/application/staking/v1',
  wrapped: true,
  endpoints: {
    'POST assets/info': signedIn({}, ({ world }) => ({ assets: world.terms.staking })),
    // Always all of them, whatever asset is named.
    'POST positions/list': signedIn({ asset: optional(nullable(asset)) }, ({ world, user }) => ({
      stake_positions: user.staking.positions.map((position) => ({
        ...position,
        stake_balance: withEquivalent(world.terms, user, position.stake_balance.value),
      })),
    })),
    'POST positions/deposit': verified(operation, carryOut('stake', stake)),
    'POST positions/claim_rewards': signedIn(operation, carryOut('claim', claim)),
    'POST positions/withdraw': signedIn(operation, carryOut('unstake', unstake)),
    'POST transactions/list': signedIn(
      { asset: optional(asset), offset: optional(count), limit: optional(count) },
      ({ user }, { asset, offset = 0, limit = 10 }) =>
        page(
          user.staking.transactions.filter(({ amount }) => !asset || amount.asset === asset),
          offset,
          limit,
        ),
    ),
    'POST operations/unstaking': signedIn({ asset }, ({ user }, { asset }) => ({
      operations: user.staking.operations
        .filter((one) => one.asset === asset)
        .map(({ status, amount }) => ({ status, amount }))
        .reverse(),
    })),
  },
  start: seedStaking,
  midnight: (world) => world.users.forEach((user) => payDailyRewards(world, user)),
  ended: { staking: (world, user, { id }) => complete(world, user, id) },
}
