import { isCovered, onCoverChange } from '@/core/cover'
import { endedSessions } from '@/core/storage/secureStorage'
import { alerts, type AlertButton, type AlertOptions } from '@/device/alerts'
import { appState } from '@/device/appState'
import { i18n } from '@/i18n/i18n'

export type { AlertButton, AlertOptions }

interface Alert {
  title: string
  message?: string
  buttons?: readonly AlertButton[]
  options?: AlertOptions
  ofLock: boolean
  /** How many sessions had ended when it was asked for. */
  session: number
}

let showing: Alert | undefined
let waiting: Alert[] = []
let subscriptions: (() => void)[] = []

const door =
  (ofLock: boolean) =>
  (title: string, message?: string, buttons?: readonly AlertButton[], options?: AlertOptions): void =>
    raise({ title, message, buttons, options, ofLock, session: endedSessions() })

/**
 * The one door to the phone's alert dialog: a single alert at a time in the whole process. What is asked for while
 * one shows, in the background or under the lock waits its turn.
 */
export const safeAlert = door(false)

/** The same for the lock's own alerts, which alone show and work while the app is covered. */
export const lockAlert = door(true)

export const isAlertOpen = () => showing !== undefined

const isLockedOut = (alert: Alert) => isCovered() && !alert.ofLock
const mayShow = (alert: Alert) => appState.current() === 'active' && !isLockedOut(alert)

/** Requests that fail together mostly say the same: once is enough. */
const saysTheSame = (one: Alert, other: Alert) =>
  one.title === other.title && one.message === other.message && one.session === other.session

function raise(alert: Alert): void {
  if ([showing, ...waiting].some((other) => other && saysTheSame(other, alert))) return
  waiting.push(alert)
  presentNext()
}

function presentNext(): void {
  if (!showing || isLockedOut(showing)) {
    // What waited for a user who has left meanwhile is not for the next one.
    waiting = waiting.filter((alert) => !mayShow(alert) || alert.session === endedSessions())
    const next = waiting.find(mayShow)
    waiting = waiting.filter((alert) => alert !== next)
    if (next) present(next)
  }
  if (!waiting.length) subscriptions.splice(0).forEach((unsubscribe) => unsubscribe())
  else if (!subscriptions.length) subscriptions = [appState.onChange(comeBack), onCoverChange(comeBack)]
}

function comeBack(): void {
  // An alert from before the app left the screen may have gone with it.
  if (waiting.some(mayShow)) showing = undefined
  presentNext()
}

function present(alert: Alert): void {
  showing = alert
  const choices: readonly AlertButton[] = alert.buttons?.length
    ? alert.buttons
    : [{ text: i18n.t('alert.ok'), style: 'cancel' }]
  alerts.show(
    alert.title,
    alert.message,
    choices.map((button) => ({ ...button, onPress: () => close(alert, button.onPress) })),
    { ...alert.options, onDismiss: () => close(alert, alert.options?.onDismiss) },
  )
}

/** Frees the gate first, so that a failing action blocks nothing. */
function close(alert: Alert, action: (() => unknown) | undefined): void {
  if (showing === alert) showing = undefined
  // The phone cannot take back a dialog that was open when the lock came: it is asked again afterwards.
  if (isLockedOut(alert)) {
    raise(alert)
    return
  }
  const run = async () => action?.()
  // The dialog has closed: there is nothing left to tell of a failure.
  run().catch(() => {})
  presentNext()
}
