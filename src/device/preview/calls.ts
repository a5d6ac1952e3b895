import { inBrowser } from '@/device/preview/browser'
import { machineTime } from '@/device/preview/clock'
import { appEnded, onNewPhone } from '@/device/preview/lifetime'
import { readStored, storage } from '@/device/preview/storage'
import type { Call } from '@/device/preview/types'

const key = 'phone.calls'
const kept = 2000

let recorded = readStored<Call[]>(key, [])

/** Records a call that does nothing else and cannot fail. */
export function record(service: string, operation: string, args: unknown[] = []): void {
  if (appEnded()) return
  recorded.push({ service, operation, arguments: plain(args), time: machineTime() })
  if (recorded.length > kept) recorded = recorded.slice(-kept)
}

export function recordedCalls(filter: { service?: string; operation?: string } = {}): Call[] {
  const { service, operation } = filter
  return recorded
    .filter((call) => service === undefined || call.service === service)
    .filter((call) => operation === undefined || call.operation === operation)
    .map((call) => structuredClone(call))
}

export function forgetCalls(): void {
  recorded = []
  storage.removeItem(key)
}

/** The arguments as JSON, without functions and without a record met again inside itself. */
function plain(args: unknown[]): unknown[] {
  const within: unknown[] = []
  const text = JSON.stringify(
    args.filter((argument) => typeof argument !== 'function'),
    function (this: unknown, _, value: unknown) {
      if (value instanceof Error) return { name: value.name, message: value.message }
      if (typeof value !== 'object' || value === null) return value
      while (within.length > 0 && within.at(-1) !== this) within.pop()
      if (within.includes(value)) return undefined
      within.push(value)
      return value
    },
  )
  return JSON.parse(text) as unknown[]
}

/** Leaves the app most of the browser's storage. */
const room = 1_000_000

// Only for the next page: writing the list for each call would slow the app down.
function save() {
  let latest = recorded
  let text = JSON.stringify(latest)
  while (text.length > room) {
    latest = latest.slice(Math.ceil(latest.length / 2))
    text = JSON.stringify(latest)
  }
  storage.setItem(key, text)
}

if (inBrowser) window.addEventListener('pagehide', save)
onNewPhone(forgetCalls)
