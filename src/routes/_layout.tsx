import { SecureBackground } from '@/auth/lock/SecureBackground'
import { isMobile } from '@/core/platform'
import { incomingLinks } from '@/device/incomingLinks'
import { restoreHomePreferences } from '@/home/data/restoreHomePreferences'
import { connectIntegrations } from '@/integrations/connect'
import { sentry, sentryInit } from '@/integrations/monitoring/sentry'
import { redirectSystemPath } from '@/shell/links/redirectSystemPath'
import { Root } from '@/shell/Root'
import { preventAutoHideAsyncSplashScreen } from '@/shell/splashScreen'
import { webBuild } from '@/shell/web/webBuild'
import { store } from '@/store'

if (isMobile) preventAutoHideAsyncSplashScreen()
webBuild?.stashAndStripOAuthHash()
sentryInit()
connectIntegrations()
incomingLinks.use(redirectSystemPath)

function RootLayout() {
  return (
    <Root
      store={store}
      restorePreferences={restoreHomePreferences}
      renderCover={(content) => <SecureBackground blurTarget={content} />}
    />
  )
}

export default sentry.wrap(RootLayout)
