import { inBrowser } from '@/device/preview/browser'
import { machineTime } from '@/device/preview/clock'
import { appEnded, onNewPhone } from '@/device/preview/lifetime'
import { readStored, storage } from '@/device/preview/storage'
import type { Call } from '@/device/preview/types'

const key = 'phone.calls'
const kept = 2000

let recorded = readStored<Call[]>(key, [])
let saving = false

/** Records a call that does nothing else and cannot fail. */
export function record(service: string, operation: string, args: unknown[] = []): void {
  if (appEnded()) return
  recorded.push({ service, operation, arguments: plain(args), time: machineTime() })
  if (recorded.length > kept) recorded = recorded.slice(-kept)
  saveSoon()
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
  saving = false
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

// Writing the whole list for each call would slow the app's start; a page that goes away writes what is left.
function saveSoon() {
  if (saving || !inBrowser) return
  saving = true
  setTimeout(save, 300)
}

function save() {
  if (saving) storage.setItem(key, JSON.stringify(recorded))
  saving = false
}

if (inBrowser) window.addEventListener('pagehide', save)
onNewPhone(forgetCalls)
