import { router, useLocalSearchParams } from 'expo-router'
import { useEffect, useEffectEvent, useState } from 'react'

import { getError } from '@/core/errors'
import { routeText } from '@/core/links/routeText'
import { useAppDispatch } from '@/core/state'
import { loginSocial } from '@/session/authActions'
import { holdsSession } from '@/shell/gate/restoreSession'
import {
  dismissAll,
  navigateToAuthTfa,
  navigateToIndex,
  navigateToSignIn,
  navigateToSignUp,
} from '@/shell/navigation'
import { hideAsyncSplashScreen } from '@/shell/splashScreen'
import { webBuild } from '@/shell/web/webBuild'
import { Loading } from '@/ui/controls/Loading'
import { useTheme } from '@/ui/theme/useTheme'

import { readCallback, type CallbackParameters } from './callbackAnswer'

/** Whether this screen lay over others. The first of them stays, as the way back from the next. */
function dismissedAll(): boolean {
  const overOthers = router.canDismiss()
  dismissAll()
  return overOthers
}

/** Ends a Google sign-in that comes back to the app by its address. */
export function CallbackScreen() {
  const { colors } = useTheme()
  const dispatch = useAppDispatch()
  const parameters = useLocalSearchParams()
  const [fragment] = useState(() => webBuild?.readOAuthFragment())
  const read = (name: string) => routeText(parameters[name]) ?? fragment?.get(name) ?? undefined
  const idToken = read('id_token')
  const error = read('error')
  const state = read('state')

  const finish = useEffectEvent(async (given: CallbackParameters) => {
    // Nobody's link may put another account in the place of the one on this phone.
    if (await holdsSession()) return navigateToIndex(true)

    const answer = readCallback(given)
    const leave = (socialError?: string) => {
      const back = answer.from === 'signup' ? navigateToSignUp : navigateToSignIn
      back({ replace: !dismissedAll(), params: { socialError } })
    }
    if (answer.kind === 'waiting') return
    if (answer.kind === 'refused') return leave(answer.code)

    // Not by the runner: this page stands outside the host of the alerts.
    try {
      await dispatch(
        loginSocial({
          provider: 'google',
          id_token: answer.idToken,
          remember_me: true,
          referral_code: answer.referralCode,
        }),
      ).unwrap()
      dismissAll()
      navigateToIndex(true)
    } catch (refusal) {
      const { code } = getError(refusal)._
      if (code !== 'tfa_required') return leave(code || 'internal_error')
      navigateToAuthTfa(!dismissedAll(), 'google')
    }
  })

  useEffect(() => {
    void finish({ idToken, error, state })
  }, [idToken, error, state])
  useEffect(hideAsyncSplashScreen, [])

  return <Loading loaderSize={24} containerStyle={{ backgroundColor: colors.background }} />
}
