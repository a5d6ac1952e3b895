import type { PageLoad } from '@/core/hooks/usePageLoad'
import { Loading } from '@/ui/controls/Loading'

import { FailureNotice } from './FailureNotice'

/** Stands in for the content of a page until its first load has succeeded. */
export function PendingPage({ state, retry }: PageLoad) {
  return state === 'failed' ? <FailureNotice onRetry={retry} /> : <Loading loaderSize={34} />
}
