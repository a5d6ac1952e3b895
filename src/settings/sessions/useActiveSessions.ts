import { useEffect, useEffectEvent, useRef, useState } from 'react'

import { useIsInFront } from '@/core/hooks/useIsInFront'
import { getActiveSessions } from '@/session/accountActions'
import type { ActiveSession } from '@/session/AccountAPI'
import { useActionRunner } from '@/ui/feedback/useActionRunner'

/** Who is signed in to the account, read anew whenever the screen comes to the front. */
export function useActiveSessions() {
  const run = useActionRunner()
  const focused = useIsInFront()
  const [sessions, setSessions] = useState<ActiveSession[]>([])
  const [loading, setLoading] = useState(true)
  const turns = useRef({ asked: 0, shown: 0 })

  const load = (withoutErrorAlert = false) => {
    const turn = ++turns.current.asked
    return run(getActiveSessions(), { withoutErrorAlert }).then((answer) => {
      // Overtaken by the answer to a later request, it would bring ended sessions back.
      if (answer && turn > turns.current.shown) {
        turns.current.shown = turn
        setSessions(answer.sessions)
      }
      setLoading(false)
    })
  }

  /** After an attempt to end sessions, which has had its own say already. */
  function reload() {
    setLoading(true)
    void load(true)
  }

  const comeToFront = useEffectEvent(() => void load())
  useEffect(() => {
    if (focused) comeToFront()
  }, [focused])

  return { sessions, loading, reload }
}
