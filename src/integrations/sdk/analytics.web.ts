/*
 * Serves Analytics on the web by handing both methods to the preview's call, with no result.
 */
import { call } from '@/device/preview/call'

import type { Analytics } from './analytics'

export const analytics: Analytics = {
  logEvent: (name, params) => call('analytics', 'logEvent', [name, params], () => {}),
  setUserId: (id) => call('analytics', 'setUserId', [id], () => {}),
}
