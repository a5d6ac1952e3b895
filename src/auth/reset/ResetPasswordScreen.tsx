import { router, useLocalSearchParams } from 'expo-router'
import { useEffect, useEffectEvent, useState } from 'react'

import { getError } from '@/core/errors'
import { useWhenInFront } from '@/core/hooks/useWhenInFront'
import { routeText } from '@/core/links/routeText'
import { getState, useAppDispatch } from '@/core/state'
import { useLocale } from '@/i18n/useLocale'
import { verifyPasswordResetToken } from '@/session/authActions'
import { holdsSession } from '@/shell/gate/restoreSession'
import { useRoutePublicScreenProtection } from '@/shell/guards'
import { navigateToIndex, navigateToResetPasswordTfa } from '@/shell/navigation'
import { hideAsyncSplashScreen } from '@/shell/splashScreen'
import { useCustomAlert } from '@/ui/alerts/useCustomAlert'
import { Loading } from '@/ui/controls/Loading'

import { FormSetupPassword } from './FormSetupPassword'
import { RequestLinkForm } from './RequestLinkForm'
import { useEntrance } from '../parts/useEntrance'

/** Mails a link to who has forgotten the password; opened through the link, sets a new one. */
export function ResetPasswordScreen() {
  useRoutePublicScreenProtection()
  const { t } = useLocale()
  const dispatch = useAppDispatch()
  const { alert } = useCustomAlert()
  const whenInFront = useWhenInFront()
  const enter = useEntrance()
  const parameters = useLocalSearchParams()
  const token = routeText(parameters.token)
  const mayChoosePassword = parameters.setup === 'true'

  const [latestToken, setLatestToken] = useState(token)
  const [checked, setChecked] = useState(token)
  const [view, setView] = useState<'checking' | 'request' | 'new-password'>(token ? 'checking' : 'request')

  // Another link opens the same screen. During a check it waits: it counts only if this one comes to nothing.
  if (token !== latestToken) {
    setLatestToken(token)
    if (token && view !== 'checking') {
      setChecked(token)
      setView('checking')
    }
  }

  const accept = () => setView('new-password')
  const giveUp = useEffectEvent(() => {
    if (token && token !== checked) setChecked(token)
    else {
      setView('request')
      setChecked(undefined)
      // Opened once more, as after a lost connection, the same link counts anew.
      router.setParams({ token: undefined })
    }
  })
  const refuse = useEffectEvent((error: unknown) => {
    const code = getError(error).get('code')
    if (code === 'tfa_required') navigateToResetPasswordTfa(true)
    else if (code === 'password_reset_expired_token') {
      alert(
        t('reset-password-screen.expired-token-alert.title'),
        t('reset-password-screen.expired-token-alert.message'),
        [
          {
            text: t('reset-password-screen.expired-token-alert.button'),
            style: 'cancel',
            onPress: giveUp,
          },
        ],
        { cancelable: false },
      )
    } else giveUp()
  })
  const check = useEffectEvent(async (link: string) => {
    // Checking a link ends the session on this phone, whoever the link is for.
    if (!(await holdsSession()))
      await enter(dispatch(verifyPasswordResetToken(link))).then(accept, (error: unknown) =>
        whenInFront(() => refuse(error)),
      )
    // A restored session goes home by the screen's protection; one that could not be asked about is the gate's affair.
    else if (!getState().authStore.loggedIn) whenInFront(() => navigateToIndex(true))
  })
  useEffect(() => {
    if (checked) void check(checked)
  }, [checked])

  if (view === 'checking') return <Loading cleanup={hideAsyncSplashScreen} />
  if (view === 'new-password' || mayChoosePassword) return <FormSetupPassword />
  return <RequestLinkForm />
}
