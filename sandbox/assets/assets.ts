/*
 * Answers requests for asset details, prices and price charts from the terms of the world. Prices
 * go through one conversion step, which yields null when there is no rate; price lists pass that
 * on for the single item, while a chart is refused. Charts are not recorded anywhere: they are
 * computed on request from the present price and the asset's daily change, so equal input gives
 * equal points.
 */
import { type Family, signedIn, type Visit } from '../machinery/endpoints.ts'
import { asset, count, listOf, oneOf, optional, record, text } from '../machinery/fields.ts'
import { Refusal } from '../machinery/refusal.ts'
import { DAY, MINUTE } from '../world/durations.ts'
import { Decimal, plain } from '../world/money.ts'
import { convert, equivalent, priceText } from '../world/prices.ts'
import type { Asset, Terms, User } from '../world/state.ts'
import { timeText } from '../world/state.ts'

const info = (code: string, { name, ticker, scopes }: Asset, { origin }: Visit) => ({
  asset: code,
  asset_name: name,
  ticker_name: ticker,
  logos: { size_128: `${origin}/sandbox/pictures/${code}.png` },
  params: {},
  scopes,
})

/**
 * Null is kept apart because Number(null) would turn an unknown change into 0.
 */
const changes = ({ change }: Asset) => ({ percent_change_1d: change === null ? null : Number(change) })

/**
 * One scope in common is enough, and an empty list of wanted scopes matches nothing.
 */
const inScopes = ({ scopes }: Asset, wanted: string[]): boolean =>
  scopes.some((scope) => wanted.includes(scope))

