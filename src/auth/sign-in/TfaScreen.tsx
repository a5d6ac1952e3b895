import { useLocalSearchParams } from 'expo-router'

import { useAppDispatch } from '@/core/state'
import { loginTFA } from '@/session/authActions'
import { useRoutePublicScreenProtection } from '@/shell/guards'

import { FormTfa } from '../parts/FormTfa'
import { SignedOutScreen } from '../parts/SignedOutScreen'

/** The second step of a sign-in. */
export function TfaScreen() {
  useRoutePublicScreenProtection()
  const dispatch = useAppDispatch()
  const parameters = useLocalSearchParams()
  const loginMethod =
    (['google', 'apple'] as const).find((method) => method === parameters.loginMethod) ?? 'email'

  return (
    <SignedOutScreen testID="tfa-screen">
      <FormTfa dispatchAction={(token) => dispatch(loginTFA({ token, loginMethod })).unwrap()} />
    </SignedOutScreen>
  )
}
