import { StyleSheet } from 'react-native'

import { useInfiniteScroll, type PageRequest } from '@/core/hooks/useInfiniteScroll'
import { useAppDispatch } from '@/core/state'
import { Loading } from '@/ui/controls/Loading'
import { useError } from '@/ui/feedback/useError'
import { ListSeparatorComponent } from '@/ui/lists/ListSeparatorComponent'
import { PagedList } from '@/ui/lists/PagedList'
import { SearchEmpty } from '@/ui/sheets/SearchEmpty'

import { ReferralHistoryListItem } from './ReferralHistoryListItem'
import { fetchReferralHistory } from '../data/referrals/referralsActions'

export function ReferralHistoryList() {
  const dispatch = useAppDispatch()
  const { errorAlert } = useError()

  async function fetchPage({ page, page_size }: PageRequest) {
    const request = { limit: page_size, offset: (page - 1) * page_size }
    const { invoices, count } = await dispatch(fetchReferralHistory(request)).unwrap()
    return { records: invoices, count }
  }
  const list = useInfiniteScroll(fetchPage, errorAlert)

  if (!list.isReady && list.isEmptyItemsList) return <Loading />
  return (
    <PagedList
      list={list}
      keyExtractor={(_item, index) => String(index)}
      renderItem={({ item }) => <ReferralHistoryListItem item={item} />}
      ItemSeparatorComponent={Separator}
      empty={<SearchEmpty />}
      onEndReachedThreshold={0.2}
      contentContainerStyle={styles.list}
    />
  )
}

function Separator() {
  return <ListSeparatorComponent color="background" inset={8} />
}

const styles = StyleSheet.create({ list: { paddingHorizontal: 8 } })
