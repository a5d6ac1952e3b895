import { useLocalSearchParams } from 'expo-router'

import { useWhenInFront } from '@/core/hooks/useWhenInFront'
import { useAppDispatch } from '@/core/state'
import { loginTFA } from '@/session/authActions'
import { useRoutePublicScreenProtection } from '@/shell/guards'
import { navigateToSignIn } from '@/shell/navigation'

import { FormTfa } from '../parts/FormTfa'
import { SignedOutScreen } from '../parts/SignedOutScreen'
import { useEntrance } from '../parts/useEntrance'

/** The second step of a sign-in. */
export function TfaScreen() {
  useRoutePublicScreenProtection()
  const dispatch = useAppDispatch()
  const whenInFront = useWhenInFront()
  const enter = useEntrance()
  const parameters = useLocalSearchParams()
  const loginMethod =
    (['google', 'apple'] as const).find((method) => method === parameters.loginMethod) ?? 'email'

  return (
    <SignedOutScreen testID="tfa-screen">
      <FormTfa
        dispatchAction={(token) => enter(dispatch(loginTFA({ token, loginMethod })))}
        startOver={() => whenInFront(() => navigateToSignIn({ dismiss: true }))}
      />
    </SignedOutScreen>
  )
}
