/*
 * Ties the display of failures to the component it is used in, taking dispatch, alert and toasts
 * from the hooks around it. A caller picks a dialog or a toast; both sort the error with
 * `errorPresentation`, so the same failure falls into the same kind either way.
 */
import { useAppDispatch } from '@/core/state'
import { i18n } from '@/i18n/i18n'
import { useCustomAlert } from '@/ui/alerts/useCustomAlert'

import { errorAlert, verificationRequiredAlert } from './errorAlert'
import { errorPresentation } from './errorPresentation'
import { useNotifications } from './useNotifications'

/** The one way to show a failed action, whatever was thrown. */
export function useError() {
  const dispatch = useAppDispatch()
  const { alert } = useCustomAlert()
  const { showNotification } = useNotifications()

  return {
    /** `onClose` runs once the user has read the message and closed it. */
    errorAlert(error: unknown, onClose?: () => void, buttonText?: string): void {
      // This calls the imported function, not the method itself: a method's name is not in scope
      // inside its body. An undefined `buttonText` falls back to the default there.
      errorAlert(error, dispatch, onClose, buttonText, alert)
    },

    errorNotification(error: unknown): void {
      const presentation = errorPresentation(error)
      switch (presentation.kind) {
        case 'unknown':
          showNotification('error', i18n.t('errors.unknown'))
          break
        case 'silent':
          break
        case 'verification':
          // A toast carries only a type and a text, so the offer with its two buttons has to be a
          // dialog.
          verificationRequiredAlert(undefined, dispatch, alert)
          break
        case 'message':
          showNotification('error', presentation.message)
          break
      }
    },
  }
}
