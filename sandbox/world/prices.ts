import { Decimal, plain, round } from './money.ts'
import type { Money, Terms, User } from './state.ts'

/** The price of one asset in another, times an amount; null without a price. Divides last, so that nothing is lost. */
export function convert(terms: Terms, amount: Decimal, from: string, to: string): Decimal | null {
  const [price, target] = [terms.assets[from]?.price, terms.assets[to]?.price]
  if (price === null || price === undefined || target === null || target === undefined) return null
  return amount.times(price).div(target)
}

/** Prices are shown with ten digits. */
export const priceText = (price: Decimal): string => plain(price.toSignificantDigits(10, Decimal.ROUND_DOWN))

export const roundFor = (terms: Terms, value: Decimal, asset: string): Decimal =>
  round(value, terms.assets[asset]?.decimals ?? 2)

/** What an amount is worth in the user's display currency. */
export function equivalent(terms: Terms, user: User, { asset, amount }: Money): Decimal | null {
  const value = convert(terms, new Decimal(amount), asset, user.display_currency)
  return value && roundFor(terms, value, user.display_currency)
}
