/*
 * Only puts the request through call, with an action that does nothing.
 */
import type { AppSwitcher } from '@/device/appSwitcher'
import { call } from '@/device/preview/call'

export const appSwitcher: AppSwitcher = {
  setHidden: (hidden) => call('appSwitcher', 'setHidden', [hidden], () => {}),
}
