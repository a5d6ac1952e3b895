import { router } from 'expo-router'

import type { IncomingLinks } from '@/device/incomingLinks'
import { backPressIsTaken } from '@/device/preview/backPress'
import { inBrowser } from '@/device/preview/browser'
import { onPhoneEvent, sendPhoneEvent } from '@/device/preview/events'
import { incomingPath, registerRedirect } from '@/device/preview/incomingPath'

export const incomingLinks: IncomingLinks = {
  use(redirect) {
    registerRedirect(redirect)
    // The phone's router also asks where a start by the icon leads.
    if (inBrowser && location.href === `${location.origin}/`) {
      void incomingPath('/', true).then((path) => history.replaceState(history.state, '', path))
    }
  },
  // Here it is the page's address.
  startLink: async () => null,
}

// The phone's router goes back to a link's screens where they are open already; this one has to be told.
const asLink: object = { __internal__popToNavigator: true }

onPhoneEvent('link', async ({ url }) => {
  const path = await incomingPath(url, false)
  if (path) router.navigate(path, asLink)
})

// The system's back button, which the router hears by itself on the phone. On the last screen it leaves the app.
onPhoneEvent('back', () => {
  if (backPressIsTaken()) return
  if (router.canGoBack()) router.back()
  else sendPhoneEvent({ type: 'background' })
})
