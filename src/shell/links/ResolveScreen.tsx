import { router, useLocalSearchParams } from 'expo-router'
import { useEffect, useEffectEvent } from 'react'

import { getStartingUrlAsyncStorage, setStartingUrlAsyncStorage } from '@/core/asyncStorage'
import { useAppDispatch } from '@/core/state'
import { subscribeToDeepLink } from '@/integrations/attribution/appsFlyer'
import { initialize } from '@/session/authActions'
import { Loading } from '@/ui/controls/Loading'

import { hideAsyncSplashScreen } from '../splashScreen'
import { safeAppPath } from './appPath'
import { getLoggedOutLink } from './signedOutLink'

/** How long the attribution service may take to say where a link leads; after that the link itself says it. */
const ATTRIBUTION_TIMEOUT = 3000

function pathOfLink(link: string | undefined): string {
  return `/${link?.split('://')[1] ?? ''}`
}

/** Finds out where the link leads that started the app, and keeps the place for after the sign-in. */
export function ResolveScreen() {
  const { to, raw } = useLocalSearchParams<{ to?: string; raw?: string }>()
  const dispatch = useAppDispatch()

  const open = useEffectEvent(async (link: string) => {
    const target = safeAppPath(link)
    const signedOutLink = getLoggedOutLink(target)
    if (target !== '/' && !signedOutLink && !(await getStartingUrlAsyncStorage())) {
      await setStartingUrlAsyncStorage(target)
    }
    const signedIn = initialize.fulfilled.match(await dispatch(initialize()))
    router.replace(signedOutLink && !signedIn ? signedOutLink : { pathname: '/' })
    hideAsyncSplashScreen()
  })

  useEffect(() => {
    if (to) {
      void open(to)
      return undefined
    }
    let waiting = true
    const resolve = (link: string | undefined) => {
      if (!waiting) return
      stop()
      void open(pathOfLink(link))
    }
    const unsubscribe = subscribeToDeepLink(({ deepLink }) => resolve(deepLink?.link))
    const timer = setTimeout(() => resolve(raw), ATTRIBUTION_TIMEOUT)
    const stop = () => {
      waiting = false
      clearTimeout(timer)
      unsubscribe()
    }
    return stop
  }, [to, raw])

  return <Loading loaderSize={24} />
}
