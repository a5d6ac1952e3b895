import { useEffect, useState } from 'react'

import { usePollWhileFocused } from '@/core/hooks/usePollWhileFocused'
import { useAppDispatch, useAppSelector } from '@/core/state'
import { getZeroStateSkippedAsyncStorage } from '@/core/storage/asyncStorage'

import { borrowView } from './borrowView'
import { fetchSecuredFinancingArchive, fetchSecuredFinancingList } from '../data/borrowActions'

/** Only the count of a probe's answer matters. */
const PROBE = { limit: 1, offset: 0 }

/** Finds out whether the user has, or ever had, a credit line. A probe that fails is silent and counts as answered. */
export function useBorrowView() {
  const dispatch = useAppDispatch()
  const hasLines = useAppSelector(({ borrowStore: { list } }) => list.totalCount !== 0 || list.ids.length > 0)
  const hasArchive = useAppSelector((state) => state.borrowStore.archive.totalCount > 0)
  const [skipped, setSkipped] = useState<boolean>()
  const [listProbed, setListProbed] = useState(false)
  const [archiveProbed, setArchiveProbed] = useState(false)
  // A line that leaves the list enters the archive: what was known of that no longer holds.
  if (hasLines && archiveProbed) setArchiveProbed(false)

  const view = borrowView({
    skipped,
    hasLines: listProbed ? hasLines : undefined,
    hasArchive: archiveProbed ? hasArchive : undefined,
  })

  useEffect(() => {
    void getZeroStateSkippedAsyncStorage().then((stored) => setSkipped(Boolean(stored?.borrow)))
  }, [])

  // The list of the content refreshes itself.
  usePollWhileFocused(async () => {
    if (view === 'content') return
    await dispatch(fetchSecuredFinancingList(PROBE))
    setListProbed(true)
  })

  useEffect(() => {
    if (!listProbed || hasLines || archiveProbed) return
    void dispatch(fetchSecuredFinancingArchive(PROBE)).then(() => setArchiveProbed(true))
  }, [listProbed, hasLines, archiveProbed, dispatch])

  return view
}
