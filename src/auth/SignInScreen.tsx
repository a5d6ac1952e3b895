import { useState } from 'react'
import { View } from 'react-native'

import { useAppDispatch } from '@/core/state'
import { useLocale } from '@/i18n/useLocale'
import { login } from '@/session/authActions'
import { useRoutePublicScreenProtection } from '@/shell/guards'
import { UiButton } from '@/ui/controls/UiButton'
import { UiInput } from '@/ui/controls/UiInput'
import { useError } from '@/ui/feedback/useError'
import { UiScreenContainer } from '@/ui/layout/UiScreenContainer'

import { signInProof } from './signInProof'

export function SignInScreen() {
  useRoutePublicScreenProtection()
  const { t } = useLocale()
  const dispatch = useAppDispatch()
  const { errorAlert } = useError()
  const [email, setEmail] = useState('')
  const [password, setPassword] = useState('')

  async function signIn() {
    const credentials = { email: email.trim(), password: password.trim() }
    const proof = signInProof(credentials.email, credentials.password)
    await dispatch(login({ ...credentials, ...proof, rememberMe: true }))
      .unwrap()
      .catch(errorAlert)
  }

  return (
    <UiScreenContainer safeArea testID="sign-in-screen">
      <View style={{ flex: 1, justifyContent: 'center', padding: 16, gap: 16 }}>
        <UiInput
          label={t('sign-up-screen.fields.email')}
          inputProps={{ value: email }}
          onChangeText={setEmail}
          testID="sign-in-input-email"
        />
        <UiInput
          label={t('sign-up-screen.fields.password')}
          inputProps={{ value: password, secureTextEntry: true }}
          onChangeText={setPassword}
          testID="sign-in-input-password"
        />
        <UiButton fullWidth disabled={!email || !password} onPress={signIn} testID="sign-in-button-submit">
          sign-in-screen.buttons.submit
        </UiButton>
      </View>
    </UiScreenContainer>
  )
}
