/*
 * Frames a details page in one of three states: a skeleton while loading, a notice with a retry
 * after a failure, or the sections themselves. Pulling down and retrying both call the same
 * refresh.
 */
import type { ReactNode } from 'react'
import { StyleSheet } from 'react-native'

import { FailureNotice } from '@/ui/feedback/FailureNotice'
import { UiScreenContainer } from '@/ui/layout/UiScreenContainer'
import { UiScrollViewContainer } from '@/ui/layout/UiScrollViewContainer'
import { usePullToRefresh } from '@/ui/scroll/usePullToRefresh'

import { SkeletonEarnDetails } from './SkeletonEarnDetails'

interface DetailsPageProps {
  loading: boolean
  /** Whether there is nothing to show once the load has ended. */
  failed: boolean
  /**
   * The promise should settle when the refresh is over.
   */
  onRefresh: () => Promise<unknown>
  testID: string
  /** The sections of the page. */
  children: ReactNode
  /** Ends the page. */
  latest?: ReactNode
}

/** The page of one account, deposit or stake. */
export function DetailsPage({ loading, failed, onRefresh, testID, children, latest }: DetailsPageProps) {
  // Has to stay above the early return, since hooks must run in the same order on each render.
  const { refreshControl } = usePullToRefresh(onRefresh)
  // Loading wins over failure, so during a first load or a retry that sets it, the skeleton shows
  // and not the notice.
  if (failed && !loading) {
    return (
      <UiScreenContainer testID={testID}>
        <FailureNotice onRetry={onRefresh} />
      </UiScreenContainer>
    )
  }
  return (
    <UiScreenContainer testID={testID}>
      <UiScrollViewContainer withHeaderOffset refreshControl={refreshControl}>
        <UiScreenContainer.ContentRow column offset={24} styleContainer={styles.content}>
          {loading ? <SkeletonEarnDetails /> : children}
        </UiScreenContainer.ContentRow>
        <UiScreenContainer.ContentRow column styleContainer={styles.latest}>
          {!loading && latest}
        </UiScreenContainer.ContentRow>
      </UiScrollViewContainer>
    </UiScreenContainer>
  )
}

const styles = StyleSheet.create({
  content: { paddingTop: 16, paddingHorizontal: 16 },
  latest: { paddingHorizontal: 8, paddingBottom: 16 },
})
