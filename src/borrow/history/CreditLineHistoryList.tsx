import { StyleSheet } from 'react-native'

import { useInfiniteScroll } from '@/core/hooks/useInfiniteScroll'
import { useAppDispatch } from '@/core/state'
import { useLocale } from '@/i18n/useLocale'
import { useError } from '@/ui/feedback/useError'
import { ListSeparatorComponent } from '@/ui/lists/ListSeparatorComponent'
import { PagedList } from '@/ui/lists/PagedList'
import { SearchEmpty } from '@/ui/sheets/SearchEmpty'

import { fetchSecuredFinancingHistory } from '../data/borrowActions'
import { pageRequest } from '../data/useBorrowActions'
import { CreditLineHistoryItem } from '../parts/CreditLineHistoryItem'

/** The operations of one line, or without an id those of all lines. */
export function CreditLineHistoryList({ creditLineId }: { creditLineId?: string }) {
  const { t } = useLocale()
  const dispatch = useAppDispatch()
  const { errorAlert } = useError()

  const operations = useInfiniteScroll(async (page) => {
    const request = { secured_financing_id: creditLineId, ...pageRequest(page) }
    const { list, count } = await dispatch(fetchSecuredFinancingHistory(request)).unwrap()
    return { records: list, count }
  }, errorAlert)

  return (
    <PagedList
      list={operations}
      keyExtractor={({ id }) => id}
      renderItem={({ item }) => (
        <CreditLineHistoryItem
          operation={item}
          creditLineId={creditLineId ?? item.secured_financing_id}
          withIdSection={!creditLineId}
          withoutSign
        />
      )}
      ItemSeparatorComponent={Separator}
      onEndReachedThreshold={0.2}
      empty={<SearchEmpty text={t('borrow.credit-line-history.empty-list')} />}
      contentContainerStyle={styles.list}
    />
  )
}

const Separator = () => <ListSeparatorComponent color="background" />

const styles = StyleSheet.create({ list: { paddingHorizontal: 12 } })
