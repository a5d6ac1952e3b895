import { Loading } from '@/ui/controls/Loading'
import { FailureNotice } from '@/ui/feedback/FailureNotice'

import type { PageLoad } from './usePageLoad'

/** Stands in for the content of a page until its first load has succeeded. */
export function PendingPage({ state, retry }: PageLoad) {
  return state === 'failed' ? <FailureNotice onRetry={retry} /> : <Loading loaderSize={34} />
}
