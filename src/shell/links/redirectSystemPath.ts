import { setStartingUrlAsyncStorage } from '@/core/asyncStorage'
import { config } from '@/core/config'
import { getState } from '@/core/state'

import { isSafePath, safeAppPath } from './appPath'
import { deepLinkRoutes } from './linkTable'
import { routerOpens } from './openDeepLinking'
import { isSignedOutPath } from './signedOutLink'

function appendSearch(path: string, search: string): string {
  return path.includes('?') ? path + search.replace('?', '&') : path + search
}

/** The app path that an attribution link stands for. */
function attributionTarget({ pathname, search }: URL): string | undefined {
  const key = pathname.replace(`/${config().appsFlyerPrefix}/`, '').replace(/^\//, '')
  const path = Object.hasOwn(deepLinkRoutes, key) ? deepLinkRoutes[key] : undefined
  return path && appendSearch(path, search)
}

/**
 * The path that the router opens in place of an incoming link, or an empty text where it is to open none.
 * `initial`: the link started the app.
 */
export async function redirectSystemPath({ path, initial }: { path: string; initial: boolean }) {
  const { scheme = '', appsFlyerUrl } = config()
  const base = `${scheme}://_`
  if (!appsFlyerUrl || !URL.canParse(path, base)) return '/'

  const url = new URL(path, base)
  const ownLink = scheme !== '' && url.protocol.startsWith(scheme)
  const attributionLink =
    url.hostname !== '' && url.hostname.endsWith(appsFlyerUrl.replace(`${url.protocol}//`, ''))
  if ((!ownLink && !attributionLink) || url.pathname === '/') return path

  const target = attributionLink ? attributionTarget(url) : undefined
  if (initial) {
    if (ownLink) return `/_resolve?raw=${encodeURIComponent(path)}`
    return target ? `/_resolve?to=${encodeURIComponent(target)}` : '/_resolve'
  }
  // In a link of the app's own scheme the first route name stands where others have the host.
  const place = attributionLink ? (target ?? '/') : url.hostname + url.pathname
  if (!getState().authStore.loggedIn && !isSignedOutPath(place)) {
    // It waits for the sign-in, and leaves the user at what they are doing.
    await setStartingUrlAsyncStorage(safeAppPath(attributionLink ? place : place + url.search))
    return ''
  }
  routerOpens(place)
  if (attributionLink) return place
  return isSafePath(place) ? path : '/'
}
