/*
 * Keeps the settings in one variable, read from storage at load and laid over the defaults. A
 * change replaces the object, stores it whole and then tells the listeners, who can thus already
 * read the new values.
 */
import { onNewPhone } from '@/device/preview/lifetime'
import { readStored, storage } from '@/device/preview/storage'
import type { Settings } from '@/device/preview/types'

const key = 'phone.settings'

const newPhone: Settings = {
  biometrics: 'none',
  answers: {},
  faults: {},
  permissions: { camera: 'granted', notifications: 'granted' },
  clipboard: '',
  accounts: ['ben@example.com', 'fred@example.com'],
  update: false,
  schemes: ['https', 'http', 'mailto', 'market'],
  locale: null,
  colorScheme: null,
  date: null,
  online: true,
  keyboardHeight: 0,
  build: {},
}

let current: Settings = { ...newPhone, ...readStored<Partial<Settings>>(key, {}) }
const listeners = new Set<(change: Partial<Settings>) => void>()

/** The settings in force. Read them anew each time; whoever hands them out makes a copy. */
export function settings(): Readonly<Settings> {
  return current
}

/**
 * The merge is shallow: a nested member such as `permissions` must be given complete. The clone
 * keeps later edits of the caller's object out of the settings.
 */
export function changeSettings(change: Partial<Settings>): void {
  const copy = structuredClone(change)
  current = { ...current, ...copy }
  storage.setItem(key, JSON.stringify(current))
  // Loops over a copy, so listeners may come or go during the round.
  for (const listener of [...listeners]) listener(copy)
}

export function onSettingsChange(f: (change: Partial<Settings>) => void): () => void {
  listeners.add(f)
  return () => void listeners.delete(f)
}

// Sharing `newPhone` works because changes build a new object and never write into this one.
// Listeners are not told.
onNewPhone(() => {
  current = newPhone
})
