import { i18n } from '@/i18n/i18n'
import { launchSumSub } from '@/session/launchSumSub'
import type { AppDispatch } from '@/store'
import { safeAlert } from '@/ui/alerts/safeAlert'
import { errorHaptic } from '@/ui/theme/haptics'

import { errorPresentation } from './errorPresentation'

/**
 * Shows a failed action, whatever was thrown. In components take the one of `useError`; this one needs nothing
 * around it. `onClose` runs once the user has read the message and closed it.
 */
export function errorAlert(
  error: unknown,
  dispatch: AppDispatch,
  onClose?: () => void,
  buttonText = i18n.t('alert.ok'),
  alert = safeAlert,
): void {
  void errorHaptic()
  const presentation = errorPresentation(error)
  switch (presentation.kind) {
    case 'unknown':
      alert('', i18n.t('errors.unknown'))
      break
    case 'silent':
      break
    case 'verification':
      verificationRequiredAlert(onClose, dispatch, alert)
      break
    case 'message':
      alert('', presentation.message, [{ text: buttonText, style: 'cancel', onPress: onClose }])
      break
  }
}

/** Offers identity verification to a user who needs it for what they want. */
export function verificationRequiredAlert(
  onClose: (() => void) | undefined,
  dispatch: AppDispatch,
  alert = safeAlert,
): void {
  const start = async () => {
    await launchSumSub(dispatch).catch((error: unknown) =>
      errorAlert(error, dispatch, undefined, undefined, alert),
    )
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
