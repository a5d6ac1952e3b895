/*
 * Hands setUserId to the preview's call, with no result.
 */
import { call } from '@/device/preview/call'

import type { Crashlytics } from './crashlytics'

export const crashlytics: Crashlytics = {
  setUserId: (id) => call('crashlytics', 'setUserId', [id], () => {}),
}
