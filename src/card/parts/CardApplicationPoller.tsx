import { usePollWhileFocused } from '@/core/hooks/usePollWhileFocused'
import { useAppDispatch } from '@/core/state'

import { fetchCards } from '../data/cardActions'
import { APPLICATION_POLL_MS } from '../data/cardTerms'

/** Mounted while an application is under way, so that the card appears by itself. */
export function CardApplicationPoller() {
  const dispatch = useAppDispatch()
  usePollWhileFocused(() => dispatch(fetchCards()), { intervalMs: APPLICATION_POLL_MS, fetchOnFocus: false })
  return null
}
