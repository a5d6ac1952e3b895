import { isWeb } from '@/core/platform'

import { WebModal } from './WebModal'

/** Where the web build draws its alerts. The phone has a dialog of its own. */
export function CustomAlert() {
  return isWeb ? <WebModal /> : null
}
