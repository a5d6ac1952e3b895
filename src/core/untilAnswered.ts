import { appState } from '@/device/appState'

import { delay } from './platform'

/**
 * For what is asked when the app returns: the connection may come a moment after it. Asks until it is given something,
 * and gives whether that still matters: false once the caller or the app has gone.
 */
export async function untilAnswered(ask: () => Promise<unknown>, isMounted: () => boolean): Promise<boolean> {
  while (!(await ask())) {
    await delay(3000)
    if (!isMounted() || appState.current() !== 'active') return false
  }
  return isMounted()
}
