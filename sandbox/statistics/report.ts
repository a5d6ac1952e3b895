/*
 * Turns transactions into CSV text under a header line. Rows keep the order they come in, so the
 * caller has to pass the oldest first.
 */
import type { Transaction } from '../world/state.ts'

const COLUMNS = ['Date', 'Type', 'Amount', 'Currency', 'Fee', 'Fee Currency', 'Description', 'ID']

/**
 * Quotes a cell only where a comma, quote or line break would break the row: `a "b"` becomes `"a
 * ""b"""`.
 */
const cell = (text: string): string => (/[",\n\r]/.test(text) ? `"${text.replaceAll('"', '""')}"` : text)

/** One line for each completed transaction, oldest first; what failed and came back never happened. */
export function report(transactions: Transaction[], from?: string, to?: string): string {
  // Both end days are included, as only the first ten characters of the time are compared.
  const lines = transactions
    .filter(({ status, details }) => status === 'completed' && details.short !== 'Refund')
    .filter(
      ({ created_at }) =>
        (!from || created_at.slice(0, 10) >= from) && (!to || created_at.slice(0, 10) <= to),
    )
    .map(({ created_at, details, amount, currency, fee, meta }) => [
      created_at,
      details.short,
      amount,
      currency,
      fee?.value ?? '',
      fee?.asset ?? '',
      details.long,
      meta[0]?.value ?? '',
    ])
  return [COLUMNS, ...lines].map((cells) => cells.map(cell).join(',') + '\n').join('')
}
