import { useEffect, useEffectEvent, useState } from 'react'

import { useMaintenanceEnd } from '@/core/api/useMaintenanceEnd'
import { appState } from '@/device/appState'

const PAUSE_MS = 1000

type Verdict = 'again' | 'decided'

interface Poll<Answer> {
  ask: () => Promise<Answer>
  onAnswer: (answer: Answer) => Verdict
  onError: (error: unknown) => Verdict
}

/**
 * Asks at once, and again a second after each answer that decides nothing: one request at a time. It rests in
 * the background and ends with its view, whose late answer reaches nobody.
 */
export function usePollUntilDecided<Answer>(poll: Poll<Answer>): void {
  const ask = useEffectEvent(poll.ask)
  const onAnswer = useEffectEvent(poll.onAnswer)
  const onError = useEffectEvent(poll.onError)
  const [round, setRound] = useState(0)
  useMaintenanceEnd(() => setRound(round + 1))

  useEffect(() => {
    let shown = true
    let resting = false
    let timer: ReturnType<typeof setTimeout> | undefined

    async function cycle() {
      const verdict = await ask().then(
        (answer) => shown && onAnswer(answer),
        (error: unknown) => shown && onError(error),
      )
      if (verdict === 'again' && shown) timer = setTimeout(goOn, PAUSE_MS)
    }
    function goOn() {
      resting = appState.current() !== 'active'
      if (!resting) void cycle()
    }

    void cycle()
    const stopListening = appState.onChange(() => resting && goOn())
    return () => {
      shown = false
      clearTimeout(timer)
      stopListening()
    }
  }, [round])
}
