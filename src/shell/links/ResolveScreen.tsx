import { router, useRoute } from 'expo-router'
import { useEffect, useEffectEvent } from 'react'

import { config } from '@/core/config'
import { appPath } from '@/core/links/appPath'
import { keepLink } from '@/core/links/keptLinks'
import { subscribeToDeepLink } from '@/integrations/attribution/appsFlyer'
import { Loading } from '@/ui/controls/Loading'

import { holdsSession } from '../gate/restoreSession'
import { navigateToIndex } from '../navigation'
import { getEntranceLink, getLoggedOutLink } from './signedOutLink'

/** How long the attribution service may take to say where a link leads; after that the link itself says it. */
const ATTRIBUTION_TIMEOUT = 3000

function pathOfLink(link: string): string {
  return link.split('://')[1] ?? ''
}

/**
 * Finds out where the link leads that started the app, and keeps the place for after the sign-in. The start picture
 * stays until the screen that it leads to has it go.
 */
export function ResolveScreen() {
  // `useLocalSearchParams` would decode them once more, and with them the parameters of the link inside.
  const parameters: { to?: unknown; raw?: unknown } = useRoute().params ?? {}
  // A link may also name a parameter twice.
  const to = String(parameters.to ?? '')
  const raw = String(parameters.raw ?? '')

  const open = useEffectEvent(async (link: string) => {
    const target = appPath(link) ?? '/'
    const signedOutLink = getLoggedOutLink(target) ?? getEntranceLink(target)
    if (target !== '/' && !signedOutLink) await keepLink('link', target, { replace: false })
    if (signedOutLink && !(await holdsSession())) {
      // Beneath it, so that there is a way back.
      router.replace('/start')
      router.push(signedOutLink)
    } else navigateToIndex(true)
  })

  useEffect(() => {
    if (to) {
      void open(to)
      return undefined
    }
    const resolve = (link?: string) => {
      stop()
      // What the service does not know still names a place.
      void open(pathOfLink(link ?? raw))
    }
    const timer = setTimeout(resolve, config().appsFlyerDevKey ? ATTRIBUTION_TIMEOUT : 0)
    const unsubscribe = subscribeToDeepLink(({ deepLink }) => resolve(deepLink?.link))
    const stop = () => {
      clearTimeout(timer)
      unsubscribe()
    }
    return stop
  }, [to, raw])

  return <Loading loaderSize={24} />
}
