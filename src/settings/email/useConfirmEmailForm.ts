import { getError } from '@/core/errors'
import {
  confirmChangeEmailSchema,
  confirmChangeEmailInitialErrors,
  confirmChangeEmailTfaSchema,
  confirmChangeEmailTfaInitialErrors,
} from '@/core/forms/accountSchemas'
import { useForm } from '@/core/forms/useForm'
import { useIsMounted } from '@/core/hooks/useIsMounted'
import { useAppDispatch, useAppSelector, getState } from '@/core/state'
import { keyboard } from '@/device/keyboard'
import { useLocale } from '@/i18n/useLocale'
import { changeEmailConfirmAnalytics } from '@/integrations/analytics/taps'
import { initialize, confirmChangeEmail } from '@/session/authActions'
import { clearPendingChangeEmail } from '@/session/authSlice'
import { navigateToSettingsEmail, navigateToSettingsChangeEmail } from '@/shell/navigation'
import { useCustomAlert } from '@/ui/alerts/useCustomAlert'
import { useError } from '@/ui/feedback/useError'
import { useBottomSheet } from '@/ui/sheets/useBottomSheet'

/** Sends the codes of an e-mail change and leads out of the flow: done, or to its start when it has expired. */
export function useConfirmEmailForm() {
  const { t } = useLocale()
  const dispatch = useAppDispatch()
  const { alert } = useCustomAlert()
  const { errorAlert } = useError()
  const isMounted = useIsMounted()
  const { showBottomSheet } = useBottomSheet()
  const withTfa = useAppSelector((state) => state.authStore.tfa === 'totp')

  function finish() {
    dispatch(clearPendingChangeEmail())
    // The end of the session closes the sheet too.
    if (isMounted() && getState().authStore.loggedIn) navigateToSettingsEmail({ dismiss: true })
  }

  function startAgain() {
    dispatch(clearPendingChangeEmail())
    if (isMounted()) navigateToSettingsChangeEmail({ dismiss: true })
  }

  function showRefusal(failure: unknown) {
    const error = getError(failure)
    if (!error.is('change_email_code_expired')) return errorAlert(error)
    const ok = { text: t('alert.ok'), style: 'cancel', onPress: startAgain } as const
    alert('', error.get('message') ?? '', [ok], { cancelable: false })
  }

  const form = useForm({
    initialValues: { previous_email_code: '', new_email_code: '', token: '' },
    initialErrors: withTfa ? confirmChangeEmailTfaInitialErrors : confirmChangeEmailInitialErrors,
    schema: withTfa ? confirmChangeEmailTfaSchema : confirmChangeEmailSchema,
    submitsCast: true,
    onSubmit: async ({ token, ...codes }) => {
      const confirmation = withTfa ? { ...codes, token } : codes
      keyboard.dismiss()
      try {
        await dispatch(confirmChangeEmail(confirmation)).unwrap()
      } catch (error) {
        return showRefusal(error)
      }
      changeEmailConfirmAnalytics()
      // The address has changed whether or not the account can be read again.
      await dispatch(initialize())
      showBottomSheet('changeEmailSuccess', undefined, { onClose: finish })
      form.reset()
    },
  })

  return { form, withTfa }
}
