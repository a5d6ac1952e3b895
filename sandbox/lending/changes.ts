/*
 * Endpoints that draw on an active credit line, repay it, move its collateral or close it. Those
 * built with question work out figures and leave the line as it is; those built with change go
 * through once under their operation id, alter the line and raise its version. Both load the line
 * through activeLine, which refuses a version other than the current one. The arithmetic comes
 * from the figures module, and the checks of funds and limits run before the first write, because
 * the writing steps do not repeat them.
 */
import {
  cutFor,
  figuresOf,
  money,
  pledgedOf,
  repaymentOf,
  type Source,
  withCollateral,
  withdrawable,
} from './figures.ts'
import { endLine, enterOperation, findLine, notEnoughCollateral, walletTexts } from './lines.ts'
import { collateralAsset } from './opening.ts'
import type { CreditLine } from './state.ts'
import { impactView } from './views.ts'
import { type Call, type Endpoint, signedIn } from '../machinery/endpoints.ts'
import {
  amount,
  asset,
  count,
  type Fields,
  oneOf,
  optional,
  type Reader,
  readFields,
  record,
  text,
  type Values,
} from '../machinery/fields.ts'
import { isRecord } from '../machinery/merge.ts'
import { once } from '../machinery/operations.ts'
import { Refusal } from '../machinery/refusal.ts'
import { balanceOf, move, demandFunds } from '../wallets/wallet.ts'
import { type Decimal, plain } from '../world/money.ts'
import type { Terms } from '../world/state.ts'

/**
 * The result is the answer of a question; change ignores it and answers with an empty object.
 */
type Run<F extends Fields> = (call: Call, line: CreditLine, values: Values<F>) => unknown

const lineFields = { secured_financing_id: text, secured_financing_version: count }

/**
 * The endpoint's own fields are read from the raw input in a second pass, since signedIn is given
 * just the common ones. Input that is not a record is read as an empty one.
 */
const readOwn = <F extends Fields>({ input, world }: Call, fields: F) =>
  readFields(fields, isRecord(input) ? input : {}, world.terms)

function activeLine({ user }: Call, named: Values<typeof lineFields>): CreditLine {
  const line = findLine(user, named.secured_financing_id)
  // The version is judged before the status, so a client with an old copy is told to try again
  // even when the line has been closed meanwhile.
  if (line.version !== named.secured_financing_version)
    throw new Refusal('SECURED_FINANCING_VERSION_MISMATCH', {
      message: 'This credit line has changed. Please try again.',
    })
  if (line.status !== 'ACTIVE')
    throw new Refusal('bad_request', { message: 'This credit line is not active.' })
  return line
}

const question = <F extends Fields>(fields: F, run: Run<F>): Endpoint =>
  signedIn(lineFields, (call, named) => {
    const values = readOwn(call, fields)
    return run(call, activeLine(call, named), values)
  })

/** A repeated request is known by its id before its version is judged: by then that is an old one. */
const change = <F extends Fields>(kind: string, fields: F, run: Run<F>): Endpoint =>
  signedIn({ operation_id: text, ...lineFields }, (call, named) => {
    // Read outside once, so a malformed request is refused before its operation id is looked at.
    const values = readOwn(call, fields)
    return once(call, `credit-line/${kind}`, named.operation_id, () => {
      const line = activeLine(call, named)
      run(call, line, values)
      // Raised after run, so a refusal leaves the version as it was. A line at 4 goes to 5, and a
      // new request still naming 4 is refused.
      line.version = named.secured_financing_version + 1
      return {}
    })
  })

/** An amount, or a percentage of whatever the endpoint takes as the whole. */
const size =
  (assetField: Reader<string>): Reader<{ asset: string; of: (whole: Decimal) => Decimal }> =>
  (value, name, terms) => {
    const fields = { asset: assetField, amount: optional(amount), percent: optional(oneOf(10, 25, 50, 100)) }
    const given = record(fields)(value, name, terms)
    // Exactly one of the two must be given; both or neither is refused.
    if ((given.amount === undefined) === (given.percent === undefined))
      throw new Refusal('field_validation_error', { field: name })
    // The size is a function because the whole, such as the available credit, is known only after
    // the line has been loaded.
    return {
      asset: given.asset,
      // A given amount is returned unchanged, even above the whole. With a percentage, 25 percent
      // of 10.01 is 2.5025, which becomes 2.50 at two decimals.
      of: (whole) => given.amount ?? cutFor(terms, whole.times(given.percent ?? 0).div(100), given.asset),
    }
  }

