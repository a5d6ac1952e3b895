/*
 * Leads the hook through a series of faked routes and compares the recorded screen views and
 * breadcrumbs with the expected ones. The route is changed first and the hook rendered again after
 * it, since the fake router announces nothing by itself.
 */
import { renderHook } from '@testing-library/react-native'

import '@/device/preview/productionBuild'
import { phone } from '@/device/preview/phone'
import { sentryInit } from '@/integrations/monitoring/sentry'

import { useRouteAnalytics } from './useRouteAnalytics'

/**
 * Changed in place, so each render reads the current route. Jest lifts the mock above the imports
 * and accepts outer variables only with the "mock" prefix.
 */
const mockRoute = { segments: [''], params: {} }
jest.mock('expo-router', () => ({
  useSegments: () => mockRoute.segments,
  useGlobalSearchParams: () => mockRoute.params,
}))

test('each new route is a breadcrumb and a screen view that names the one before', async () => {
  sentryInit()
  const show = (route: string, params = {}) =>
    Object.assign(mockRoute, { segments: route.split('/'), params })
  show('(app)/start')
  // Rendered disabled at first, so the start route leaves no trace.
  const { rerender } = await renderHook(useRouteAnalytics, { initialProps: false })
  const steps: [string, object?][] = [
    ['+not-found'],
    ['(app)/(root)/(tabs)/wallet'],
    ['(app)/(root)/asset/[asset]', { asset: 'btc' }],
    ['(app)/(root)/asset/[asset]', { asset: 'eth' }],
    ['(app)/(root)/card/set-pin'],
    ['(app)/(root)/(tabs)'],
    ['(app)/(root)/(tabs)/home'],
  ]
  for (const [route, params] of steps) {
    show(route, params)
    await rerender(true)
  }

  const views = phone.calls({ service: 'analytics', operation: 'logEvent' }).map((call) => call.arguments[1])
  expect(views).toEqual([
    { locale: 'en', screen_name: 'wallet_main', previous_screen: null },
    { locale: 'en', screen_name: 'asset_page', asset: 'btc', previous_screen: 'wallet_main' },
    { locale: 'en', screen_name: '(app)/(root)/card/set-pin', previous_screen: 'asset_page' },
    { locale: 'en', screen_name: 'home_main', previous_screen: '(app)/(root)/card/set-pin' },
    { locale: 'en', screen_name: 'home_main', previous_screen: 'home_main' },
  ])
  // The extra breadcrumb is that of "+not-found", whose empty key gives no screen view.
  expect(phone.calls({ operation: 'addBreadcrumb' })).toHaveLength(views.length + 1)
})
