import { CookiesInfoBannerWeb } from './CookiesInfoBannerWeb'
import { readOAuthFragment, stashAndStripOAuthHash } from './oauthHash'
import { setupWebUrlCleaner } from './setupWebUrlCleaner'
import { WebTabLayout } from './WebTabLayout'

/** What the app has as a web site only. */
export const webSite = {
  CookiesBanner: CookiesInfoBannerWeb,
  TabLayout: WebTabLayout,
  readOAuthFragment,
  setupWebUrlCleaner,
  stashAndStripOAuthHash,
}
