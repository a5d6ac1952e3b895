import type { ReactElement, ReactNode } from 'react'
import { StyleSheet, ScrollView, type ScrollViewProps } from 'react-native'

import { useTabBarBottomInset } from '@/shell/tabs/tabBarMeasures'
import { UiRow } from '@/ui/layout/UiRow'
import { UiScreenContainer } from '@/ui/layout/UiScreenContainer'
import { useScreenScroll } from '@/ui/scroll/useScreenScroll'

import { SkeletonEarnCards } from '../parts/cards/SkeletonEarnCard'

/** What the tab gives each of its lists. */
export interface SegmentProps {
  listHeader: ReactElement | null
  /** Each list keeps its place; the header follows the one in view. */
  inView: boolean
}

interface EarnListProps extends SegmentProps, Pick<ScrollViewProps, 'refreshControl'> {
  /** Placeholders stand in place of everything. */
  loading?: boolean
  children: ReactNode
}

/** One page of the earn tab, between the bars that float above and below it. */
export function EarnList({ listHeader, inView, loading = false, refreshControl, children }: EarnListProps) {
  const paddingBottom = useTabBarBottomInset()
  const scroll = useScreenScroll({
    headerOffset: true,
    contentContainerStyle: { paddingBottom },
    enabled: inView,
  })

  return (
    <ScrollView showsVerticalScrollIndicator={false} refreshControl={refreshControl} {...scroll}>
      <UiScreenContainer.ContentRow column styleContainer={styles.content}>
        {loading ? (
          <SkeletonEarnCards />
        ) : (
          <>
            {listHeader}
            <UiRow column offset={12}>
              {children}
            </UiRow>
          </>
        )}
      </UiScreenContainer.ContentRow>
    </ScrollView>
  )
}

const styles = StyleSheet.create({ content: { paddingTop: 16, paddingBottom: 4, paddingHorizontal: 8 } })
