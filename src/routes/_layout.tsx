import { SecureBackground } from '@/auth/lock/SecureBackground'
import { sentry } from '@/integrations/monitoring/sentry'
import { launch } from '@/launch'
import { Root } from '@/shell/Root'
import { store } from '@/store'

const launched = launch()

function RootLayout() {
  return (
    <Root
      store={store}
      launched={launched}
      renderCover={(content) => <SecureBackground blurTarget={content} />}
    />
  )
}

export default sentry.wrap(RootLayout)
