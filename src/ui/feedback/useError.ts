import { useAppDispatch } from '@/core/state'
import { i18n } from '@/i18n/i18n'
import { errorHaptic } from '@/ui/theme/haptics'

import { errorPresentation } from './errorPresentation'
import { launchIdentityVerification } from './identityVerification'
import { useCustomAlert } from './useCustomAlert'
import { useNotifications } from './useNotifications'

/** The one way to show a failed action, whatever was thrown. */
export function useError() {
  const dispatch = useAppDispatch()
  const { alert } = useCustomAlert()
  const { showNotification } = useNotifications()

  /** `onClose` runs once the user has read the message and closed it. */
  function errorAlert(error: unknown, onClose?: () => void, buttonText = i18n.t('alert.ok')): void {
    void errorHaptic()
    const presentation = errorPresentation(error)
    switch (presentation.kind) {
      case 'unknown':
        alert('', i18n.t('errors.unknown'))
        break
      case 'silent':
        break
      case 'verification':
        offerVerification(onClose)
        break
      case 'message':
        alert('', presentation.message, [{ text: buttonText, style: 'cancel', onPress: onClose }])
        break
    }
  }

  function errorNotification(error: unknown): void {
    const presentation = errorPresentation(error)
    switch (presentation.kind) {
      case 'unknown':
        showNotification('error', i18n.t('errors.unknown'))
        break
      case 'silent':
        break
      case 'verification':
        offerVerification()
        break
      case 'message':
        showNotification('error', presentation.message)
        break
    }
  }

  function offerVerification(onClose?: () => void) {
    const start = async () => {
      try {
        await launchIdentityVerification(dispatch)
      } catch (error) {
        errorAlert(error)
      }
      onClose?.()
    }
    alert(
      i18n.t('errors.verification-required'),
      i18n.t('verification-required.description'),
      [
        { text: i18n.t('verification-required.action'), style: 'cancel', onPress: start },
        { text: i18n.t('verification-required.cancel'), onPress: onClose },
      ],
      { cancelable: false },
    )
  }

  return { errorAlert, errorNotification }
}
