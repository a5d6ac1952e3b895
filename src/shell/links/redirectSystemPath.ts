import { config } from '@/core/config'
import { appPath, placeOf } from '@/core/links/appPath'
import { keepLink, linksMayOpen } from '@/core/links/keptLinks'
import { waitAtMost } from '@/core/platform'
import { getState } from '@/core/state'
import { incomingLinks } from '@/device/incomingLinks'

import { deepLinkRoutes } from './linkTable'
import { routerOpens } from './openDeepLinking'
import { isSignedOutPath } from './signedOutLink'

const START_LINK_PATIENCE = 2000

function appendSearch(path: string, search: string): string {
  return path.includes('?') ? path + search.replace('?', '&') : path + search
}

const resolving = (place: string) => `/_resolve?to=${encodeURIComponent(place)}`

/** The place in a link that goes by way of the resolving screen, as those in mails do. */
function wrappedPlace(route: string, { searchParams }: URL): string | undefined {
  return placeOf(route) === '_resolve' ? (searchParams.get('to') ?? '/') : undefined
}

/** The app path that an attribution link stands for. */
function attributionTarget({ pathname, search }: URL): string | undefined {
  const key = pathname.replace(`/${config().appsFlyerPrefix}/`, '').replace(/^\//, '')
  const path = Object.hasOwn(deepLinkRoutes, key) ? deepLinkRoutes[key] : undefined
  return path && appPath(appendSearch(path, search))
}

/**
 * The path that the router opens in place of an incoming link, or an empty text where it is to open none.
 * `initial`: the link started the app.
 */
export async function redirectSystemPath({
  path,
  initial,
}: {
  path: string
  initial: boolean
}): Promise<string> {
  const { scheme = '', appsFlyerUrl } = config()
  const base = `${scheme}://_`
  if (!URL.canParse(path, base)) return '/'

  const url = new URL(path, base)
  const ownLink = scheme !== '' && url.protocol.startsWith(scheme)
  const attributionHost = appsFlyerUrl?.replace(`${url.protocol}//`, '')
  const attributionLink = !!attributionHost && url.hostname.endsWith(attributionHost) && url.pathname !== '/'
  const route = routeOf(path, url)
  const wrapped = wrappedPlace(route, url)
  const place = attributionLink ? attributionTarget(url) : appPath(wrapped ?? route + url.search)
  const named = attributionLink || wrapped !== undefined
  const signedInPlace = place && placeOf(place) && !isSignedOutPath(place) ? place : undefined

  if (initial) {
    if (named) return place ? resolving(place) : '/_resolve'
    if (ownLink && url.pathname !== '/') return `/_resolve?raw=${encodeURIComponent(path)}`
    // Opened directly it would have no tabs beneath it, and be lost over a sign-in.
    if (signedInPlace) return resolving(signedInPlace)
    return place && placeOf(place) ? place : lateStartLink(path)
  }

  const opensNow = getState().authStore.loggedIn ? linksMayOpen() : isSignedOutPath(place ?? '/')
  if (!opensNow) {
    // It waits, and leaves the user at what they are doing.
    if (signedInPlace) await keepLink('link', signedInPlace)
    return ''
  }
  // Never the link itself: the router would read it by rules of its own, and may find another place in it.
  const opened = place ?? '/'
  routerOpens(opened)
  return opened
}

/** The router waits only 150 ms for the link of a start, and takes it for one by the icon when the phone is slower. */
async function lateStartLink(path: string): Promise<string> {
  let link: string | null | undefined
  const asked = incomingLinks.startLink().then((found) => (link = found))
  await waitAtMost(START_LINK_PATIENCE, asked).catch(() => {})
  // The root has no screen, and would lead to the home tab only after a first drawing.
  return link && link !== path ? redirectSystemPath({ path: link, initial: true }) : '/home'
}

/** In a link of the app's own scheme the first route name stands where web links have the host. */
function routeOf(link: string, { protocol, hostname, pathname }: URL): string {
  return /^https?:$/.test(protocol) || link.startsWith('/') ? pathname : hostname + pathname
}
