/*
 * Pages through the transactions of the selected card. `useInfiniteScroll` calls `fetchPage` for
 * its pages and is given the error alert for failures, while `PagedList` draws the rows, the
 * separators and the empty state.
 */
import { StyleSheet } from 'react-native'

import { useInfiniteScroll, type PageRequest } from '@/core/hooks/useInfiniteScroll'
import { useAppDispatch } from '@/core/state'
import { useError } from '@/ui/feedback/useError'
import { contentColumn } from '@/ui/layout/contentWidth'
import { ListSeparatorComponent } from '@/ui/lists/ListSeparatorComponent'
import { PagedList } from '@/ui/lists/PagedList'
import { SearchEmpty } from '@/ui/sheets/SearchEmpty'

import { CardTransactionsListItem } from './CardTransactionsListItem'
import { fetchCardTransactions } from '../data/cardActions'
import { useSelectedCardId } from '../data/useSelectedCardId'

export function CardTransactionsScreen() {
  const cardId = useSelectedCardId()
  // Another card gets a new list, so its pages are not mixed with those already loaded for the
  // previous one.
  return <CardTransactionsList key={cardId} cardId={cardId} />
}

function CardTransactionsList({ cardId }: { cardId: string | null }) {
  const dispatch = useAppDispatch()
  const { errorAlert } = useError()

  async function fetchPage({ page, page_size }: PageRequest) {
    // An empty result with a count of 0 stands in for a request that would have no card to name.
    if (cardId === null) return { records: [], count: 0 }
    // Pages count from 1 and the request takes an offset: page 3 at a size of 20 starts at 40.
    const request = { card_id: cardId, offset: (page - 1) * page_size, limit: page_size }
    // `unwrap` makes a failed fetch reject, so it reaches the scroll hook as an error and is not
    // read as a page.
    const { transactions, count } = await dispatch(fetchCardTransactions(request)).unwrap()
    return { records: transactions, count }
  }
  const list = useInfiniteScroll(fetchPage, errorAlert)

  return (
    <PagedList
      list={list}
      keyExtractor={({ transaction_id }) => transaction_id}
      renderItem={({ item }) => <CardTransactionsListItem transaction={item} />}
      ItemSeparatorComponent={Separator}
      empty={<SearchEmpty />}
      onEndReachedThreshold={0.2}
      contentContainerStyle={styles.list}
    />
  )
}

/**
 * Kept outside the component so that its identity is stable; created during render, it would be a
 * new component type and remount the separators.
 */
const Separator = () => <ListSeparatorComponent color="background" inset={8} />

const styles = StyleSheet.create({
  list: { ...contentColumn, paddingHorizontal: 12 },
})