const sum = record({ asset, amount })
const sourceType = oneOf('WALLET', 'COLLATERAL')

function requireBorrowAsset(line: CreditLine, code: string) {
  if (code !== line.borrow_asset)
    throw new Refusal('bad_request', { message: `This credit line is in ${line.borrow_asset}.` })
}

function sourceOf(line: CreditLine, type: Source['type'], code: string): Source {
  // A repayment from the wallet is made in the borrow asset, whatever code was sent.
  if (type === 'WALLET') return { type, asset: line.borrow_asset }
  // An empty code picks the first pledged asset; otherwise btc finds BTC.
  const pledged = line.collateral.find((one) => !code || one.asset === code.toUpperCase())
  if (!pledged) throw notEnoughCollateral()
  return { type, asset: pledged.asset }
}

function repaymentImpact(terms: Terms, line: CreditLine, source: Source, total: Decimal) {
  // The total is in the borrow asset and taken in the source's asset, so the two differ when
  // collateral is sold.
  const { after, taken } = repaymentOf(terms, line, source, total)
  return {
    ...impactView(terms, line, after, money(line.borrow_asset, total)),
    repayment_allocation: { total: money(line.borrow_asset, total) },
    repayment_source: { amount: money(source.asset, taken) },
  }
}

/**
 * Without a part the whole payoff is repaid: the debt plus the day's interest.
 */
function repay({ world, user }: Call, line: CreditLine, source: Source, part?: Decimal) {
  const { used, payoff } = figuresOf(world.terms, line)
  const total = part ?? payoff
  // Worked out before the checks because they need to know what is taken; nothing is stored yet.
  const { after, taken, interest, principal } = repaymentOf(world.terms, line, source, total)

  if (source.type === 'WALLET') demandFunds(user, source.asset, taken)
  else if (taken.greaterThan(pledgedOf(line, source.asset))) throw notEnoughCollateral()
  // A part must stay below the debt: with 100 owed, 99 passes and 100 has to go through the full
  // repayment. A line without debt is refused in both cases.
  if (used.isZero() || part?.gte(used))
    throw new Refusal('bad_request', { message: 'The amount is not less than what is owed.' })

  const owed = (value: Decimal) => money(line.borrow_asset, value)
  // The operation is entered first because the wallet move refers to it.
  const operation = enterOperation(
    world,
    user,
    line,
    part
      ? {
          type: 'PARTIAL_REPAYMENT',
          amount: owed(total),
          interest: owed(interest),
          principal: owed(principal),
        }
      : { type: 'FULL_REPAYMENT', amount: owed(total) },
  )
  // A sale of collateral does not pass through the wallet; the smaller collateral in after is its
  // whole effect.
  if (source.type === 'WALLET')
    move(world, user, source.asset, taken.neg(), { ...walletTexts.repaid, operation })
  // Overwrites just the borrow asset, the debt and the collateral. After a full repayment the line
  // stays active with nothing used until it is closed.
  Object.assign(line, after)
}

function collateralImpact(terms: Terms, line: CreditLine, code: string, added: Decimal) {
  // The change goes into a copy, so the stored line keeps its collateral.
  const collateral = withCollateral(line.collateral, code, added)
  return impactView(terms, line, { ...line, collateral }, money(code, added.abs()))
}

/**
 * The sign of added gives the direction: 2 takes 2 from the wallet and pledges them, -2 releases 2
 * and credits them. Callers must have checked the funds or the withdrawable amount.
 */
function moveCollateral({ world, user }: Call, line: CreditLine, code: string, added: Decimal) {
  const type = added.isNegative() ? 'COLLATERAL_WITHDRAWAL' : 'COLLATERAL_ADDITION'
  const operation = enterOperation(world, user, line, { type, amount: money(code, added.abs()) })
  move(world, user, code, added.neg(), { ...walletTexts.collateral, operation })
  line.collateral = withCollateral(line.collateral, code, added)
}

/**
 * An impact request names the asset directly in the source, a change names it inside the amount;
 * both end in sourceOf.
 */
const askedSource = record({ type: sourceType, asset: text })
// The server prices the source itself: of what the app names only the asset counts, and that may be empty.
const givenSource = record({ type: sourceType, amount: record({ asset: text }) })

