import { useState, useRef } from 'react'

import { useError } from '@/ui/feedback/useError'

/** Carries out one of several choices at a time, and shows its failure. */
export function usePendingChoice<Choice>(apply: (choice: Choice) => Promise<unknown>) {
  const { errorAlert } = useError()
  const [pending, setPending] = useState<Choice>()
  // Two fingers may press two of them before they are drawn disabled.
  const running = useRef(false)

  async function choose(choice: Choice) {
    if (running.current) return
    running.current = true
    setPending(choice)
    await apply(choice).catch(errorAlert)
    running.current = false
    setPending(undefined)
  }

  return { pending, choose }
}
