/*
 * Control runs from onSubmit: the codes are sent, an expired change ends in an alert whose button
 * starts over, and another failure is shown while the form stays as it is. After a success the
 * account is read again before the success sheet opens, and closing that sheet runs finish. Both
 * ways out clear the pending address before they navigate.
 */
import { useNavigation } from 'expo-router'

import { getError, type BaseError } from '@/core/errors'
import {
  confirmChangeEmailSchema,
  confirmChangeEmailInitialErrors,
  confirmChangeEmailTfaSchema,
} from '@/core/forms/accountSchemas'
import { useForm } from '@/core/forms/useForm'
import { useWhenInFront } from '@/core/hooks/useWhenInFront'
import { useAppDispatch, useAppSelector } from '@/core/state'
import { endedSessions } from '@/core/storage/secureStorage'
import { keyboard } from '@/device/keyboard'
import { useLocale } from '@/i18n/useLocale'
import { changeEmailConfirmAnalytics } from '@/integrations/analytics/taps'
import { initialize, confirmChangeEmail } from '@/session/authActions'
import { clearPendingChangeEmail } from '@/session/authSlice'
import { navigateToSettingsEmail, navigateToSettingsChangeEmail } from '@/shell/navigation'
import { useCustomAlert } from '@/ui/alerts/useCustomAlert'
import { useActionRunner } from '@/ui/feedback/useActionRunner'
import { useError } from '@/ui/feedback/useError'
import { useBottomSheet } from '@/ui/sheets/useBottomSheet'

/** Sends the codes of an e-mail change and leads out of the flow: done, or to its start when it has expired. */
export function useConfirmEmailForm() {
  const { t } = useLocale()
  const navigation = useNavigation()
  const dispatch = useAppDispatch()
  const { alert } = useCustomAlert()
  const run = useActionRunner()
  const { errorAlert } = useError()
  const whenInFront = useWhenInFront()
  const { showBottomSheet } = useBottomSheet()
  // One value decides the schema, whether the token is sent and whether its field is drawn, so the
  // three agree.
  const withTfa = useAppSelector((state) => state.authStore.tfa === 'totp')

  function finish() {
    dispatch(clearPendingChangeEmail())
    whenInFront(() => navigateToSettingsEmail({ dismiss: true }))
  }

  function startAgain() {
    dispatch(clearPendingChangeEmail())
    whenInFront(() => navigateToSettingsChangeEmail({ dismiss: true }))
  }

  // The alert cannot be dismissed, which leaves its button as the way on; startAgain then surely
  // clears the pending address of the expired change.
  function sayExpired(refusal: BaseError) {
    const ok = { text: t('alert.ok'), style: 'cancel', onPress: startAgain } as const
    alert('', refusal.get('message') ?? '', [ok], { cancelable: false })
  }

  const form = useForm({
    initialValues: { previous_email_code: '', new_email_code: '', token: '' },
    initialErrors: confirmChangeEmailInitialErrors,
    schema: withTfa ? confirmChangeEmailTfaSchema : confirmChangeEmailSchema,
    submitsCast: true,
    onSubmit: async ({ token, ...codes }) => {
      // Unless two-factor authentication is on and a token was given, the request has no token key
      // at all.
      const confirmation = withTfa && token ? { ...codes, token } : codes
      keyboard.dismiss()
      const confirmed = await run(confirmChangeEmail(confirmation), (error) => {
        const refusal = getError(error)
        return refusal.is('change_email_code_expired') ? sayExpired(refusal) : errorAlert(refusal)
      })
      if (confirmed === null) return
      changeEmailConfirmAnalytics()
      // The address has changed whether or not the account can be read again.
      const session = endedSessions()
      // A dispatched thunk resolves even when it was rejected, so a failed reload does not throw
      // here and its outcome is read from the action.
      const reload = await dispatch(initialize())
      // The reload may itself find the session over. That end is explained by the
      // not_authenticated answer, so the user is still told that the address has changed.
      const expired = initialize.rejected.match(reload) && reload.payload?.is('not_authenticated')
      // After any other end of the session somebody else may be at the phone.
      if (endedSessions() !== session && !expired) return
      // finish waits for the sheet to close, so the pending address stays in the store until then.
      // isFocused is passed uncalled, to be asked when it is needed and not now.
      showBottomSheet('changeEmailSuccess', undefined, {
        onClose: finish,
        concludes: {
          isOpen: navigation.isFocused,
          title: t('settings-screen.change-email.success.title'),
        },
      })
      form.reset()
    },
  })

  return { form, withTfa }
}
