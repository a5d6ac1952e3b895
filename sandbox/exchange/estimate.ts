/*
 * Calculates what an exchange costs and yields at the current prices, without changing anything.
 * An estimate passes the check of the pair first, then the limits, and then the amounts are worked
 * out from whichever side was given. Conversions run through worth, which refuses unusable rates.
 */
import { Refusal } from '../machinery/refusal.ts'
import { cut, Decimal, plain } from '../world/money.ts'
import { convert, priceText } from '../world/prices.ts'
import type { Terms } from '../world/state.ts'

export interface Wish {
  from: string
  to: string
  /** The side whose amount was given. */
  fixed: 'from' | 'to'
  /**
   * Counted in the currency that "fixed" points to, which is why wish[fixed] gives its code.
   */
  amount: Decimal
}

/**
 * Two assets within one group cannot be exchanged: EUR to USD is refused, EUR to USDT passes this
 * check.
 */
const notWithEachOther = [
  ['EUR', 'GBP', 'USD'],
  ['USDT', 'USDC'],
]

/**
 * Missing, infinite and zero values are refused here, so callers may divide by the result.
 */
function worth(terms: Terms, amount: Decimal, from: string, to: string): Decimal {
  const value = convert(terms, amount, from, to)
  if (!value?.isFinite() || value.isZero())
    throw new Refusal('no_rate_error', { params: { base: from, quote: to } })
  return value
}

export const marketPrice = (terms: Terms, from: string, to: string) => ({
  amount: priceText(worth(terms, new Decimal(1), from, to)),
})

const decimalsOf = (terms: Terms, asset: string) => terms.assets[asset]?.decimals ?? 8

function checkPair(terms: Terms, { from, to }: Wish) {
  if (from === to || notWithEachOther.some((group) => group.includes(from) && group.includes(to)))
    throw new Refusal('cannot_exchange_error', { params: { base: from, quote: to } })
  const currency = [from, to].find((asset) => terms.exchange.disabled.includes(asset))
  if (currency) throw new Refusal('exchange_disabled', { params: { currency } })
}

function checkLimits(terms: Terms, amount: Decimal, currency: string) {
  const { min, max } = terms.exchange
  const euros = worth(terms, amount, currency, 'EUR')
  if (euros.lessThan(min)) throw new Refusal('AMOUNT_BELOW_ALLOWED_MINIMUM')
  if (euros.greaterThan(max)) {
    // Cut and not rounded, so the amount named in the refusal does not lie above the limit.
    const most = cut(worth(terms, new Decimal(max), 'EUR', currency), decimalsOf(terms, currency))
    throw new Refusal('exchange_max', { params: { exchange_max: plain(most), currency } })
  }
}

/** What an exchange would take and give now. The fee is taken off what is bought. */
export function estimate(terms: Terms, wish: Wish) {
  const { from, to, fixed, amount } = wish
  checkPair(terms, wish)
  const market_price = marketPrice(terms, from, to)
  checkLimits(terms, amount, wish[fixed])

  // A fee of 0.5 percent gives 0.995.
  const kept = new Decimal(100).minus(terms.exchange.fee_percent).div(100)
  // What would be bought without a fee. To receive 0.25 at 0.995, 0.25125628… must be bought.
  const gross = fixed === 'from' ? worth(terms, amount, from, to) : amount.div(kept)
  const received =
    fixed === 'from' ? cut(worth(terms, amount.times(kept), from, to), decimalsOf(terms, to)) : amount
  // The paid side is rounded up and the received side cut, so rounding does not shave the fee:
  // 837.5209… becomes 837.53.
  const paid =
    fixed === 'from'
      ? amount
      : worth(terms, amount, to, from).div(kept).toDecimalPlaces(decimalsOf(terms, from), Decimal.ROUND_UP)

  return {
    from: { asset: from, amount: plain(paid) },
    to: { asset: to, amount: plain(received) },
    fee: { asset: to, amount: plain(cut(gross.minus(received), decimalsOf(terms, to))) },
    market_price,
    average_price: { amount: priceText(received.div(paid)) },
  }
}
