import type { Metrics } from 'react-native-safe-area-context'

import { inBrowser } from '@/device/preview/browser'

/** Of the phone's status bar, and of its gesture strip. */
export const BAR_HEIGHT = 24

/** Known before the first drawing, as on the phone: nothing has to be drawn again for them. */
export const initialWindowMetrics: Metrics | null = inBrowser
  ? {
      insets: { top: BAR_HEIGHT, bottom: BAR_HEIGHT, left: 0, right: 0 },
      frame: { x: 0, y: 0, width: window.innerWidth, height: window.innerHeight },
    }
  : null
