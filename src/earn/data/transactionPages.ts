import { list, mapped, number, optional, record, type Reader } from '@/core/api/readers'
import type { PageRequest } from '@/core/hooks/useInfiniteScroll'

/** How many transactions a details screen shows. */
export const LATEST_COUNT = 5

/** An answer with one page of a history; `count` is that of all pages together. */
export function transactionsAnswer<Transaction>(transaction: Reader<Transaction>) {
  return mapped(record({ transactions: list(transaction), count: optional(number) }), (answer) => ({
    transactions: answer.transactions,
    count: answer.count ?? answer.transactions.length,
  }))
}

export interface HeldTransactions<Transaction> {
  items: Transaction[]
  count: number
}

export interface Paging {
  offset?: number
  limit?: number
}

export const toPaging = ({ page, page_size }: PageRequest) => ({
  offset: (page - 1) * page_size,
  limit: page_size,
})

/** The few newest transactions are kept apart, so that paging through the history leaves them alone. */
export const asksForLatest = ({ offset = 0, limit }: Paging = {}): boolean =>
  offset === 0 && limit !== undefined && limit > 0 && limit <= LATEST_COUNT

/** A first page takes the place of what is held, any other follows it. */
export function withPage<Transaction>(
  held: HeldTransactions<Transaction>,
  { transactions, count }: { transactions: Transaction[]; count: number },
  { offset = 0 }: Paging = {},
): HeldTransactions<Transaction> {
  return { items: offset > 0 ? [...held.items, ...transactions] : transactions, count }
}
