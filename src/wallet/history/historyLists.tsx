import type { ReactElement } from 'react'
import { StyleSheet } from 'react-native'

import { useInfiniteScroll, type PagedRecords, type PageRequest } from '@/core/hooks/useInfiniteScroll'
import { useAppDispatch } from '@/core/state'
import { navigateToWalletHistoryPaymentDetails } from '@/shell/navigation'
import { Loading } from '@/ui/controls/Loading'
import { UiTouchable } from '@/ui/controls/UiTouchable'
import { useError } from '@/ui/feedback/useError'
import { ListSeparatorComponent } from '@/ui/lists/ListSeparatorComponent'
import { PagedList } from '@/ui/lists/PagedList'
import { SearchEmpty } from '@/ui/sheets/SearchEmpty'

import { PaymentsListItem } from './PaymentsListItem'
import { fetchPayments, fetchTransactions } from '../data/finance/financeActions'
import { openTransaction } from '../parts/openTransaction'
import { TransactionsListItem } from '../parts/TransactionsListItem'

interface ListProps {
  /** Only this asset's entries. */
  currency?: string
  /** The page is the one in view. */
  active?: boolean
}

export function TransactionsList({ currency, active }: ListProps) {
  const dispatch = useAppDispatch()

  return (
    <HistoryList
      active={active}
      fetchPage={(page) => dispatch(fetchTransactions({ ...page, currency })).unwrap()}
      draw={(item) => <TransactionsListItem item={item} />}
      onOpen={openTransaction}
      itemTestID="wallet-transaction"
    />
  )
}

export function PaymentsList({ currency, active }: ListProps) {
  const dispatch = useAppDispatch()

  return (
    <HistoryList
      active={active}
      fetchPage={(page) => dispatch(fetchPayments({ ...page, currency })).unwrap()}
      draw={(item) => <PaymentsListItem item={item} />}
      onOpen={({ public_id }) => navigateToWalletHistoryPaymentDetails(public_id)}
      itemTestID="wallet-payment"
    />
  )
}

interface HistoryListProps<Item> {
  active?: boolean
  fetchPage: (page: PageRequest) => Promise<PagedRecords<Item>>
  draw: (item: Item) => ReactElement
  onOpen: (item: Item) => void
  itemTestID: string
}

function HistoryList<Item>({ active = true, fetchPage, draw, onOpen, itemTestID }: HistoryListProps<Item>) {
  const { errorAlert } = useError()
  const list = useInfiniteScroll(fetchPage, errorAlert)

  if (!list.isReady) return <Loading />
  return (
    <PagedList
      list={list}
      inView={active}
      keyExtractor={(_, index) => String(index)}
      renderItem={({ item, index }) => (
        <UiTouchable
          role="button"
          onPress={() => onOpen(item)}
          style={[styles.row, index === 0 && styles.first]}
          testID={itemTestID}
        >
          {draw(item)}
        </UiTouchable>
      )}
      ItemSeparatorComponent={Separator}
      empty={<SearchEmpty />}
      onEndReachedThreshold={0.2}
      bounces={false}
      contentContainerStyle={styles.list}
    />
  )
}

const Separator = () => <ListSeparatorComponent color="background" inset={8} />

const styles = StyleSheet.create({
  list: { paddingHorizontal: 8 },
  row: { paddingVertical: 16, paddingHorizontal: 8 },
  first: { paddingTop: 0 },
})
