import { onNewPhone } from '@/device/preview/lifetime'
import { readStored, storage } from '@/device/preview/storage'
import type { State } from '@/device/preview/types'

const key = 'phone.state'

const newPhone: State = {
  badge: 0,
  notifications: [],
  captureBlocked: [],
  files: {},
  chat: { visible: true },
}

// Blocked screenshots end with the process, everything else outlives it.
let current: State = { ...newPhone, ...readStored<Partial<State>>(key, {}), captureBlocked: [] }

/** What the app has left on the phone. */
export function state(): Readonly<State> {
  return current
}

export function changeState(change: Partial<State>): void {
  current = { ...current, ...change }
  storage.setItem(key, JSON.stringify(current))
}

onNewPhone(() => {
  current = newPhone
})
