/*
 * Changes credit lines once they exist: nightly interest, selling off, the decision on a waiting
 * line and the end of a line. Lines and their history are kept on the user and changed in place.
 * Interest and liquidation look at the same set, active lines whose assets have a price, while
 * rejecting and liquidating both finish in endLine. The version goes up when a line is approved or
 * ends, but not with interest.
 */
import { figuresOf, hasPrice, money, percentText } from './figures.ts'
import type { CreditLine, CreditLineOperation } from './state.ts'
import { Refusal } from '../machinery/refusal.ts'
import { move } from '../wallets/wallet.ts'
import { Decimal, plain } from '../world/money.ts'
import { timeText, type User, type World } from '../world/state.ts'

export const walletTexts = {
  collateral: { short: 'Collateral', long: 'Collateral of your credit line' },
  borrowed: { short: 'Credit line', long: 'Borrowed from your credit line' },
  repaid: { short: 'Credit line', long: 'Repayment of your credit line' },
}

export const notEnoughCollateral = () =>
  new Refusal('INSUFFICIENT_COLLATERAL', { message: 'There is not enough collateral.' })

export const isOpen = ({ status }: CreditLine) => status === 'PENDING' || status === 'ACTIVE'

export function findLine(user: User, id: string): CreditLine {
  const line = user.credit_lines.find((one) => one.id === id)
  if (!line) throw new Refusal('object_doesnt_exists')
  return line
}

/** Adds to the line's history; gives the id of the entry. */
export function enterOperation(
  world: World,
  user: User,
  line: CreditLine,
  operation: Omit<CreditLineOperation, 'id' | 'secured_financing_id' | 'created_at'>,
): string {
  // Numbered by the length of the history, so after 49 entries comes op50. Ids stay unique only as
  // long as entries aren't removed.
  const id = `op${user.credit_line_operations.length + 1}-${user.id}`
  const created_at = timeText(world.now)
  user.credit_line_operations.push({ id, secured_financing_id: line.id, created_at, ...operation })
  return id
}

/**
 * A line without collateral needs a price for the borrowed asset alone, as every holds for an
 * empty list.
 */
const isPriced = ({ terms }: World, { borrow_asset, collateral }: CreditLine) =>
  hasPrice(terms, borrow_asset) && collateral.every(({ asset }) => hasPrice(terms, asset))

/** A line that can't be valued earns nothing and is never sold off. */
const runningLines = (world: World, user: User) =>
  user.credit_lines.filter((line) => line.status === 'ACTIVE' && isPriced(world, line))

export function accrueInterest(world: World, user: User): void {
  for (const line of runningLines(world, user)) {
    // Taken before the debt grows, so the entry records the LTV and rate that the interest was
    // charged at: 9560.9 on 30000 is stored as 31.86, and then used becomes 9562.47.
    const { interest, payoff, ltv, apr } = figuresOf(world.terms, line)
    // Keeps the history free of empty entries for lines that owe nothing or are in the 0 percent
    // tier.
    if (interest.isZero()) continue
    line.used = plain(payoff)
    enterOperation(world, user, line, {
      type: 'DAILY_INTEREST_ACCRUAL',
      amount: money(line.borrow_asset, interest),
      ltv_percent: percentText(ltv),
      apr_percent: percentText(apr),
    })
  }
}

const endDates = { CLOSED: 'closed_at', REJECTED: 'rejected_at', LIQUIDATED: 'liquidated_at' } as const

/** The collateral comes back to the wallet, unless it has been sold. */
export function endLine(world: World, user: User, line: CreditLine, status: keyof typeof endDates): void {
  // Has to run before the collateral is emptied below, or there would be nothing left to give
  // back.
  if (status !== 'LIQUIDATED')
    for (const { asset, amount } of line.collateral)
      move(world, user, asset, new Decimal(amount), { ...walletTexts.collateral, operation: line.id })

  line.status = status
  line[endDates[status]] = timeText(world.now)
  line.collateral = []
  line.used = '0'
  line.version++
}

export function liquidate(world: World, user: User): void {
  // Reaching the threshold is enough: an LTV of exactly 80 sells the line off. runningLines gives
  // a fresh array, so ending lines inside the loop skips none.
  for (const line of runningLines(world, user))
    if (figuresOf(world.terms, line).ltv.gte(world.terms.lending.liquidation))
      endLine(world, user, line, 'LIQUIDATED')
}

/**
 * Without an id the newest waiting line is taken. The result false tells the caller that nothing
 * waited.
 */
export function decideLine(world: World, user: User, approve: boolean, id?: string): boolean {
  const line = user.credit_lines.findLast((one) => one.status === 'PENDING' && (!id || one.id === id))
  if (!line) return false
  // The collateral left the wallet at confirmation, so approving moves no money.
  if (approve) {
    line.status = 'ACTIVE'
    line.version++
  } else endLine(world, user, line, 'REJECTED')
  return true
}
