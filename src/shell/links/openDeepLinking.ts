import { router } from 'expo-router'

import { getStartingUrlAsyncStorage, removeStartingUrlAsyncStorage } from '@/core/asyncStorage'
import { launchSumSub } from '@/session/launchSumSub'
import type { AppDispatch } from '@/store'

import { goToTab } from '../openRoute'
import { safeAppPath } from './appPath'
import { tabs } from '../tabs/tabs'

/** Links that start something in place of opening a screen. */
const linksWithAction = new Map<string, (dispatch: AppDispatch) => Promise<unknown>>([
  ['verification', launchSumSub],
])

/** Where a link has led of which the attribution service has yet to report. */
let openedPlace: string | undefined

/** A path without its query and the slashes at its ends. */
const placeOf = (path: string) => path.replace(/\?.*$/, '').replace(/^\/+|\/+$/g, '')

/** Notes a link that the router opens by itself. It knows screens, no actions. */
export function routerOpens(path: string): void {
  const place = placeOf(path)
  openedPlace = linksWithAction.has(place) ? undefined : place
}

/** Opens the link that was kept until a user is signed in and past the lock. It is opened once or never. */
export async function openDeepLinking(dispatch: AppDispatch): Promise<void> {
  const link = await takeStartingUrl()
  if (!link) return
  openedPlace = placeOf(link)
  await openLink(link, dispatch)
}

/**
 * Opens what the attribution service reports while a user is past the lock. Often the link itself has led there
 * before; kept for the next launch, it would open once more.
 */
export async function openReportedLink(dispatch: AppDispatch): Promise<void> {
  const link = await takeStartingUrl()
  const opened = openedPlace
  openedPlace = undefined
  if (link && placeOf(link) !== opened) await openLink(link, dispatch)
}

let taken: Promise<string | null> = Promise.resolve(null)

/** One after another, so that no two get the same link. */
function takeStartingUrl(): Promise<string | null> {
  taken = taken.then(async () => {
    const link = await getStartingUrlAsyncStorage()
    if (link) await removeStartingUrlAsyncStorage()
    return link
  })
  return taken
}

function openPath(path: string): void {
  if (tabs.some(({ name }) => name === placeOf(path))) goToTab(path)
  else router.push(path)
}

async function openLink(link: string, dispatch: AppDispatch): Promise<void> {
  const action = linksWithAction.get(placeOf(link))
  try {
    if (action) await action(dispatch)
    else openPath(safeAppPath(link))
  } catch {
    // A link that cannot be opened is forgotten.
  }
}
