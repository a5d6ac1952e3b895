import { useEffect } from 'react'

let open = false

/** The gate at launch is a lock by itself: the app lock puts no second one over it. */
export function isLaunchGateOpen(): boolean {
  return open
}

/** Called by the gate. */
export function useLaunchGate(): void {
  useEffect(() => {
    open = true
    return () => {
      open = false
    }
  }, [])
}
