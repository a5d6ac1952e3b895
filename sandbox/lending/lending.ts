/*
 * Joins opening, changing and reading credit lines into one family of endpoints and hooks up what
 * happens to them without a request. The reading is done here: a line is looked up among the
 * user's own and passed through lineView, which works out its figures from the current terms.
 * Interest at midnight, selling off at review and the decision on a waiting line are left to the
 * functions that change lines.
 */
import { changes } from './changes.ts'
import { accrueInterest, decideLine, findLine, isOpen, liquidate } from './lines.ts'
import { opening } from './opening.ts'
import { seedLines } from './seed.ts'
import type { CreditLine } from './state.ts'
import { lineView } from './views.ts'
import { type Family, signedIn } from '../machinery/endpoints.ts'
import { count, optional, text } from '../machinery/fields.ts'
import { Refusal } from '../machinery/refusal.ts'
import { newestFirst } from '../wallets/wallet.ts'

const lines = (belongs: (line: CreditLine) => boolean) =>
  signedIn({ limit: count, offset: count }, ({ world, user }, { limit, offset }) => {
    // The total is counted before the page is cut, so an offset past the end gives an empty list
    // with the full count.
    const all = newestFirst(user.credit_lines.filter(belongs))
    return {
      list: all.slice(offset, offset + limit).map((line) => lineView(world.terms, line)),
      count: all.length,
    }
  })

export const lending: Family = {
  base: '/api/product/application/lending/v1/lending/secured-financing',
  wrapped: true,
  endpoints: {
    ...opening,
    ...changes,
    'POST list': lines(isOpen),
    'POST archive': lines((line) => !isOpen(line)),
    'POST one': signedIn({ id: text }, ({ world, user }, { id }) => ({
      secured_financing: lineView(world.terms, findLine(user, id)),
    })),
    'POST operations/list': signedIn(
      { limit: count, offset: optional(count), secured_financing_id: optional(text) },
      ({ user }, { limit, offset = 0, secured_financing_id: id }) => {
        // An unknown id is refused, whereas a missing one lists the operations of all the user's
        // lines.
        const line = id === undefined ? undefined : findLine(user, id)
        const all = newestFirst(user.credit_line_operations).filter(
          (operation) => !line || operation.secured_financing_id === line.id,
        )
        return { list: all.slice(offset, offset + limit), count: all.length }
      },
    ),
    'POST operations/one': signedIn({ operation_id: text }, ({ user }, { operation_id }) => {
      // The search covers the user's own entries, so an id from another user's history is refused
      // like an unknown one.
      const operation = user.credit_line_operations.find(({ id }) => id === operation_id)
      if (!operation) throw new Refusal('object_doesnt_exists')
      return { operation }
    }),
  },
  start: seedLines,
  midnight(world) {
    for (const user of world.users) accrueInterest(world, user)
  },
  review(world) {
    for (const user of world.users) liquidate(world, user)
  },
  decide: { 'credit-line': decideLine },
}
