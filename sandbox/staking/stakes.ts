/*
 * Moves money between a user's wallet and staking positions and keeps the history of it. A stake
 * leaves the wallet at once but becomes ready, and starts to earn, only when its wait ends; an
 * unstake leaves the position at once but reaches the wallet only when its wait ends. Both push a
 * wait that carries the transaction's id, by which complete later finds the transaction. Checks
 * come before the first change, so a refused call leaves balances and history as they were.
 */
import { Refusal } from '../machinery/refusal.ts'
import { demandMinimum } from '../savings/ledger.ts'
import { demandFunds, move } from '../wallets/wallet.ts'
import { DAY } from '../world/durations.ts'
import { cut, Decimal, plain, sum } from '../world/money.ts'
import {
  type Money,
  type StakingAssetInfo,
  type StakingPosition,
  type StakingTransaction,
  timeText,
  type User,
  type Waiting,
  type World,
} from '../world/state.ts'

/** A waiting time counts with its upper bound. */
const seconds = (waiting: Waiting | null): number =>
  (waiting?.to_days ?? 0) * 86_400 || (waiting?.to_hours ?? 0) * 3600

const positionOf = (user: User, asset: string) => user.staking.positions.find((one) => one.asset === asset)

function add(part: { value: Money }, amount: Decimal): void {
  part.value = { asset: part.value.asset, amount: plain(amount.plus(part.value.amount)) }
}

function note(
  world: World,
  user: User,
  { id, asset }: StakingPosition,
  entry: Pick<StakingTransaction, 'type' | 'status'>,
  amount: Decimal,
): StakingTransaction {
  // Counts this asset's entries, so ids go on from the seeded ones: after 403 comes 404. Removing
  // an entry would let an id occur twice.
  const number = user.staking.transactions.filter((one) => one.amount.asset === asset).length + 1
  const transaction = {
    id: `${id}-${number}`,
    ...entry,
    time: timeText(world.now),
    amount: { asset, amount: plain(amount) },
  }
  user.staking.transactions.push(transaction)
  return transaction
}

function moveWallet(
  world: World,
  user: User,
  { id, amount: { asset } }: StakingTransaction,
  amount: Decimal,
): void {
  move(world, user, asset, amount, { short: 'Staking', long: `Staking of ${asset}`, operation: id })
}

/** A pending stake or unstake completes when its time is over. */
export function awaitCompletion(
  world: World,
  user: User,
  { id, time }: StakingTransaction,
  waiting: Waiting | null,
) {
  // The wait runs from the transaction's own time, not from now, so a seeded one may have part of
  // it behind it. `lasts` is in seconds, 259200 for 3 days, while `since` is in milliseconds,
  // hence the factor 1000 below.
  const wait = {
    user: user.id,
    member: 'staking.transactions',
    id,
    since: Date.parse(time),
    lasts: seconds(waiting),
  }
  world.waits.push(wait)
  return timeText(wait.since + wait.lasts * 1000)
}

function openPosition(user: User, { asset, apy }: StakingAssetInfo): StakingPosition {
  // A function, because add replaces `value` inside its part: one shared part would make all four
  // balances move together.
  const nothing = () => ({ value: { asset, amount: '0' } })
  const position = {
    id: `st${user.id}-${user.staking.positions.length + 1}`,
    asset,
    stake_balance: nothing(),
    total_rewards: nothing(),
    claimable_rewards: nothing(),
    ready_for_unstake: nothing(),
    current_apy: apy,
  }
  user.staking.positions.push(position)
  return position
}

/** The position, if that part of it covers the amount. */
function covering(
  user: User,
  asset: string,
  part: 'claimable_rewards' | 'ready_for_unstake',
  amount: Decimal,
) {
  const position = positionOf(user, asset)
  // An amount equal to the part passes; only more is refused, as is a missing position.
  if (!position || amount.greaterThan(position[part].value.amount))
    throw new Refusal('no_enough_funds', { field: 'amount' })
  return position
}

