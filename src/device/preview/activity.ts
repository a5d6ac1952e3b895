import { onPhoneEvent } from '@/device/preview/events'
import { onNewPhone } from '@/device/preview/lifetime'

/** Whether the app is in front: "background" is a hidden page, the event, or another screen over the app. */
let left = false
let covers = 0
let hidden = typeof document !== 'undefined' && document.visibilityState === 'hidden'
let active = !hidden
const listeners = new Set<(active: boolean) => void>()

export function isActive(): boolean {
  return active
}

export function onActivity(f: (active: boolean) => void): () => void {
  listeners.add(f)
  return () => void listeners.delete(f)
}

/** Another screen opens in front of the app; the function returned closes it. */
export function coverApp(): () => void {
  covers += 1
  report()
  let open = true
  return () => {
    if (!open) return
    open = false
    covers -= 1
    report()
  }
}

/** Something outside brings the app to the front: it is told of it between leaving and coming back. */
export function bringToFront(deliver: () => void): void {
  left = true
  report()
  deliver()
  left = false
  report()
}

onPhoneEvent('background', () => {
  left = true
  report()
})
onPhoneEvent('foreground', () => {
  left = false
  report()
})
onNewPhone(() => {
  left = false
  covers = 0
  report()
})
if (typeof document !== 'undefined') {
  document.addEventListener('visibilitychange', () => {
    hidden = document.visibilityState === 'hidden'
    report()
  })
}

function report() {
  const next = !left && !hidden && covers === 0
  if (next === active) return
  active = next
  for (const listener of [...listeners]) listener(next)
}
