import { useLocalSearchParams } from 'expo-router'
import { useRef } from 'react'
import type { TextInputInstance } from 'react-native'

import { getError } from '@/core/errors'
import { loginInitialErrors, loginSchema } from '@/core/forms/accountSchemas'
import { useWhenInFront } from '@/core/hooks/useWhenInFront'
import { routeText } from '@/core/links/routeText'
import { useAppDispatch } from '@/core/state'
import {
  emailNotExistAnalytics,
  loginScreenForgotPasswordTap,
  loginScreenSignUpTap,
} from '@/integrations/analytics/taps'
import { login } from '@/session/authActions'
import { useRoutePublicScreenProtection } from '@/shell/guards'
import {
  navigateToActivateAccount,
  navigateToAuthTfa,
  navigateToResetPassword,
  navigateToSignUp,
} from '@/shell/navigation'
import { UiButton } from '@/ui/controls/UiButton'
import { UiLink } from '@/ui/controls/UiLink'
import { useError } from '@/ui/feedback/useError'
import { UiInput } from '@/ui/inputs/UiInput'
import { UiRow } from '@/ui/layout/UiRow'

import { signInProof } from './signInProof'
import { CaptchaInfoWeb } from '../captcha/CaptchaInfoWeb'
import { CredentialsHeading } from '../parts/CredentialsHeading'
import { EmailInput } from '../parts/EmailInput'
import { SignedOutScreen } from '../parts/SignedOutScreen'
import { useCredentialsForm, type Credentials } from '../parts/useCredentialsForm'
import { useEntrance } from '../parts/useEntrance'
import { SocialSignInButtons } from '../social/SocialSignInButtons'

export function SignInScreen() {
  useRoutePublicScreenProtection()
  const dispatch = useAppDispatch()
  const { errorAlert } = useError()
  const parameters = useLocalSearchParams()
  const whenInFront = useWhenInFront()
  const enter = useEntrance()
  const passwordField = useRef<TextInputInstance>(null)

  const { form, captcha, labels, busy, submitFilled, submitButton, socialButtons } = useCredentialsForm({
    initialErrors: loginInitialErrors,
    schema: loginSchema,
    send: signIn,
  })

  async function signIn({ email, password }: Credentials, captchaToken: string | null) {
    try {
      const proof = signInProof(email, password)
      await enter(dispatch(login({ email, password, captchaToken, ...proof, rememberMe: true })))
      form.reset()
    } catch (error) {
      whenInFront(() => answerRefusal(error, email))
    }
  }

  /** Some refusals are the next step of the sign-in. */
  function answerRefusal(error: unknown, email: string) {
    switch (getError(error).get('code')) {
      case 'captcha_required':
        return captcha.demand()
      case 'tfa_required':
        form.reset()
        return navigateToAuthTfa(true)
      case 'user_not_activated':
        form.reset()
        return navigateToActivateAccount({ email }, true)
      case 'invalid_credentials_email':
        emailNotExistAnalytics()
    }
    errorAlert(error)
  }

  const { email, password } = form.values

  return (
    <SignedOutScreen testID="sign-in-screen">
      <CredentialsHeading
        title="sign-in-screen.title"
        question="sign-in-screen.sign-up-info"
        link="sign-in-screen.sign-up-link"
        onPressLink={() => {
          loginScreenSignUpTap()
          navigateToSignUp({ replace: true })
        }}
        linkTestID="sign-in-link-sign-up"
      />

      <UiRow column offset={12}>
        <EmailInput
          label={labels.email}
          value={email}
          disabled={busy}
          onChangeText={(text) => form.setValue('email', text)}
          onSubmitEditing={() => passwordField.current?.focus()}
          testID="sign-in-input-email"
        />
        <UiInput
          label={labels.password}
          disabled={busy}
          onChangeText={(text) => form.setValue('password', text)}
          onBlur={() => form.touch('password')}
          inputProps={{
            ref: passwordField,
            value: password,
            secureTextEntry: true,
            autoCapitalize: 'none',
            autoComplete: 'current-password',
            textContentType: 'password',
            onSubmitEditing: submitFilled,
          }}
          testID="sign-in-input-password"
        />
        <UiLink
          right
          size={14}
          onPress={() => {
            loginScreenForgotPasswordTap()
            navigateToResetPassword()
          }}
          testID="sign-in-link-forgot-password"
        >
          sign-in-screen.forgot-password-link
        </UiLink>
      </UiRow>

      {captcha.element}
      <UiButton fullWidth {...submitButton} testID="sign-in-button-submit">
        sign-in-screen.buttons.submit
      </UiButton>
      <SocialSignInButtons initialError={routeText(parameters.socialError)} {...socialButtons} />
      <CaptchaInfoWeb />
    </SignedOutScreen>
  )
}
