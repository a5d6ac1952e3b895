import { useSegments } from 'expo-router'

import { useAppSelector } from '@/core/state'
import { useRouteAnalytics } from '@/integrations/analytics/useRouteAnalytics'

/** Reports the screens that are seen. Every launch passes a route of the signed-in area before its gate has decided. */
export function RouteAnalytics() {
  const segments: string[] = useSegments()
  const open = useAppSelector((state) => state.applicationStore.signedInAreaOpen)
  useRouteAnalytics(open || !segments.includes('(root)'))
  return null
}
