import { useEffect, useRef, useState } from 'react'

import { useIsInFront } from './useIsInFront'

/**
 * For the step by which a screen leads on after an answer. It waits while another screen, a link's for one, lies
 * over this one, which it would close; and it is not taken once the user has left.
 */
export function useWhenInFront(): (step: () => void) => void {
  const focused = useIsInFront()
  const [due, setDue] = useState<{ step: () => void }>()
  const taken = useRef<typeof due>(undefined)

  useEffect(() => {
    if (!focused || taken.current === due) return
    taken.current = due
    due?.step()
  }, [focused, due])

  return (step) => setDue({ step })
}
