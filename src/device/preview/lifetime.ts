import { inBrowser } from '@/device/preview/browser'
import { storage } from '@/device/preview/storage'

let ended = false
const forgetters = new Set<() => void>()

/** An app that has ended gets no more answers and leaves nothing behind, though its page lives on for a moment. */
export function appEnded(): boolean {
  return ended
}

/** Ends the app and starts it again at a path. In Jest the app is the test's own. */
export function restartApp(path = '/'): void {
  if (!inBrowser) return
  ended = true
  window.location.replace(path)
}

/** For what a stand-in remembers beside the storage: called when the phone becomes a new one. */
export function onNewPhone(forget: () => void): void {
  forgetters.add(forget)
}

export function forgetEverything(): void {
  storage.clear()
  for (const forget of forgetters) forget()
}
