import type { ComponentType } from 'react'
import { StyleSheet, View } from 'react-native'

import type { Paged } from '@/core/hooks/useInfiniteScroll'
import type { MessageKey } from '@/i18n/i18n'
import { useLocale } from '@/i18n/useLocale'
import { UiScreenContainer } from '@/ui/layout/UiScreenContainer'
import { ListSeparatorComponent } from '@/ui/lists/ListSeparatorComponent'
import { PagedList } from '@/ui/lists/PagedList'
import { SearchEmpty } from '@/ui/sheets/SearchEmpty'

interface HistoryPageProps<Transaction> {
  list: Paged<Transaction>
  Item: ComponentType<{ item: Transaction }>
  emptyText: MessageKey
  testID: string
}

/** All transactions of an account or a stake. */
export function HistoryPage<Transaction>({ list, Item, emptyText, testID }: HistoryPageProps<Transaction>) {
  const { t } = useLocale()
  return (
    <UiScreenContainer testID={testID}>
      <PagedList
        list={list}
        renderItem={({ item }) => (
          <View style={styles.row}>
            <Item item={item} />
          </View>
        )}
        ItemSeparatorComponent={Separator}
        ListHeaderComponent={<View style={styles.top} />}
        empty={<SearchEmpty text={t(emptyText)} />}
        contentContainerStyle={styles.list}
      />
    </UiScreenContainer>
  )
}

const Separator = () => <ListSeparatorComponent color="background" />

const styles = StyleSheet.create({
  list: { paddingHorizontal: 16 },
  top: { height: 12 },
  row: { paddingVertical: 12 },
})