export function stake(world: World, user: User, pool: StakingAssetInfo, amount: Decimal): void {
  demandMinimum(amount, pool.min_deposit_amount)
  demandFunds(user, pool.asset, amount)
  // Opened only after both checks, or a refused first stake would leave an empty position behind.
  const position = positionOf(user, pool.asset) ?? openPosition(user, pool)
  const transaction = note(world, user, position, { type: 'DEPOSIT', status: 'PENDING' }, amount)
  moveWallet(world, user, transaction, amount.negated())
  add(position.stake_balance, amount)
  awaitCompletion(world, user, transaction, pool.staking_waiting)
}

export function claim(world: World, user: User, pool: StakingAssetInfo, amount: Decimal): void {
  const position = covering(user, pool.asset, 'claimable_rewards', amount)
  // total_rewards stays as it is, since it counts claimed rewards too.
  add(position.claimable_rewards, amount.negated())
  moveWallet(
    world,
    user,
    note(world, user, position, { type: 'CLAIM_REWARD', status: 'COMPLETE' }, amount),
    amount,
  )
}

export function unstake(world: World, user: User, pool: StakingAssetInfo, amount: Decimal): void {
  demandMinimum(amount, pool.min_withdrawal_amount)
  const position = covering(user, pool.asset, 'ready_for_unstake', amount)
  // Both parts fall together, as what is ready is a share of the whole stake.
  add(position.stake_balance, amount.negated())
  add(position.ready_for_unstake, amount.negated())
  const transaction = note(world, user, position, { type: 'WITHDRAWAL', status: 'PENDING' }, amount)
  const due = awaitCompletion(world, user, transaction, pool.unstaking_waiting)
  // Shares the transaction's id, by which complete marks it COMPLETED.
  user.staking.operations.push({
    id: transaction.id,
    asset: pool.asset,
    status: 'PENDING',
    amount: transaction.amount,
    due,
  })
}

export function complete(world: World, user: User, id: string): void {
  const transaction = user.staking.transactions.find((one) => one.id === id)
  if (!transaction) return
  transaction.status = 'COMPLETE'
  const amount = new Decimal(transaction.amount.amount)
  // A stake was taken from the wallet when it was made, so completing it only makes it ready to
  // earn and to leave; a withdrawal is paid out below.
  if (transaction.type === 'DEPOSIT') {
    const position = positionOf(user, transaction.amount.asset)
    if (position) add(position.ready_for_unstake, amount)
    return
  }
  const operation = user.staking.operations.find((one) => one.id === id)
  if (operation) operation.status = 'COMPLETED'
  moveWallet(world, user, transaction, amount)
}

export function payDailyRewards(world: World, user: User): void {
  const yesterday = timeText(world.now - DAY)
  for (const position of user.staking.positions) {
    // What has been unstaked since the last reward earns once more.
    const leaving = user.staking.transactions
      .filter(
        ({ type, time, amount }) =>
          type === 'WITHDRAWAL' && time >= yesterday && amount.asset === position.asset,
      )
      .map(({ amount }) => new Decimal(amount.amount))
    const earning = sum(leaving).plus(position.ready_for_unstake.value.amount)
    // The yearly percentage is spread over 365 days: 7300 at 4.5 gives 7300 × 4.5 / 36500 = 0.9.
    // An asset unknown to the terms gets 8 decimals.
    const reward = cut(
      earning.times(position.current_apy).div(36500),
      world.terms.assets[position.asset]?.decimals ?? 8,
    )
    // Nothing is noted for a position that earns nothing, such as one whose whole stake still
    // waits.
    if (!reward.greaterThan(0)) continue
    add(position.total_rewards, reward)
    add(position.claimable_rewards, reward)
    note(world, user, position, { type: 'INTEREST', status: 'COMPLETE' }, reward)
  }
}
