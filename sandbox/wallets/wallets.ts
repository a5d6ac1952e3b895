/*
 * Serves the user's wallet: its summary, which statistics.ts offers too, and its transactions,
 * newest first.
 */
import { newestFirst } from './wallet.ts'
import { type Family, signedIn } from '../machinery/endpoints.ts'
import { asset, count, oneOf, optional } from '../machinery/fields.ts'
import { summary } from '../statistics/totals.ts'

/**
 * The period has to be 24H and is not passed on, as summary knows only the change of one day.
 */
export const walletSummary = signedIn({ period: oneOf('24H') }, ({ world, user }) =>
  summary(world.terms, user),
)

export const wallets: Family = {
  base: '/api/product/application/wallets/v1',
  wrapped: true,
  endpoints: {
    'POST wallet/summary': walletSummary,
    'POST wallet/transactions': signedIn(
      { offset: count, limit: count, currency: optional(asset), type: optional(oneOf('credit', 'debit')) },
      ({ user }, { offset, limit, currency, type }) => {
        const records = newestFirst(user.transactions).filter(
          (entry) => (!currency || entry.currency === currency) && (!type || entry.type === type),
        )
        // The count is taken after the filters but before the slice, so it tells a pager how many
        // matches there are.
        return { records: records.slice(offset, offset + limit), count: records.length }
      },
    ),
  },
}
