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
 * The one door to the phone's alert dialog: a single alert at a time in the whole process. What is asked for
 * while one shows is dropped; of those asked for in the background or under the lock the first shows on return.
 */
export const safeAlert = door(false)

/** The same for the lock's own alerts, which alone show and work while the app is covered. */
export const lockAlert = door(true)

const isLockedOut = (alert: Alert) => isCovered() && !alert.ofLock
const mayShow = (alert: Alert) => appState.current() === 'active' && !isLockedOut(alert)

function raise(alert: Alert): void {
  if (mayShow(alert)) {
    present(alert)
    return
  }
  waiting.push(alert)
  if (!subscriptions.length)
    subscriptions = [appState.onChange(presentWaiting), onCoverChange(presentWaiting)]
}

function presentWaiting(): void {
  // What waited for a user who has left meanwhile is not for the next one.
  const due = waiting.filter((alert) => mayShow(alert) && alert.session === endedSessions())
  waiting = waiting.filter((alert) => !mayShow(alert))
  if (!waiting.length) subscriptions.splice(0).forEach((unsubscribe) => unsubscribe())
  // An alert from before the app left the screen may have gone with it.
  if (due.length) showing = undefined
  due.forEach(present)
}

function present(alert: Alert): void {
  if (showing && !isLockedOut(showing)) return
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

/** Frees the gate first, so that the action may raise the next alert and a failing one blocks nothing. */
async function close(alert: Alert, action: (() => unknown) | undefined) {
  if (showing === alert) showing = undefined
  // The phone cannot take back a dialog that was open when the lock came: it is asked again afterwards.
  if (isLockedOut(alert)) {
    raise(alert)
    return
  }
  try {
    await action?.()
  } catch {
    // The dialog has closed: there is nothing left to tell.
  }
}
