import { router } from 'expo-router'

import type { IncomingLinks } from '@/device/incomingLinks'
import { backPressIsTaken } from '@/device/preview/backPress'
import { onPhoneEvent, sendPhoneEvent } from '@/device/preview/events'
import { incomingPath, registerRedirect } from '@/device/preview/incomingPath'

export const incomingLinks: IncomingLinks = { use: registerRedirect }

onPhoneEvent('link', async ({ url }) => {
  const path = await incomingPath(url, false)
  router.navigate(path)
})

// The system's back button, which the router hears by itself on the phone. On the last screen it leaves the app.
onPhoneEvent('back', () => {
  if (backPressIsTaken()) return
  if (router.canGoBack()) router.back()
  else sendPhoneEvent({ type: 'background' })
})
