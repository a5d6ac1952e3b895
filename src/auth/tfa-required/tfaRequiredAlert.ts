import { i18n } from '@/i18n/i18n'
import { safeAlert } from '@/ui/alerts/safeAlert'

/** Says that an operation needs two-factor authentication. There is only one way on, however the alert closes. */
export function tfaRequiredAlert(onClose?: () => void): void {
  safeAlert(
    i18n.t('tfa-required.title'),
    i18n.t('tfa-required.description'),
    [{ text: i18n.t('tfa-required.action'), style: 'cancel', onPress: onClose }],
    { cancelable: false, onDismiss: onClose },
  )
}
