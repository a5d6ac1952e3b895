import { useEffect, useEffectEvent, useState } from 'react'

/** How long the pages keep still after one has been tapped. */
const REST_AFTER_TAP = 3000

interface AutoTurn {
  /** How long each page stays, however it was reached; 0 for as long as the user likes. */
  seconds: number
  page: number
  turn: () => void
}

/** Turns the pages of a carousel while nobody touches them. */
export function useAutoTurn({ seconds, page, turn }: AutoTurn) {
  const [held, setHeld] = useState(false)
  const [taps, setTaps] = useState(0)
  const [tapsRested, setTapsRested] = useState(0)
  const still = seconds === 0 || held || taps !== tapsRested
  const tick = useEffectEvent(turn)

  useEffect(() => {
    if (still) return undefined
    const timer = setInterval(tick, seconds * 1000)
    return () => clearInterval(timer)
  }, [still, seconds, page])

  useEffect(() => {
    const timer = setTimeout(() => setTapsRested(taps), REST_AFTER_TAP)
    return () => clearTimeout(timer)
  }, [taps])

  return {
    hold: () => setHeld(true),
    release: () => setHeld(false),
    rest: () => setTaps((count) => count + 1),
  }
}
