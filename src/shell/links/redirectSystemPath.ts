import { config } from '@/core/config'

import { isSafePath } from './appPath'
import { deepLinkRoutes } from './linkTable'
import { routerOpens } from './openDeepLinking'

function appendSearch(path: string, search: string): string {
  return path.includes('?') ? path + search.replace('?', '&') : path + search
}

/** The app path that an attribution link stands for. */
function attributionTarget({ pathname, search }: URL): string | undefined {
  const key = pathname.replace(`/${config().appsFlyerPrefix}/`, '').replace(/^\//, '')
  const path = Object.hasOwn(deepLinkRoutes, key) ? deepLinkRoutes[key] : undefined
  return path && appendSearch(path, search)
}

/** The path that the router opens in place of an incoming link; `initial`: the link started the app. */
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
  routerOpens(place)
  if (attributionLink) return place
  return isSafePath(place) ? path : '/'
}
