import { useEffect, useEffectEvent, useState } from 'react'

import { answersInOrder } from '@/core/answersInOrder'
import { useIsInFront } from '@/core/hooks/useIsInFront'
import { getActiveSessions } from '@/session/accountActions'
import type { ActiveSession } from '@/session/AccountAPI'
import { useActionRunner } from '@/ui/feedback/useActionRunner'

/** Who is signed in to the account, read anew whenever the screen comes to the front. */
export function useActiveSessions() {
  const run = useActionRunner()
  const focused = useIsInFront()
  const [sessions, setSessions] = useState<ActiveSession[]>()
  const [loading, setLoading] = useState(true)
  const [ask] = useState(answersInOrder)

  const load = (withoutErrorAlert = false) => {
    const isNews = ask()
    return run(getActiveSessions(), { withoutErrorAlert }).then((answer) => {
      // An old list would bring ended sessions back.
      if (answer && isNews()) setSessions(answer.sessions)
      setLoading(false)
    })
  }

  /** Quietly: an attempt to end sessions has had its own say, and a page without sessions says it by itself. */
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
