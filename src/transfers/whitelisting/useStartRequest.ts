import { useState } from 'react'

import { useIsMounted } from '@/core/hooks/useIsMounted'
import { useError } from '@/ui/feedback/useError'

/** Sends the request that has the code mailed. A sheet that was closed meanwhile does not come back. */
export function useStartRequest() {
  const { errorAlert } = useError()
  const isMounted = useIsMounted()
  const [isRunning, setIsRunning] = useState(false)

  async function start(request: Promise<unknown>, onStarted: () => void) {
    setIsRunning(true)
    await request.then(() => isMounted() && onStarted(), errorAlert)
    setIsRunning(false)
  }

  return { isRunning, start }
}
