import { FlashList, type FlashListProps } from '@shopify/flash-list'
import type { ReactElement } from 'react'
import { StyleSheet, View } from 'react-native'

import type { Paged } from '@/core/hooks/useInfiniteScroll'
import { PullToRefresh } from '@/device/PullToRefresh'
import { Preloader } from '@/ui/controls/Preloader'
import { FailureNotice } from '@/ui/feedback/FailureNotice'
import { useScreenTopOffset } from '@/ui/layout/screenOffsets'
import { useTheme } from '@/ui/theme/useTheme'

import { useScreenScroll } from '../scroll/useScreenScroll'

type OwnProps = 'data' | 'ListEmptyComponent' | 'ListFooterComponent' | 'onEndReached' | 'refreshControl'

export interface PagedListProps<Item, Row> extends Omit<FlashListProps<Row>, OwnProps> {
  /** What `useInfiniteScroll` gives. */
  list: Paged<Item>
  /** The rows to draw, where they are not the records themselves: with headings of days, say. */
  rows?: readonly Row[]
  /** Until the first answer; without it the loader. */
  skeleton?: ReactElement
  /** When the server has no records. */
  empty: ReactElement | null
  /** In place of reloading the list alone. */
  onRefresh?: () => void
  /** Keeps the rows clear of the header. */
  headerOffset?: boolean
  /** Of several lists on one page, the header follows the one in view. */
  inView?: boolean
}

/** Every history: its first load, no records, pull to refresh, the next page, and a failure of any of them. */
export function PagedList<Item extends Row, Row = Item>({
  list,
  rows = list.items,
  skeleton,
  empty,
  onRefresh = list.refreshData,
  headerOffset = true,
  inView = true,
  contentContainerStyle,
  onScroll,
  ...listProps
}: PagedListProps<Item, Row>) {
  const { colors } = useTheme()
  const topOffset = useScreenTopOffset()
  const scroll = useScreenScroll({ headerOffset, contentContainerStyle, onScroll, enabled: inView })

  const loader = (
    <View style={styles.loader}>
      <Preloader />
    </View>
  )
  const withoutRows = () => {
    if (!list.isReady) return skeleton ?? loader
    return list.failed ? <FailureNotice onRetry={list.restartData} /> : empty
  }
  const afterRows = () => {
    if (list.isLoadingMoreData) return loader
    return list.failed === 'more' ? <FailureNotice onRetry={list.fetchMoreData} /> : null
  }

  return (
    <FlashList
      showsVerticalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      maintainVisibleContentPosition={{ disabled: true }}
      onEndReachedThreshold={1}
      {...listProps}
      {...scroll}
      contentContainerStyle={StyleSheet.flatten(scroll.contentContainerStyle)}
      data={rows}
      ListEmptyComponent={withoutRows()}
      ListFooterComponent={afterRows()}
      // A page that has failed is asked for again by its button: the notice itself moves the end.
      onEndReached={() => list.failed !== 'more' && void list.fetchMoreData()}
      refreshControl={
        <PullToRefresh
          refreshing={list.isRefreshing}
          onRefresh={onRefresh}
          offset={headerOffset ? topOffset : 0}
          color={colors.text}
        />
      }
    />
  )
}

const styles = StyleSheet.create({ loader: { alignItems: 'center', paddingVertical: 24 } })
