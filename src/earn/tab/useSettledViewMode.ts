import { useState } from 'react'

import type { ViewMode } from './earnView'

/** Once a screen has shown something, its loader never comes back. */
export function useSettledViewMode(computed: ViewMode): ViewMode {
  const [held, setHeld] = useState<ViewMode>('loading')
  if (computed === 'loading') return held
  if (computed !== held) setHeld(computed)
  return computed
}
