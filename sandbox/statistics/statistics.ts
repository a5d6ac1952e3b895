/*
 * Serves totals and a downloadable report to the signed-in user. The figures come from totals.ts
 * and the rows from report.ts; what is done here is to check the report's format and dates and to
 * wrap its text as a file. walletSummary is the same endpoint that wallets.ts serves under its own
 * base.
 */
import { report } from './report.ts'
import { earnTotals, homeTotals } from './totals.ts'
import { type Family, signedIn } from '../machinery/endpoints.ts'
import { optional, text } from '../machinery/fields.ts'
import { Refusal } from '../machinery/refusal.ts'
import { Reply } from '../machinery/reply.ts'
import { newestFirst } from '../wallets/wallet.ts'
import { walletSummary } from '../wallets/wallets.ts'

const formats = ['koinly', 'cointracking', 'coinledger']

const isDay = (text: string): boolean => {
  const time = Date.parse(`${text}T00:00:00Z`)
  // The NaN test must stand before toISOString, which throws for an invalid date. Comparing the
  // text back catches days that roll over, such as 30 February becoming 2 March.
  return (
    /^\d{4}-\d\d-\d\d$/.test(text) && !Number.isNaN(time) && new Date(time).toISOString().startsWith(text)
  )
}

const walletReport = signedIn(
  { date_from: optional(text), date_to: optional(text) },
  ({ user, path: { format = '' } }, { date_from, date_to }) => {
    if (!formats.includes(format)) throw new Refusal('object_doesnt_exists')
    const dates = [date_from, date_to].filter((date) => date !== undefined)
    // No date means all time and two mean a range; one alone is refused.
    if (dates.length === 1 || !dates.every(isDay)) throw new Refusal('invalid_date_format')
    const name = [format, ...(dates.length ? dates : ['all_time'])].join('_')
    // newestFirst returns a new array, so reversing it in place leaves the user's own list alone.
    return new Reply(report(newestFirst(user.transactions).reverse(), date_from, date_to), {
      type: 'text/csv; charset=utf-8',
      headers: { 'Content-Disposition': `attachment; filename="${name}.csv"` },
    })
  },
)

export const statistics: Family = {
  base: '/api/product/application/stats/v1',
  wrapped: true,
  endpoints: {
    'POST home/total-balance': signedIn({}, ({ world, user }) => homeTotals(world.terms, user)),
    'POST earn/total-balance': signedIn({}, ({ world, user }) => earnTotals(world.terms, user)),
    'POST wallet/summary': walletSummary,
    'POST portfolio/history': signedIn({}, () => ({ history: [] })),
    'POST wallet/report/{format}': walletReport,
  },
}
