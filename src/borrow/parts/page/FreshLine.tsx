import type { ReactNode } from 'react'

import { usePageLoad } from '@/core/hooks/usePageLoad'
import { PendingPage } from '@/ui/feedback/PendingPage'

import type { SecuredFinancing } from '../../data/creditLineRecords'
import { useBorrowData } from '../../data/useBorrowData'

/** For a form that changes a line: it is drawn only once the line has been loaded anew. */
export function FreshLine({ id, children }: { id: string; children: (line: SecuredFinancing) => ReactNode }) {
  const { creditLine, fetchBorrowDetails } = useBorrowData(id)
  const load = usePageLoad(() => fetchBorrowDetails({ id }))
  return load.state === 'ready' && creditLine ? children(creditLine) : <PendingPage {...load} />
}
