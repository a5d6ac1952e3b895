import { useEffect, useRef } from 'react'

/** For what follows an answer: a screen or a sheet that the user has left meanwhile must not lead on. */
export function useIsMounted(): () => boolean {
  const mounted = useRef(false)
  useEffect(() => {
    mounted.current = true
    return () => {
      mounted.current = false
    }
  }, [])
  return () => mounted.current
}
