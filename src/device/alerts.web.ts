/*
 * Shows an alert as a preview dialog and turns the answer back into a button's press or a
 * dismissal.
 */
import type { Alerts } from '@/device/alerts'
import { record } from '@/device/preview/calls'
import { openDialog } from '@/device/preview/dialogs'

/** Android has places for three buttons, and drops the rest. */
const places = 3

export const alerts: Alerts = {
  show(title, message, buttons = [{ text: 'OK' }], options = {}) {
    record('alerts', 'show', [title, message, buttons, options])
    const shown = buttons.slice(0, places)
    const question = {
      service: 'alerts',
      title,
      message,
      choices: shown.map(({ text }) => text),
      ...(options.cancelable && { dismiss: '' }),
    }
    openDialog(question, ({ choice }) => {
      const button = shown.find(({ text }) => text === choice)
      // A matched button without onPress still counts as pressed, so onDismiss stays silent; it
      // runs only when the answer fits no shown button.
      if (button) button.onPress?.()
      else options.onDismiss?.()
    })
  },
}
