import { useEffect, useEffectEvent } from 'react'

import { appState } from '@/device/appState'

import { useIsInFront } from './useIsInFront'

/** Calls each time the screen comes to the front, alone or with the whole app. While `busy` the call waits. */
export function useComingToFront(callback: () => unknown, busy = false): void {
  const inFront = useIsInFront() && !busy
  const call = useEffectEvent(() => void callback())

  useEffect(() => {
    if (!inFront) return undefined
    call()
    return appState.onChange((state) => state === 'active' && call())
  }, [inFront])
}
