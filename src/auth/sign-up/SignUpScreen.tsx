import { useLocalSearchParams } from 'expo-router'
import { useEffect, useRef } from 'react'
import { View, type TextInputInstance } from 'react-native'

import { setReferrer } from '@/core/applicationSlice'
import { links } from '@/core/constants'
import { getError } from '@/core/errors'
import { signUpErrors, signUpSchema } from '@/core/forms/accountSchemas'
import { useWhenInFront } from '@/core/hooks/useWhenInFront'
import { routeText } from '@/core/links/routeText'
import { useAppDispatch, useAppSelector } from '@/core/state'
import { Trans } from '@/i18n/Trans'
import {
  emailIsAlreadyAssociatedAnalytics,
  registrationFormSubmit,
  registrationKeyboardOpen,
  registrationSignInLinkTap,
} from '@/integrations/analytics/taps'
import { signUp } from '@/session/authActions'
import { useRoutePublicScreenProtection } from '@/shell/guards'
import { navigateToActivateAccount, navigateToSignIn } from '@/shell/navigation'
import { UiButton } from '@/ui/controls/UiButton'
import { UiLink } from '@/ui/controls/UiLink'
import { useError } from '@/ui/feedback/useError'
import { UiRow } from '@/ui/layout/UiRow'
import { UiText } from '@/ui/text/UiText'

import { CaptchaInfoWeb } from '../captcha/CaptchaInfoWeb'
import { CredentialsHeading } from '../parts/CredentialsHeading'
import { EmailInput } from '../parts/EmailInput'
import { NewPasswordInput } from '../parts/NewPasswordInput'
import { SignedOutScreen } from '../parts/SignedOutScreen'
import { useCredentialsForm, type Credentials } from '../parts/useCredentialsForm'
import { useEntrance } from '../parts/useEntrance'
import { SocialSignInButtons } from '../social/SocialSignInButtons'

export function SignUpScreen() {
  useRoutePublicScreenProtection()
  const dispatch = useAppDispatch()
  const { errorAlert } = useError()
  const parameters = useLocalSearchParams()
  const referrer = useReferrer(routeText(parameters.referrer))
  const whenInFront = useWhenInFront()
  const enter = useEntrance()
  const passwordField = useRef<TextInputInstance>(null)

  const { form, captcha, labels, busy, submitFilled, submitButton, socialButtons } = useCredentialsForm({
    initialErrors: signUpErrors,
    schema: signUpSchema,
    send: register,
  })

  async function register({ email, password }: Credentials, captchaToken: string | null) {
    registrationFormSubmit()
    try {
      const registration = {
        email,
        password,
        subscribe: false,
        captcha_token: captchaToken,
        referral_code: referrer,
      }
      await enter(dispatch(signUp(registration)))
      form.reset()
      whenInFront(() => navigateToActivateAccount({ email }))
    } catch (error) {
      whenInFront(() => answerRefusal(error))
    }
  }

  function answerRefusal(error: unknown) {
    if (getError(error).is('captcha_required')) return captcha.demand()
    if (getError(error).is('email_already_exists')) emailIsAlreadyAssociatedAnalytics()
    errorAlert(error)
  }

  const { email, password } = form.values

  return (
    <SignedOutScreen testID="sign-up-screen">
      <CredentialsHeading
        title="sign-up-screen.title"
        question="sign-up-screen.sign-in-info"
        link="sign-up-screen.sign-in-link"
        onPressLink={() => {
          registrationSignInLinkTap()
          navigateToSignIn({ replace: true })
        }}
        linkTestID="sign-up-link-sign-in"
      />

      <View
        onStartShouldSetResponderCapture={() => {
          if (!busy) registrationKeyboardOpen()
          return false
        }}
      >
        <UiRow column offset={12}>
          <EmailInput
            label={labels.email}
            value={email}
            disabled={busy}
            onChangeText={(text) => form.setValue('email', text)}
            onSubmitEditing={() => passwordField.current?.focus()}
            testID="sign-up-input-email"
          />
          <NewPasswordInput
            label={labels.password}
            value={password}
            disabled={busy}
            onChangeText={(text) => form.setValue('password', text)}
            onSubmitEditing={submitFilled}
            inputProps={{ ref: passwordField }}
            testID="sign-up-input-password"
          />
        </UiRow>
      </View>

      <UiText center testID="sign-up-text-agreements">
        <Trans
          t="sign-up-screen.agreements.terms"
          components={{
            terms: (text) => (
              <UiLink size={14} href={links.legal.termsAndConditions} openInApp>
                {text}
              </UiLink>
            ),
            privacy: (text) => (
              <UiLink size={14} href={links.legal.privacyPolicy} openInApp>
                {text}
              </UiLink>
            ),
          }}
        />
      </UiText>

      {captcha.element}
      <UiButton fullWidth {...submitButton} testID="sign-up-button-submit">
        sign-up-screen.buttons.create-account
      </UiButton>
      <SocialSignInButtons
        referralCode={referrer}
        initialError={routeText(parameters.socialError)}
        {...socialButtons}
      />
      <CaptchaInfoWeb />
    </SignedOutScreen>
  )
}

/** Who has invited the user. A code counts for every sign-up until the app ends. */
function useReferrer(code: string | undefined): string | null {
  const dispatch = useAppDispatch()
  useEffect(() => {
    if (code) dispatch(setReferrer(code))
  }, [code, dispatch])
  return useAppSelector((state) => state.applicationStore.referrer) || null
}
