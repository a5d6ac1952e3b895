import { useEffect, useEffectEvent } from 'react'

/** For a page that was opened without what it is about. */
export function Leave({ to, afterMs = 0 }: { to: () => void; afterMs?: number }) {
  const leave = useEffectEvent(to)
  useEffect(() => {
    const timer = setTimeout(() => leave(), afterMs)
    return () => clearTimeout(timer)
  }, [afterMs])
  return null
}
