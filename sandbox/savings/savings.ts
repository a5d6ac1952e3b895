/*
 * Connects the savings endpoints to the flexible and fixed accounts. Requests are parsed by the
 * field schemas, tariffs and accounts are looked up by id, and the work is passed on to the
 * functions that check and move money. Deposits and their preview go through verified, the other
 * endpoints through signedIn. Time drives the rest: each midnight pays flexible interest, and the
 * end of a wait matures a fixed account. Since histories are stored by tariff id for both kinds,
 * the fixed list has to pick out its own.
 */
import { depositFixed, fixedAccount, mature, previewFixed } from './fixed.ts'
import { depositFlexible, flexibleAccount, payDailyInterest, withdrawFlexible } from './flexible.ts'
import { byId, page } from './ledger.ts'
import { seedSavings } from './seed.ts'
import { type Call, type Family, signedIn, verified } from '../machinery/endpoints.ts'
import { amount, asset, count, flag, oneOf, optional, record, text } from '../machinery/fields.ts'
import { Refusal } from '../machinery/refusal.ts'
import { earnTotals, worth } from '../statistics/totals.ts'
import { plain } from '../world/money.ts'
import type { Money } from '../world/state.ts'

const transfer = { tariff_id: text, amount: record({ asset, amount }) }
const paging = { offset: count, limit: count, type: optional(text) }

/**
 * Adds up amounts of different assets as one sum in the user's display currency.
 */
const total = ({ world, user }: Call, parts: { value: Money }[]): Money => {
  const amounts = parts.map(({ value }) => value)
  return { asset: user.display_currency, amount: plain(worth(world.terms, user, amounts)) }
}

/**
 * Without a currency the whole list is returned.
 */
const ofCurrency = <T extends { currency: string }>(tariffs: T[], currency?: string) =>
  tariffs.filter((tariff) => !currency || tariff.currency === currency)

/**
 * A tariff without any transactions has no history yet, hence the empty default.
 */
const ofType = <T extends { type: string }>(history: T[] = [], type?: string) =>
  history.filter((entry) => !type || entry.type === type)

/**
 * Looks among the flexible tariffs alone, so the id of a fixed one is refused as unknown.
 */
const flexTariff = ({ world }: Call, id: string) => byId(world.terms.savings.flexible, id)

export const savings: Family = {
  base: '/api/product/application/savings/v1',
  wrapped: true,
  endpoints: {
    'POST tariffs/flex/list': signedIn({ currency: optional(asset) }, ({ world }, { currency }) => ({
      tariffs: ofCurrency(world.terms.savings.flexible, currency),
    })),
    'POST tariffs/fixed/list': signedIn({ currency: optional(asset) }, ({ world, user }, { currency }) => ({
      tariffs: ofCurrency(world.terms.savings.fixed, currency),
      individual_tariffs: ofCurrency(user.savings.individual_tariffs, currency),
    })),

    'POST accounts/flex/list': signedIn({}, (call) => {
      const { terms } = call.world
      // Goes by the tariffs on offer, so one the user never used appears with zeros.
      const accounts = terms.savings.flexible.map((tariff) => flexibleAccount(terms, call.user, tariff))
      // Sums the raw values, not the equivalents already worked out for each account.
      const sum = (part: 'balance' | 'interest') =>
        total(
          call,
          accounts.map(({ position }) => position[part]),
        )
      return { accounts, total_balance_eq: sum('balance'), total_interest_eq: sum('interest') }
    }),
    'POST accounts/flex/get': signedIn({ tariff_id: text, period: oneOf('ALL') }, (call, { tariff_id }) => ({
      account: flexibleAccount(call.world.terms, call.user, flexTariff(call, tariff_id)),
    })),
    'POST accounts/flex/deposit': verified(transfer, (call, { tariff_id, amount }) =>
      depositFlexible(call.world, call.user, flexTariff(call, tariff_id), amount),
    ),
    'POST accounts/flex/withdraw': signedIn(transfer, (call, { tariff_id, amount }) =>
      withdrawFlexible(call.world, call.user, flexTariff(call, tariff_id), amount),
    ),
    'POST transactions/flex/list': signedIn(
      { tariff_id: text, ...paging },
      (call, { tariff_id, offset, limit, type }) =>
        page(ofType(call.user.savings.transactions[flexTariff(call, tariff_id).id], type), offset, limit),
    ),

    'POST accounts/fixed/list': signedIn({ status: optional(text) }, (call, { status }) => {
      const accounts = call.user.savings.fixed.filter((account) => !status || account.status === status)
      // Money already paid back mustn't count. With the seed, the interest total covers 35 and not
      // 39.5, and a list filtered by 'MATURED' has totals of zero.
      const active = accounts.filter((account) => account.status === 'ACTIVE')
      const sum = (part: 'principal' | 'interest') =>
        total(
          call,
          active.map((account) => account[part]),
        )
      // New accounts are appended, so reversing puts the latest first; toReversed leaves the
      // stored order alone.
      return {
        accounts: accounts.toReversed().map((account) => fixedAccount(call.world.terms, call.user, account)),
        total_principal_eq: sum('principal'),
        total_interest_eq: sum('interest'),
      }
    }),
    'POST accounts/fixed/get': signedIn({ account_id: text }, ({ world, user }, { account_id }) => ({
      account: fixedAccount(world.terms, user, byId(user.savings.fixed, account_id)),
    })),
    'POST accounts/fixed/deposit/preview': verified(transfer, (call, { tariff_id, amount }) =>
      previewFixed(call, tariff_id, amount),
    ),
    'POST accounts/fixed/deposit': verified(
      { ...transfer, apr: text, period: text, operation_id: text, auto_renew: flag },
      depositFixed,
    ),
    'POST accounts/fixed/toggle-auto-renew': signedIn(
      { account_id: text, auto_renew: flag },
      ({ user }, choice) => {
        // Searches the caller's own accounts, so another user's id counts as unknown.
        const account = byId(user.savings.fixed, choice.account_id)
        // The choice matters only until the term ends, so a matured account refuses it.
        if (account.status !== 'ACTIVE') throw new Refusal('schedule_status_error')
        // Changes the stored account, where the flag is read at maturity; it can be switched until
        // then.
        account.auto_renew = choice.auto_renew
        return choice
      },
    ),
    'POST transactions/fixed/list': signedIn(
      { tariff_id: optional(text), ...paging },
      ({ user }, { tariff_id, offset, limit, type }) => {
        // Several accounts can share a tariff, and so one history; the set keeps its entries from
        // being listed once per account.
        const used = new Set(user.savings.fixed.map((account) => account.tariff_id))
        // Joins the histories tariff by tariff. They are out of order in time at this point, which
        // page puts right by sorting.
        const history = [...used]
          .filter((id) => !tariff_id || id === tariff_id)
          .flatMap((id) => user.savings.transactions[id] ?? [])
        // The type is filtered before paging, so count is the number of matching entries.
        return page(ofType(history, type), offset, limit)
      },
    ),

    'POST accounts/summary': signedIn({}, ({ world, user }) => {
      // These totals come from the statistics, which name their own currency.
      const { eq_asset, total_balance, total_earned } = earnTotals(world.terms, user)
      return {
        total_balance_eq: { asset: eq_asset, amount: total_balance },
        total_interest_eq: { asset: eq_asset, amount: total_earned },
      }
    }),
  },
  start: seedSavings,
  // Runs through the users of the world; those with nothing saved gain no entries.
  midnight: (world) => world.users.forEach((user) => payDailyInterest(world, user)),
  ended: { savings: (world, user, { id }) => mature(world, user, id) },
}