export const changes: Record<string, Endpoint> = {
  'POST use/impact': question({ amount: size(asset) }, ({ world: { terms } }, line, asked) => {
    requireBorrowAsset(line, asked.amount.asset)
    // A percentage refers to the credit still available: with 400 available and 100 used, 25
    // percent draws 100 and brings the debt to 200.
    const drawn = asked.amount.of(figuresOf(terms, line).available)
    const after = { ...line, used: plain(drawn.plus(line.used)) }
    return impactView(terms, line, after, money(line.borrow_asset, drawn))
  }),

  'POST use': change('use', { amount: sum }, ({ world, user }, line, { amount: drawn }) => {
    requireBorrowAsset(line, drawn.asset)
    // Drawing exactly what is available is allowed. The check has to come before the operation is
    // entered and the wallet credited.
    if (drawn.amount.greaterThan(figuresOf(world.terms, line).available))
      throw new Refusal('collateral_withdrawal_exceed_max_ltv_error')
    const operation = enterOperation(world, user, line, {
      type: 'USAGE',
      amount: money(drawn.asset, drawn.amount),
    })
    move(world, user, drawn.asset, drawn.amount, { ...walletTexts.borrowed, operation })
    // Kept as plain text, which figuresOf turns back into a Decimal.
    line.used = plain(drawn.amount.plus(line.used))
  }),

  'POST repayment/full/impact': question({ source: askedSource }, ({ world: { terms } }, line, { source }) =>
    repaymentImpact(terms, line, sourceOf(line, source.type, source.asset), figuresOf(terms, line).payoff),
  ),

  'POST repayment/partial/impact': question(
    { source: askedSource, amount: size(asset) },
    ({ world: { terms } }, line, { source, amount: part }) => {
      requireBorrowAsset(line, part.asset)
      // The percentage is taken of the debt alone, without the day's interest that the full payoff
      // includes.
      const total = part.of(figuresOf(terms, line).used)
      return repaymentImpact(terms, line, sourceOf(line, source.type, source.asset), total)
    },
  ),

  'POST repayment/full': change('repayment/full', { source: givenSource }, (call, line, { source }) =>
    repay(call, line, sourceOf(line, source.type, source.amount.asset)),
  ),

  'POST repayment/partial': change(
    'repayment/partial',
    { source: givenSource, amount: sum },
    (call, line, { source, amount: part }) => {
      requireBorrowAsset(line, part.asset)
      repay(call, line, sourceOf(line, source.type, source.amount.asset), part.amount)
    },
  ),

  'POST collateral/add/impact': question(
    { collateral: size(collateralAsset) },
    ({ world, user }, line, { collateral }) =>
      collateralImpact(world.terms, line, collateral.asset, collateral.of(balanceOf(user, collateral.asset))),
  ),

  'POST collateral/withdraw/impact': question(
    { collateral: size(asset) },
    ({ world: { terms } }, line, { collateral }) => {
      // The percentage is of what may be withdrawn now, which can be less than what is pledged.
      // Released amounts are negated because collateralImpact expects a signed change.
      const released = collateral.of(withdrawable(terms, line, collateral.asset))
      return collateralImpact(terms, line, collateral.asset, released.neg())
    },
  ),

  'POST collateral/add': change(
    'collateral/add',
    { collateral: record({ asset: collateralAsset, amount }) },
    (call, line, { collateral }) => {
      if (!call.world.terms.lending.can_add) throw new Refusal('collateral_addmore_disabled')
      // moveCollateral does not look at the balance, so it is demanded here.
      demandFunds(call.user, collateral.asset, collateral.amount)
      moveCollateral(call, line, collateral.asset, collateral.amount)
    },
  ),

  'POST collateral/withdraw': change(
    'collateral/withdraw',
    { collateral: sum },
    (call, line, { collateral }) => {
      const { terms } = call.world
      if (!terms.lending.can_withdraw) throw new Refusal('collateral_withdrawal_disabled')
      // An asset that is not pledged has nothing withdrawable, so it is refused here as well.
      if (collateral.amount.greaterThan(withdrawable(terms, line, collateral.asset)))
        throw new Refusal('collateral_withdrawal_exceed_max_ltv_error')
      moveCollateral(call, line, collateral.asset, collateral.amount.neg())
    },
  ),

  'POST collateral/withdraw/limits': question({ collateral_asset: asset }, ({ world }, line, asked) => ({
    max_withdrawable_collateral: money(
      asked.collateral_asset,
      withdrawable(world.terms, line, asked.collateral_asset),
    ),
  })),

  'POST close': change('close', {}, ({ world, user }, line) => {
    // Only the debt must be gone; collateral may still be pledged when the line ends.
    if (!figuresOf(world.terms, line).used.isZero())
      throw new Refusal('SECURED_FINANCING_NOT_REPAID', { message: 'This credit line has not been repaid.' })
    endLine(world, user, line, 'CLOSED')
  }),
}