function description(
  code: string,
  asset: Asset,
  { terms, user, origin }: { terms: Terms; user: User; origin: string },
) {
  const { supply, total_supply, contracts } = asset
  const cap = supply === null ? null : equivalent(terms, user, { asset: code, amount: supply })
  // Market data needs the supply, a price for it and the total supply; if one is missing, the
  // whole block is left out. A cap of zero still counts, as a Decimal object is truthy.
  const market = cap &&
    total_supply !== null && {
      market_cap: { asset: user.display_currency, amount: plain(cap) },
      circulating_supply: { asset: code, amount: supply },
      total_supply: { asset: code, amount: total_supply },
    }
  if (!market && !contracts.length) return undefined
  // Logo paths that start with a slash get the origin in front, others stay as they are.
  return {
    ...(market && { market_data: market }),
    contracts: contracts.map((contract) => ({
      ...contract,
      platform_logo: contract.platform_logo.replace(/^\//, `${origin}/`),
    })),
  }
}

/**
 * The price of one unit of from, counted in to, or null without a rate.
 */
const price = (terms: Terms, from: string, to: string): string | null => {
  const value = convert(terms, new Decimal(1), from, to)
  return value && priceText(value)
}

// Number of points, the time between two, and how far the price has gone compared with the last day.
const intervals = {
  '1H': [60, MINUTE, 0.1],
  '1D': [96, 15 * MINUTE, 1],
  '1W': [84, 120 * MINUTE, 2],
  '1M': [30, DAY, 3],
  '3M': [90, DAY, 4],
  '6M': [26, 7 * DAY, 5],
  '1Y': [52, 7 * DAY, 6],
  '2Y': [104, 7 * DAY, 7],
  '5Y': [60, 30 * DAY, 8],
} satisfies Record<string, [number, number, number]>

const quotes = signedIn(
  { asset, interval: oneOf('1H', '1D', '1W', '1M', '3M', '6M', '1Y', '2Y', '5Y') },
  ({ world, user }, { asset: code, interval }) => {
    const present = convert(world.terms, new Decimal(1), code, user.display_currency)
    if (!present) throw new Refusal('no_rate_error', { params: { base: code, quote: user.display_currency } })
    // For 1W that is 84 points, two hours apart, or seven days, with twice the daily change: an
    // asset that rose 3 percent today shows 6 for the week.
    const [points, apart, factor] = intervals[interval]
    // An unknown change counts as 0, which gives a level line.
    const percent = new Decimal(world.terms.assets[code]?.change ?? 0).times(factor)
    // Works back from the present price to the start: 110 after a rise of 10 percent began at 110
    // / 1.1 = 100.
    const first = present.div(percent.div(100).plus(1))
    // There is one step fewer than points. Dividing by it lets the line reach the present price
    // exactly at the last point.
    const last = points - 1
    return {
      quotes: Array.from({ length: points }, (_, i) => {
        // A straight line with a ripple.
        const line = first.plus(present.minus(first).times(i).div(last))
        // The ripple moves a point by at most 1 percent of the line. The first point has none, as
        // the sine of 0 is 0, and the last is set to the present price so that it agrees with
        // current_price.
        const value = i === last ? present : line.times(new Decimal(Math.sin(i)).div(100).plus(1))
        // Times count back from now: the first of 60 points in 1H lies 59 minutes ago.
        return { at: timeText(world.now - (last - i) * apart), price: priceText(value) }
      }),
      current_price: priceText(present),
      current_percent_change: plain(percent),
    }
  },
)

const named = record({ asset: text })

export const assets: Family = {
  base: '/api/product/application/assets',
  wrapped: true,
  endpoints: {
    'POST v1/assets/info': signedIn({ scopes: listOf(text), asset: named }, (call, { asset }) => {
      const { terms } = call.world
      // Lets btc find BTC, as the terms are looked up by codes in capitals.
      const code = asset.asset.toUpperCase()
      const found = terms.assets[code]
      if (!found) throw new Refusal('object_doesnt_exists')
      const more = description(code, found, { terms, user: call.user, origin: call.origin })
      return { asset: { ...info(code, found, call), ...(more && { description: more }) } }
    }),
    'POST v2/assets/info/batch': signedIn(
      {
        scopes: listOf(text),
        assets: listOf(named),
        equivalent: optional(oneOf('USD', 'EUR', 'GBP', 'BTC', 'ETH', 'USDT')),
      },
      (call, { scopes, assets, equivalent }) => {
        const wanted = assets.map((one) => one.asset.toUpperCase())
        // Runs over the terms, not over the request: the answer has their order, a code asked for
        // twice appears once, and an unknown one is left out without an error.
        const list = Object.entries(call.world.terms.assets)
          .filter(([code, asset]) => wanted.includes(code) && inScopes(asset, scopes))
          .map(([code, asset]) => ({
            ...info(code, asset, call),
            ...(equivalent && { changes: changes(asset) }),
          }))
        return { list }
      },
    ),
    'POST v2/assets/info/list': signedIn(
      { scopes: listOf(text), limit: count, offset: optional(count), search: optional(text) },
      (call, { scopes, limit, offset = 0, search = '' }) => {
        // An empty search is part of every name, so it filters nothing.
        const part = search.toLowerCase()
        const found = Object.entries(call.world.terms.assets).filter(
          ([code, asset]) =>
            inScopes(asset, scopes) &&
            [code, asset.ticker, asset.name].some((name) => name.toLowerCase().includes(part)),
        )
        const list = found.slice(offset, offset + limit).map(([code, asset]) => info(code, asset, call))
        // The count covers all matches, not just this page: with 25 found, an offset of 20 and a
        // limit of 10, the list has 5 and the count is 25.
        return { list, count: found.length }
      },
    ),
    'POST v1/assets/prices': signedIn(
      { items: listOf(record({ from_asset: asset, to_asset: asset })) },
      ({ world }, { items }) => ({
        items: items.map(({ from_asset, to_asset }) => {
          // A pair without a rate is marked in its own item, so the other pairs still get their
          // prices.
          const value = price(world.terms, from_asset, to_asset)
          return { from_asset, to_asset, price: value, error: value === null ? 'no_rate_error' : null }
        }),
      }),
    ),
    'POST v1/assets/prices/batch': signedIn(
      { assets: listOf(record({ asset })) },
      ({ world: { terms }, user }, { assets }) => ({
        list: assets.map(({ asset: code }) => {
          const found = terms.assets[code]
          return {
            asset: { asset: code },
            current_price: price(terms, code, user.display_currency),
            changes: found ? changes(found) : { percent_change_1d: null },
          }
        }),
      }),
    ),
    'POST v1/assets/quotes': quotes,
  },
}
