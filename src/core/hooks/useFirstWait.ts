import { useState } from 'react'

/** Whether what was under way when the caller appeared still is. Whatever begins later does not count. */
export function useFirstWait(isUnderWay: boolean): boolean {
  const [waits, setWaits] = useState(isUnderWay)
  if (waits && !isUnderWay) setWaits(false)
  return waits
}
