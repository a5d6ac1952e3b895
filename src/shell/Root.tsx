import { Stack, useNavigationContainerRef } from 'expo-router'
import { useEffect, useRef, useState, type ReactNode, type Ref, type RefObject } from 'react'
import { GestureHandlerRootView } from 'react-native-gesture-handler'
import { SafeAreaProvider } from 'react-native-safe-area-context'
import { Provider } from 'react-redux'

import { afterFrame } from '@/core/afterFrame'
import { isMobile } from '@/core/platform'
import { useAppSelector } from '@/core/state'
import { getDataAsyncStorage } from '@/core/storage/asyncStorage'
import { outOfReach } from '@/device/outOfReach'
import { BlurTarget, type BlurTargetRef } from '@/device/ScreenBlur'
import { initialWindowMetrics } from '@/device/windowMetrics'
import { logAppFirstOpenOnce } from '@/integrations/analytics/log'
import { appsFlyerSetUserId, initAppsFlyerSDK, useAppsFlyerInit } from '@/integrations/attribution/appsFlyer'
import { navigationIntegration } from '@/integrations/monitoring/sentry'
import { registerUserActivityOnCapture } from '@/session/userActivity'
import type { store } from '@/store'
import { FaultBoundary } from '@/ui/feedback/FaultBoundary'
import { initFonts } from '@/ui/text/fonts'
import { flex1 } from '@/ui/theme/tokens'

import { MaintenanceGate } from './maintenance/MaintenanceGate'
import { RouteAnalytics } from './RouteAnalytics'
import { hideAsyncSplashScreen } from './splashScreen'
import { ThemedApp } from './ThemedApp'
import { UpdateApp } from './updates/UpdateApp'
import { webBuild } from './web/webBuild'

interface RootProps {
  store: typeof store
  /** Ends when all stands that the first screen needs. */
  launched: Promise<void>
  /** What hides the content while the app is locked or away. */
  renderCover: (content: RefObject<BlurTargetRef | null>) => ReactNode
}

async function startAttribution() {
  const userId = (await getDataAsyncStorage())?.account?.id
  if (userId) await appsFlyerSetUserId(userId)
  await initAppsFlyerSDK()
  await logAppFirstOpenOnce()
}

/** The outermost layout: nothing is drawn until the app is ready, and the start picture stays meanwhile. */
export function Root({ store, launched, renderCover }: RootProps) {
  const [ready, setReady] = useState(false)
  const content = useRef<BlurTargetRef>(null)
  const container = useNavigationContainerRef()

  useAppsFlyerInit()

  useEffect(() => void launched.then(() => setReady(true)), [launched])
  useEffect(() => webBuild?.setupWebUrlCleaner().cleanup, [])
  useEffect(() => navigationIntegration.registerNavigationContainer(container), [container])
  useEffect(() => {
    if (ready) void startAttribution().catch(() => {})
  }, [ready])
  // The typefaces of the other languages.
  useEffect(() => (ready ? afterFrame(() => void initFonts().catch(console.warn)) : undefined), [ready])

  if (!ready) return null
  return (
    <Provider store={store}>
      <RouteAnalytics />
      <ThemedApp>
        <GestureHandlerRootView style={flex1}>
          {/* In the browser the router's own provider knows no safe areas. */}
          <SafeAreaProvider initialMetrics={initialWindowMetrics}>
            <Content ref={content}>
              {isMobile && <UpdateApp />}
              {webBuild && <webBuild.CookiesBanner />}
              <MaintenanceGate>
                {/* A link that leads outside the app's group opens over it: the group keeps its screens and its lock. */}
                <Stack
                  screenLayout={({ children }) => (
                    <FaultBoundary onFault={hideAsyncSplashScreen}>{children}</FaultBoundary>
                  )}
                  screenOptions={{ headerShown: false, animation: 'none' }}
                />
              </MaintenanceGate>
            </Content>
            {renderCover(content)}
          </SafeAreaProvider>
        </GestureHandlerRootView>
      </ThemedApp>
    </Provider>
  )
}

/** What the cover hides, it hides from the screen reader and the keyboard too. */
function Content({ ref, children }: { ref: Ref<BlurTargetRef>; children: ReactNode }) {
  const covered = useAppSelector((state) => state.applicationStore.screenCovered)
  return (
    <BlurTarget
      ref={ref}
      {...outOfReach(covered)}
      style={flex1}
      onStartShouldSetResponderCapture={registerUserActivityOnCapture}
    >
      {children}
    </BlurTarget>
  )
}
