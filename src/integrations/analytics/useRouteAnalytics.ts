import { useGlobalSearchParams, useSegments } from 'expo-router'
import { useEffect, useRef } from 'react'

import { sentryAddBreadcrumb } from '@/integrations/monitoring/sentry'

import { logScreenView } from './log'
import { screenViewEvents, screenViewEventsValueKeys } from './vocabulary'

/** Reports each new screen, from the moment when it is enabled. One instance serves the whole app. */
export function useRouteAnalytics(enabled = true): void {
  const segments = useSegments()
  // A path without a screen leads on at once, like the "/" at which the app starts: there is nothing to see.
  const key = segments[0] === '+not-found' ? '' : segments.join('/')
  const parameters = useGlobalSearchParams()
  const parameter = screenViewEventsValueKeys[key]
  const value = parameter === undefined ? '' : String(parameters[parameter] ?? '')
  const lastKey = useRef<string | undefined>(undefined)

  useEffect(() => {
    if (!enabled || key === lastKey.current) return
    sentryAddBreadcrumb(key)
    logScreenView(screenNameOf(key), {
      ...(parameter !== undefined && { [parameter]: value }),
      previous_screen: lastKey.current ? screenNameOf(lastKey.current) : null,
    })
    lastKey.current = key
  }, [enabled, key, parameter, value])
}

function screenNameOf(key: string): string {
  return screenViewEvents[key] ?? key
}
