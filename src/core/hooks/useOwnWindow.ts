import { useEffect, useState } from 'react'

import { useIsInFront } from './useIsInFront'
import { useIsCovered } from '../cover'
import { onLinkOpens } from '../links/keptLinks'

/**
 * Whether a window of its own is open. It lies above all else: it would show over the app lock, and cover what a link
 * opens or the maintenance notice.
 */
export function useOwnWindow() {
  const [open, setOpen] = useState(false)
  const inFront = useIsInFront()
  if (open && !inFront) setOpen(false)
  // A link may show something else on the very screen in front.
  useEffect(() => onLinkOpens(() => setOpen(false)), [])
  const covered = useIsCovered()
  return [open && !covered, setOpen] as const
}
