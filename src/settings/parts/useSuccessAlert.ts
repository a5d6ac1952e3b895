/*
 * Returns a function that shows the alert; its first argument picks the texts, so 'tfa.setup'
 * reads settings-screen.tfa.setup.success.title.
 */
import { useWhenInFront } from '@/core/hooks/useWhenInFront'
import { keyboard } from '@/device/keyboard'
import { useLocale } from '@/i18n/useLocale'
import { navigateToSettings } from '@/shell/navigation'
import { useCustomAlert } from '@/ui/alerts/useCustomAlert'

/** Tells that a security setting has changed. Its one button leads back to the settings page. */
export function useSuccessAlert() {
  const { t } = useLocale()
  const { alert } = useCustomAlert()
  const whenInFront = useWhenInFront()

  return (texts: 'change-password' | 'tfa.setup' | 'tfa.disable', onConfirm?: () => void): void => {
    // Runs on the button, as the alert cannot be dismissed otherwise. onConfirm comes before the
    // navigation, so the caller's own step is done before its screen is left.
    const leave = () => {
      keyboard.dismiss()
      onConfirm?.()
      whenInFront(() => navigateToSettings({ dismiss: true }))
    }
    alert(
      t(`settings-screen.${texts}.success.title`),
      t(`settings-screen.${texts}.success.text`),
      [{ text: t('alert.ok'), onPress: leave }],
      { cancelable: false },
    )
  }
}
