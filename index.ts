import '@/device/start'
import 'expo-router/entry'

import { appState } from '@/device/appState'
import { handleBackgroundMessages } from '@/integrations/push/push'
import { launch } from '@/launch'

handleBackgroundMessages()

// Ahead of the router, so that the first requests travel while it lays out its routes. Not for a push message that
// wakes the closed app, nor for the page of controls, which has routes of its own.
if (appState.current() === 'active' && !process.env.EXPO_PUBLIC_ROUTES) void launch()
