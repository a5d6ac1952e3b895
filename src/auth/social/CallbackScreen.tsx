import { router, useLocalSearchParams } from 'expo-router'
import { useEffect, useEffectEvent, useState } from 'react'

import { getError } from '@/core/errors'
import { routeText } from '@/core/links/routeText'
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
import { useActionRunner } from '@/ui/feedback/useActionRunner'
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
  const run = useActionRunner()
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

    const goOn = (refusal: unknown) => {
      const { code } = getError(refusal)._
      if (code !== 'tfa_required') return leave(code || 'internal_error')
      navigateToAuthTfa(!dismissedAll(), 'google')
    }
    const request = loginSocial({
      provider: 'google',
      id_token: answer.idToken,
      remember_me: true,
      referral_code: answer.referralCode,
    })
    if ((await run(request, goOn)) === null) return
    dismissAll()
    navigateToIndex(true)
  })

  useEffect(() => {
    void finish({ idToken, error, state })
  }, [idToken, error, state])
  useEffect(hideAsyncSplashScreen, [])

  return <Loading loaderSize={24} containerStyle={{ backgroundColor: colors.background }} />
}
