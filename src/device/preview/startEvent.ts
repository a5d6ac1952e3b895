import { onNewPhone } from '@/device/preview/lifetime'
import { readStored, storage } from '@/device/preview/storage'
import type { StartEvent } from '@/device/preview/types'

const key = 'phone.start'

// Belongs to this start alone: a reload by hand is a start by the icon.
let event = readStored<StartEvent | undefined>(key, undefined)
storage.removeItem(key)

/** What started the app, if it was not its icon. */
export function startEvent(): StartEvent | undefined {
  return event
}

/** Leaves the event to the next start; in Jest, where nothing reloads, that is now. */
export function startWith(next: StartEvent | undefined): void {
  event = next
  if (next) storage.setItem(key, JSON.stringify(next))
  else storage.removeItem(key)
}

onNewPhone(() => startWith(undefined))
