import { alerts, type AlertButton, type AlertOptions } from '@/device/alerts'
import { appState } from '@/device/appState'
import { i18n } from '@/i18n/i18n'

export type { AlertButton, AlertOptions }

let showing = false
let waiting: (() => void)[] = []
let stopWaiting: (() => void) | undefined

/**
 * The one door to the phone's alert dialog: a single alert at a time in the whole process. What is asked for
 * while one shows is dropped; of those asked for in the background the first shows on return.
 */
export function safeAlert(
  title: string,
  message?: string,
  buttons?: readonly AlertButton[],
  options?: AlertOptions,
): void {
  const present = () => {
    if (showing) return
    showing = true
    const choices: readonly AlertButton[] = buttons?.length
      ? buttons
      : [{ text: i18n.t('alert.ok'), style: 'cancel' }]
    alerts.show(
      title,
      message,
      choices.map((button) => ({ ...button, onPress: () => release(button.onPress) })),
      { ...options, onDismiss: () => release(options?.onDismiss) },
    )
  }

  if (appState.current() === 'active') {
    present()
    return
  }
  waiting.push(present)
  stopWaiting ??= appState.onChange((state) => {
    if (state === 'active') presentWaiting()
  })
}

function presentWaiting() {
  const presentations = waiting
  waiting = []
  stopWaiting?.()
  stopWaiting = undefined
  // An alert from before the app left the screen may have gone with it.
  showing = false
  for (const present of presentations) present()
}

/** Frees the gate first, so that the action may raise the next alert and a failing one blocks nothing. */
async function release(action: (() => unknown) | undefined) {
  showing = false
  try {
    await action?.()
  } catch {
    // The dialog has closed: there is nothing left to tell.
  }
}
