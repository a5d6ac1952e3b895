import { useEffect, useState } from 'react'

import { navigateToWallet } from '@/shell/navigation'

const AFTER_MS = 300

export function leaveForWallet(): void {
  navigateToWallet({ dismiss: true })
}

/** Leaves a screen that lacks what it is about, also if that arrives meanwhile. Gives whether it is leaving. */
export function useLeaveWhenMissing(missing: boolean): boolean {
  const [leaving, setLeaving] = useState(missing)
  if (missing && !leaving) setLeaving(true)

  useEffect(() => {
    if (!leaving) return undefined
    const timer = setTimeout(leaveForWallet, AFTER_MS)
    return () => clearTimeout(timer)
  }, [leaving])

  return leaving
}
