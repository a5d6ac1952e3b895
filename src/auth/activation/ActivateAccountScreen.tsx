import { useLocalSearchParams } from 'expo-router'
import { useRef } from 'react'

import { activateAccountSchema } from '@/core/forms/accountSchemas'
import { useForm } from '@/core/forms/useForm'
import { requiredErrors } from '@/core/forms/validation'
import { useWhenInFront } from '@/core/hooks/useWhenInFront'
import { routeEmail } from '@/core/links/routeText'
import { useAppDispatch } from '@/core/state'
import { getTransactionIdAsyncStorage } from '@/core/storage/asyncStorage'
import { useLocale } from '@/i18n/useLocale'
import { registrationEmailVerificationResendCodeTap } from '@/integrations/analytics/taps'
import { activateAccount, resendActivationCode } from '@/session/authActions'
import { useRouteIncomplete, useRoutePublicScreenProtection } from '@/shell/guards'
import { BackButton } from '@/shell/headers/BackButton'
import { navigateToSignIn } from '@/shell/navigation'
import { UiButton } from '@/ui/controls/UiButton'
import { UiLink } from '@/ui/controls/UiLink'
import { useActionRunner } from '@/ui/feedback/useActionRunner'
import { useError } from '@/ui/feedback/useError'
import { UiCodeInputInner, type UiCodeInputRef } from '@/ui/inputs/UiCodeInputInner'

import { ResendMail } from './ResendMail'
import { MailNotice } from '../parts/MailNotice'
import { mustStartOver } from '../parts/mustStartOver'
import { SignedOutScreen } from '../parts/SignedOutScreen'
import { useEntrance } from '../parts/useEntrance'

/** Asks for the code that a new user has been mailed, and signs the user in with it. */
export function ActivateAccountScreen() {
  useRoutePublicScreenProtection()
  const email = routeEmail(useLocalSearchParams().email)
  useRouteIncomplete(!email)
  const { t } = useLocale()
  const dispatch = useAppDispatch()
  const run = useActionRunner()
  const { errorAlert } = useError()
  const whenInFront = useWhenInFront()
  const enter = useEntrance()
  const input = useRef<UiCodeInputRef>(null)

  const form = useForm({
    initialValues: { activationCode: '' },
    initialErrors: requiredErrors('activationCode'),
    schema: activateAccountSchema,
    onSubmit: async ({ activationCode }) => {
      try {
        const tid = await getTransactionIdAsyncStorage()
        await enter(dispatch(activateAccount({ token: activationCode, ...(tid && { tid }) })))
      } catch (error) {
        await showFailure(error, () => input.current?.focus())
      }
      form.reset()
    },
  })

  /** Without its session nothing is left to activate here: a sign-in mails a new code. */
  async function showFailure(error: unknown, onClose?: () => void) {
    const startOver = () => whenInFront(() => navigateToSignIn({ dismiss: true }))
    const isOver = await mustStartOver(error)
    whenInFront(() => errorAlert(error, isOver ? startOver : onClose))
  }

  async function resend() {
    registrationEmailVerificationResendCodeTap()
    return (await run(resendActivationCode(), (error) => showFailure(error))) !== null
  }

  return (
    <SignedOutScreen leftContainer={<BackButton />} testID="activate-account-screen">
      <MailNotice
        title="activate-account-screen.title"
        text={`${t('activate-account-screen.description')} `}
        email={email}
      />
      <UiCodeInputInner
        ref={input}
        value={form.values.activationCode}
        onChangeText={(digits) => form.setValue('activationCode', digits)}
        onCodeFilled={() => void form.submit()}
        autoFocus
        disabled={form.isSubmitting}
        testID="activate-account-input-code"
      />
      <ResendMail countdown="activate-account-screen.resend-code-timer" send={resend}>
        {(press) => (
          <UiLink size={14} onPress={press} testID="activate-account-link-resend">
            activate-account-screen.resend-code-without-timer
          </UiLink>
        )}
      </ResendMail>
      <UiButton
        fullWidth
        disabled={!form.isValid}
        loading={form.isSubmitting}
        onPress={form.submit}
        testID="activate-account-button-submit"
      >
        activate-account-screen.form.button
      </UiButton>
    </SignedOutScreen>
  )
}
