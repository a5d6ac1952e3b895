/*
 * Lists archived credit lines page by page. The scroll hook gets the archive request and the error
 * alert, and what it returns feeds the list, which draws a card for each line. A loader and a text
 * are handed over for the times when there are no cards to draw.
 */
import { StyleSheet, View } from 'react-native'

import { useInfiniteScroll } from '@/core/hooks/useInfiniteScroll'
import { useLocale } from '@/i18n/useLocale'
import { Loading } from '@/ui/controls/Loading'
import { useError } from '@/ui/feedback/useError'
import { PagedList } from '@/ui/lists/PagedList'
import { SearchEmpty } from '@/ui/sheets/SearchEmpty'

import { useBorrowActions } from '../data/useBorrowActions'
import { BorrowCard } from '../parts/list/BorrowCard'
import { BorrowPage } from '../parts/page/BorrowPage'

/** The lines that were closed, liquidated or rejected. */
export function ArchiveScreen() {
  const { t } = useLocale()
  const { errorAlert } = useError()
  const { fetchBorrowArchive } = useBorrowActions()
  // The hook calls the fetch itself, so the screen neither asks for a first page nor keeps an
  // offset.
  const lines = useInfiniteScroll(fetchBorrowArchive, errorAlert)

  return (
    <BorrowPage testID="borrow-archive-screen" title="borrow.archive.title">
      <PagedList
        list={lines}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => (
          <View style={styles.card}>
            <BorrowCard data={item} />
          </View>
        )}
        skeleton={<Loading loaderSize={34} containerStyle={styles.loader} />}
        empty={<SearchEmpty text={t('borrow.archive.empty-list')} offset={160} />}
      />
    </BorrowPage>
  )
}

/**
 * The loader has 240 above and below it, which keeps it well away from the title.
 */
const styles = StyleSheet.create({
  card: { paddingTop: 24, paddingHorizontal: 12 },
  loader: { paddingVertical: 240 },
})
