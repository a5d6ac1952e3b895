import type { Clipboard } from '@/device/clipboard'
import { inBrowser } from '@/device/preview/browser'
import { call } from '@/device/preview/call'
import { machineTime } from '@/device/preview/clock'
import { onNewPhone } from '@/device/preview/lifetime'
import { changeSettings, settings } from '@/device/preview/settings'
import { readStored, storage } from '@/device/preview/storage'

/** When the secure copy is to be cleared, so that a reload does not lose it. */
const key = 'phone.clearing'
let clearing: ReturnType<typeof setTimeout> | undefined

export const clipboard: Clipboard = {
  getText: () => call('clipboard', 'getText', [], () => settings().clipboard),
  setText: (text) => call('clipboard', 'setText', [text], () => put(text)),
  setStringAsync: (text, options) =>
    call('clipboard', 'setStringAsync', [text, options], () => {
      cancel()
      if (options.ttlSeconds > 0) clearAt(machineTime() + options.ttlSeconds * 1000)
      return put(text)
    }),
  clearPendingAsync: () =>
    call('clipboard', 'clearPendingAsync', [], () => {
      if (storage.getItem(key) !== null) clear()
    }),
  cancelPendingAsync: () => call('clipboard', 'cancelPendingAsync', [], cancel),
}

const pending = readStored<number | null>(key, null)
if (pending !== null) clearAt(pending)
onNewPhone(cancel)

function put(text: string) {
  changeSettings({ clipboard: text })
  // The browser allows this only right after a press, and on secure pages.
  if (inBrowser) void navigator.clipboard?.writeText(text).catch(() => {})
  return true
}

function clearAt(time: number) {
  storage.setItem(key, JSON.stringify(time))
  clearing = setTimeout(clear, time - machineTime())
}

function clear() {
  cancel()
  put('')
}

function cancel() {
  clearTimeout(clearing)
  storage.removeItem(key)
}
