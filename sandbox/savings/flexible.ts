/*
 * Runs the savings accounts that can be paid into and emptied at will. Deposits and withdrawals
 * are checked first and then go through transfer, which changes the wallet, the position and the
 * history together. Daily interest is added to the position itself and doesn't touch the wallet.
 */
import { demandCurrency, demandMinimum, note, type Sent, withEquivalent } from './ledger.ts'
import { Refusal } from '../machinery/refusal.ts'
import { demandFunds, move } from '../wallets/wallet.ts'
import { cut, Decimal, plain } from '../world/money.ts'
import { type FlexTariff, nextNumber, type Terms, type User, type World } from '../world/state.ts'

/**
 * A tariff the user never used reads as zero; nothing is stored until money moves.
 */
const positionOf = (user: User, tariff: FlexTariff) =>
  user.savings.flexible[tariff.id] ?? { balance: '0', interest: '0' }

export function flexibleAccount(terms: Terms, user: User, tariff: FlexTariff) {
  const { balance, interest } = positionOf(user, tariff)
  const pair = (amount: string) => withEquivalent(terms, user, { asset: tariff.currency, amount })
  return { tariff, position: { balance: pair(balance), interest: pair(interest) } }
}

/** Moves an amount from the wallet into the account; a negative one back. */
function transfer(world: World, user: User, tariff: FlexTariff, amount: Decimal): void {
  const position = positionOf(user, tariff)
  const operation = `sv_${nextNumber(world, 'savings')}`
  // The wallet gets the opposite sign: a deposit of 50 moves -50 here and adds 50 to the balance
  // below.
  move(world, user, tariff.currency, amount.negated(), {
    short: 'Savings',
    long: 'Flexible savings',
    operation,
  })
  user.savings.flexible[tariff.id] = { ...position, balance: plain(amount.plus(position.balance)) }
  note(world, user, tariff.id, amount.isNegative() ? 'WITHDRAWAL' : 'DEPOSIT', {
    asset: tariff.currency,
    amount: amount.abs(),
  })
}

export function depositFlexible(world: World, user: User, tariff: FlexTariff, sent: Sent): void {
  demandCurrency(tariff, sent)
  demandMinimum(sent.amount, tariff.min_deposit.amount)
  demandFunds(user, sent.asset, sent.amount)
  transfer(world, user, tariff, sent.amount)
}

export function withdrawFlexible(world: World, user: User, tariff: FlexTariff, sent: Sent): void {
  demandCurrency(tariff, sent)
  const rest = new Decimal(positionOf(user, tariff).balance).minus(sent.amount)
  if (rest.lessThan(0)) throw new Refusal('no_enough_funds', { field: 'amount' })
  // Emptying the account is allowed whatever the minimum. Otherwise both the amount taken and the
  // rest must reach it: taking 195 of 200 is judged by the 5 left behind.
  if (!rest.isZero()) demandMinimum(Decimal.min(sent.amount, rest), tariff.min_withdrawal.amount)
  transfer(world, user, tariff, sent.amount.negated())
}

export function payDailyInterest(world: World, user: User): void {
  for (const tariff of world.terms.savings.flexible) {
    const { balance, interest } = positionOf(user, tariff)
    const decimals = world.terms.assets[tariff.currency]?.decimals ?? 8
    // The rate is a yearly percentage, hence 365 times 100. The balance includes earlier interest,
    // so it compounds.
    const amount = cut(new Decimal(balance).times(tariff.apy).div(36500), decimals)
    // Without this, an empty account would gain a history entry of zero every night.
    if (amount.isZero()) continue
    // Interest counts twice: in the balance that can be withdrawn and in the running total earned.
    user.savings.flexible[tariff.id] = {
      balance: plain(amount.plus(balance)),
      interest: plain(amount.plus(interest)),
    }
    note(world, user, tariff.id, 'INTEREST_ACCRUAL', { asset: tariff.currency, amount })
  }
}
