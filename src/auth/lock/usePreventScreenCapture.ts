import { useEffect } from 'react'

import { isMobile } from '@/core/platform'
import { screenCapture } from '@/device/screenCapture'

/** No screenshots and no recording while the calling screen shows a secret. Each screen has a key of its own. */
export function usePreventScreenCapture(key: string) {
  useEffect(() => {
    if (!isMobile) return undefined
    screenCapture.prevent(key).catch(() => {})
    return () => {
      screenCapture.allow(key).catch(() => {})
    }
  }, [key])
}
