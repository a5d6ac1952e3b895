import { onSettingsChange, settings } from '@/device/preview/settings'
import { readStored, storage } from '@/device/preview/storage'

const key = 'phone.clock'
const MachineDate = Date

/** Milliseconds since 1970 by the machine's own clock, whatever the phone's says. */
export function machineTime(): number {
  return MachineDate.now()
}

/**
 * Sets the page's clock to the setting `date`, from where it runs on, also over a reload.
 * Jest has its own fake timers for this.
 */
export function installClock(): void {
  const { date } = settings()
  const set = readStored<{ date: string; at: number } | null>(key, null)
  setClock(date, set && set.date === date ? set.at : machineTime())
  onSettingsChange((change) => {
    if (change.date !== undefined) setClock(change.date, machineTime())
  })
}

function setClock(date: string | null, at: number) {
  const start = date === null ? NaN : MachineDate.parse(date)
  if (date === null || Number.isNaN(start)) {
    storage.removeItem(key)
    globalThis.Date = MachineDate
    return
  }
  storage.setItem(key, JSON.stringify({ date, at }))
  const now = () => start + machineTime() - at
  globalThis.Date = new Proxy(MachineDate, {
    construct: (target, args, self) => Reflect.construct(target, args.length ? args : [now()], self),
    apply: () => new MachineDate(now()).toString(),
    get: (target, name) => (name === 'now' ? now : Reflect.get(target, name)),
  })
}
