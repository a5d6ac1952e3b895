import { Stack } from 'expo-router'
import { useEffect } from 'react'

import { setHydrated } from '@/core/applicationSlice'
import { useAppDispatch, useAppSelector } from '@/core/state'
import { AlertProvider } from '@/ui/feedback/AlertProvider'
import { NotificationsProvider } from '@/ui/feedback/NotificationsProvider'
import { BottomSheetProvider } from '@/ui/sheets/BottomSheetProvider'

import { useScreenBackgroundOptions } from './stack/screenOptions'

/** All screens: the signed-in group and the signed-out ones, under one alert, toast and sheet host. */
export function AppLayout() {
  const dispatch = useAppDispatch()
  const loggedIn = useAppSelector((state) => state.authStore.loggedIn)
  const background = useScreenBackgroundOptions()

  useEffect(() => {
    dispatch(setHydrated(true))
  }, [dispatch])

  return (
    <AlertProvider>
      <NotificationsProvider>
        <BottomSheetProvider>
          <Stack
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
        </BottomSheetProvider>
      </NotificationsProvider>
    </AlertProvider>
  )
}
