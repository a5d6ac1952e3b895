import { useState } from 'react'

import { useIsMounted } from '@/core/hooks/useIsMounted'
import { useActionRunner, type Action } from '@/ui/feedback/useActionRunner'

/** Sends the request that has the code mailed. A sheet that was closed meanwhile does not come back. */
export function useStartRequest() {
  const run = useActionRunner()
  const isMounted = useIsMounted()
  const [isRunning, setIsRunning] = useState(false)

  async function start(request: Action<unknown>, onStarted: () => void) {
    setIsRunning(true)
    if ((await run(request)) !== null && isMounted()) onStarted()
    setIsRunning(false)
  }

  return { isRunning, start }
}
