/*
 * Keeps the clipboard's text in the preview settings and a record of the last secure copy in
 * storage. Both ways of copying write through put; a secure one first stores its record and starts
 * the timer that clears it. When the module loads, a stored record is taken up again with its old
 * time.
 */
import type { Clipboard } from '@/device/clipboard'
import { inBrowser } from '@/device/preview/browser'
import { call } from '@/device/preview/call'
import { machineTime } from '@/device/preview/clock'
import { onNewPhone } from '@/device/preview/lifetime'
import { changeSettings, settings } from '@/device/preview/settings'
import { readStored, storage } from '@/device/preview/storage'

/** The last secure copy, kept so that a reload does not lose its clearing. */
interface SecureCopy {
  text: string
  /** By the machine's clock; null: never. */
  clearAt: number | null
}

const key = 'phone.secureCopy'
let timer: ReturnType<typeof setTimeout> | undefined

export const clipboard: Clipboard = {
  getText: () => call('clipboard', 'getText', [], () => settings().clipboard),
  setText: (text) => call('clipboard', 'setText', [text], () => put(text)),
  setStringAsync: (text, options) =>
    call('clipboard', 'setStringAsync', [text, options], () => {
      // 30 seconds give a clearAt 30,000 ms from now; 0 gives null, and no timer starts.
      keep({ text, clearAt: options.ttlSeconds > 0 ? machineTime() + options.ttlSeconds * 1000 : null })
      return put(text)
    }),
  clearPendingAsync: () => call('clipboard', 'clearPendingAsync', [], clear),
  cancelPendingAsync: () =>
    call('clipboard', 'cancelPendingAsync', [], () => {
      const copy = readStored<SecureCopy | null>(key, null)
      // The text stays: keep stops the running timer and sets no new one for null.
      if (copy) keep({ ...copy, clearAt: null })
    }),
}

const earlier = readStored<SecureCopy | null>(key, null)
if (earlier) keep(earlier)
onNewPhone(() => clearTimeout(timer))

function put(text: string) {
  changeSettings({ clipboard: text })
  // The browser allows this only right after a press, and on secure pages.
  if (inBrowser) void navigator.clipboard?.writeText(text).catch(() => {})
  return true
}

function keep(copy: SecureCopy) {
  // An earlier copy's timer would otherwise find the new record and clear the new copy too soon.
  clearTimeout(timer)
  storage.setItem(key, JSON.stringify(copy))
  // After a reload the time may have passed already; the delay is then negative and the clearing
  // runs almost at once.
  if (copy.clearAt !== null) timer = setTimeout(clear, copy.clearAt - machineTime())
}

/** What was copied since stays. */
function clear() {
  // Read before the record is removed, because the comparison at the end needs its text.
  const copy = readStored<SecureCopy | null>(key, null)
  clearTimeout(timer)
  storage.removeItem(key)
  if (copy && copy.text === settings().clipboard) put('')
}
