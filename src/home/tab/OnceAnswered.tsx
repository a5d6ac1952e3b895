import { startTransition, useEffect, useState, type ReactNode } from 'react'

import { afterFrame } from '@/core/afterFrame'
import { useAppSelector } from '@/core/state'
import type { RootState } from '@/store'

/** Milliseconds: longer than an answer takes on a weak connection, so that only one that hangs is passed over. */
const PATIENCE = 2000

interface OnceAnsweredProps {
  /** Whether what stands above still waits for its first answer. */
  isAwaited: (state: RootState) => boolean
  children: ReactNode
}

/** Its children come, with their code and their requests, once what stands above them has been drawn. */
export function OnceAnswered({ isAwaited, children }: OnceAnsweredProps) {
  const [due, setDue] = useState(false)
  const awaited = useAppSelector((state) => !due && isAwaited(state))

  useEffect(() => {
    if (due) return undefined
    return afterFrame(() => startTransition(() => setDue(true)), awaited ? PATIENCE : 0)
  }, [awaited, due])

  return due ? children : null
}
