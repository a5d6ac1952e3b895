import { onNewPhone } from '@/device/preview/lifetime'
import { readStored, storage } from '@/device/preview/storage'
import type { State } from '@/device/preview/types'

const key = 'phone.state'
const largestKeptFile = 500_000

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
  // The browser's storage is smaller than a phone's: a large file lasts only as long as the page.
  const files = Object.entries(current.files).filter(([, text]) => text.length <= largestKeptFile)
  storage.setItem(key, JSON.stringify({ ...current, files: Object.fromEntries(files) }))
}

onNewPhone(() => {
  current = newPhone
})
