import { useEffect, useRef } from 'react'

import { APIError } from '@/core/errors'
import { useIsMounted } from '@/core/hooks/useIsMounted'

interface Attempt<Answer> {
  abort: () => void
  unwrap: () => Promise<Answer>
}

/**
 * Awaits an action that leads into an account, for as long as the user stays. Who leaves the screen has given it up,
 * and hears no more of it: its late answer would let in whoever holds the phone by then, or end their own session.
 */
export function useEntrance() {
  const isMounted = useIsMounted()
  const attempt = useRef<{ abort: () => void }>(null)
  useEffect(() => () => attempt.current?.abort(), [])

  return async <Answer>(action: Attempt<Answer>): Promise<Answer> => {
    attempt.current = action
    try {
      return await action.unwrap()
    } catch (error) {
      throw isMounted() ? error : new APIError()
    }
  }
}
