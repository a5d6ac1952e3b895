/*
 * Makes nothing vibrate: each kind is only put through call, with an empty action.
 */
import type { Haptics } from '@/device/haptics'
import { call } from '@/device/preview/call'

export const haptics: Haptics = {
  light: () => call('haptics', 'light', [], () => {}),
  success: () => call('haptics', 'success', [], () => {}),
  error: () => call('haptics', 'error', [], () => {}),
}
