/*
 * Shares the keyboard's visibility and height among components through one module-level state, fed
 * by a single pair of device subscriptions that lasts while anyone listens.
 */
import { useSyncExternalStore } from 'react'

import { keyboard } from '@/device/keyboard'

const hidden = { isKeyboardVisible: false, keyboardHeight: 0 }

// One state for all: a screen or a sheet may come while the keyboard is up already.
let state = hidden
const listeners = new Set<() => void>()
let stopListening: (() => void)[] = []

function change(next: typeof state) {
  state = next
  for (const listener of listeners) listener()
}

function subscribe(listener: () => void) {
  if (listeners.size === 0) {
    stopListening = [
      keyboard.onShow((keyboardHeight) => change({ isKeyboardVisible: true, keyboardHeight })),
      keyboard.onHide(() => change(hidden)),
    ]
  }
  listeners.add(listener)
  return () => {
    listeners.delete(listener)
    if (listeners.size > 0) return
    for (const stop of stopListening) stop()
    // With nobody subscribed a hide would go unheard, and a height kept here would be stale for
    // the next one.
    state = hidden
  }
}

export function useKeyboardState() {
  return useSyncExternalStore(subscribe, () => state)
}
