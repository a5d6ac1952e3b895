import { isMobile } from './core/platform'
import { incomingLinks } from './device/incomingLinks'
import { loadFirstFigures } from './home/data/loadFirstFigures'
import { restoreHomePreferences } from './home/data/restoreHomePreferences'
import { connectIntegrations } from './integrations/connect'
import { sentryInit } from './integrations/monitoring/sentry'
import { bootstrap } from './shell/bootstrap'
import { redirectSystemPath } from './shell/links/redirectSystemPath'
import { preventAutoHideAsyncSplashScreen } from './shell/splashScreen'
import { webBuild } from './shell/web/webBuild'
import { store } from './store'
import { requestHomeTotalEarly } from './wallet/data/statistics/earlyHomeTotal'

let ready: Promise<void> | undefined

/** Starts the app, once. Ends when the first screen may be drawn. */
export function launch(): Promise<void> {
  if (ready) return ready
  if (isMobile) preventAutoHideAsyncSplashScreen()
  webBuild?.stashAndStripOAuthHash()
  sentryInit()
  connectIntegrations()
  incomingLinks.use(redirectSystemPath)
  ready = bootstrap(store.dispatch, {
    restorePreferences: restoreHomePreferences,
    requestEarly: requestHomeTotalEarly,
    restoreBalances: loadFirstFigures,
  })
  return ready
}
