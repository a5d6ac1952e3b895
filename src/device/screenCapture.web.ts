/*
 * Records screenshot blocks as a list of keys in the phone's state, where tests can read them.
 */
import { call } from '@/device/preview/call'
import { changeState, state } from '@/device/preview/state'
import type { ScreenCapture } from '@/device/screenCapture'

export const screenCapture: ScreenCapture = {
  // The key is taken out before it is added, so blocking twice lists it once and a single `allow`
  // lifts it.
  prevent: (key) =>
    call('screenCapture', 'prevent', [key], () => changeState({ captureBlocked: [...others(key), key] })),
  allow: (key) => call('screenCapture', 'allow', [key], () => changeState({ captureBlocked: others(key) })),
}

function others(key: string) {
  return state().captureBlocked.filter((blocked) => blocked !== key)
}
