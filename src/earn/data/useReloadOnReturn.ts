import { useEffect, useEffectEvent, useRef } from 'react'

import { useIsInFront } from '@/core/hooks/useIsInFront'
import { getState } from '@/core/state'
import type { RootState } from '@/store'

/** A link can open one account over another, and the store holds only one: a screen that returns to find its own gone asks again. */
export function useReloadOnReturn(isHeld: (state: RootState) => boolean, reload: () => unknown): void {
  const focused = useIsInFront()
  const away = useRef(false)
  // Not from this render: the screen above clears its record only as it goes.
  const check = useEffectEvent(() => {
    if (!isHeld(getState())) void reload()
  })

  useEffect(() => {
    if (focused && away.current) check()
    away.current = !focused
  }, [focused])
}
