import type { ReactElement, ReactNode } from 'react'
import { StyleSheet, ScrollView, type ScrollViewProps } from 'react-native'

import { useTabBarBottomInset } from '@/shell/tabs/tabBarMeasures'
import { FailureNotice } from '@/ui/feedback/FailureNotice'
import { UiRow } from '@/ui/layout/UiRow'
import { UiScreenContainer } from '@/ui/layout/UiScreenContainer'
import { useScreenScroll } from '@/ui/scroll/useScreenScroll'

import type { SegmentLoad } from './useSegmentLoad'
import { SkeletonEarnCards } from '../parts/cards/SkeletonEarnCard'

/** What the tab gives each of its lists. */
export interface SegmentProps {
  listHeader: ReactElement | null
  /** Each list keeps its place; the header follows the one in view. */
  inView: boolean
}

interface EarnListProps extends SegmentProps, Pick<ScrollViewProps, 'refreshControl'> {
  /** Placeholders stand in place of everything that is awaited. */
  load?: SegmentLoad
  onRetry?: () => unknown
  children: ReactNode
}

/** One page of the earn tab, between the bars that float above and below it. */
export function EarnList({
  listHeader,
  inView,
  load = 'loaded',
  onRetry = () => {},
  refreshControl,
  children,
}: EarnListProps) {
  const paddingBottom = useTabBarBottomInset()
  const scroll = useScreenScroll({
    headerOffset: true,
    contentContainerStyle: { paddingBottom },
    enabled: inView,
  })

  return (
    <ScrollView showsVerticalScrollIndicator={false} refreshControl={refreshControl} {...scroll}>
      <UiScreenContainer.ContentRow column styleContainer={styles.content}>
        {load === 'awaited' ? (
          <SkeletonEarnCards />
        ) : (
          <>
            {listHeader}
            <UiRow column offset={12}>
              {load === 'failed' ? <FailureNotice onRetry={onRetry} /> : children}
            </UiRow>
          </>
        )}
      </UiScreenContainer.ContentRow>
    </ScrollView>
  )
}

const styles = StyleSheet.create({ content: { paddingTop: 16, paddingBottom: 4, paddingHorizontal: 8 } })
