import { Stack } from 'expo-router'
import { useEffect } from 'react'

import { setHydrated } from '@/core/applicationSlice'
import { useAppDispatch, useAppSelector } from '@/core/state'
import { AlertProvider } from '@/ui/alerts/AlertProvider'
import { FaultBoundary } from '@/ui/feedback/FaultBoundary'
import { NotificationsProvider } from '@/ui/feedback/NotificationsProvider'
import { AboveKeyboard } from '@/ui/keyboard/AboveKeyboard'
import { BottomSheetProvider } from '@/ui/sheets/BottomSheetProvider'
import type { SheetContents } from '@/ui/sheets/sheetKinds'

import { hideAsyncSplashScreen } from './splashScreen'
import { useScreenBackgroundOptions } from './stack/screenOptions'

interface AppLayoutProps {
  sheets: SheetContents
  /** Brings back the user's own catalogue of products. Nothing waits for it. */
  hydrateProducts: () => Promise<void>
}

/** All screens: the signed-in group and the signed-out ones, under one alert, toast and sheet host. */
export function AppLayout({ sheets, hydrateProducts }: AppLayoutProps) {
  const dispatch = useAppDispatch()
  const loggedIn = useAppSelector((state) => state.authStore.loggedIn)
  const background = useScreenBackgroundOptions()

  useEffect(() => {
    dispatch(setHydrated(true))
    void hydrateProducts()
  }, [dispatch, hydrateProducts])

  return (
    <AlertProvider>
      <NotificationsProvider>
        <BottomSheetProvider contents={sheets}>
          <AboveKeyboard>
            <Stack
              screenLayout={({ children }) => (
                <FaultBoundary onFault={hideAsyncSplashScreen}>{children}</FaultBoundary>
              )}
              screenOptions={{
                headerShown: false,
                headerBackVisible: false,
                animation: 'simple_push',
                ...background,
              }}
            >
              <Stack.Screen name="(root)" />
              <Stack.Protected guard={!loggedIn}>
                <Stack.Screen name="start" options={{ animation: 'fade_from_bottom' }} />
                <Stack.Screen name="reset-password/success" options={{ animation: 'slide_from_bottom' }} />
              </Stack.Protected>
            </Stack>
          </AboveKeyboard>
        </BottomSheetProvider>
      </NotificationsProvider>
    </AlertProvider>
  )
}
