import { useIsFocused } from 'expo-router'
import { useEffect, useState } from 'react'

import { onLinkOpens } from '../links/keptLinks'

/**
 * Whether a window of its own is open. It lies above all screens, so it closes with the one that it belongs to: it
 * would cover what a link opens, or the maintenance notice.
 */
export function useOwnWindow() {
  const [open, setOpen] = useState(false)
  const inFront = useIsFocused()
  if (open && !inFront) setOpen(false)
  // A link may show something else on the very screen in front.
  useEffect(() => onLinkOpens(() => setOpen(false)), [])
  return [open, setOpen] as const
}
