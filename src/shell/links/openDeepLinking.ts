import { router } from 'expo-router'

import { appPath, isTabPath, placeOf } from '@/core/links/appPath'
import { linkOpens, linksMayOpen, takeLink } from '@/core/links/keptLinks'
import { launchSumSub } from '@/session/launchSumSub'
import type { AppDispatch } from '@/store'

import { goToTab } from '../openRoute'

/** Links that start something in place of opening a screen. */
const linksWithAction = new Map<string, (dispatch: AppDispatch) => Promise<unknown>>([
  ['verification', launchSumSub],
])

/** Where a link has led of which the attribution service has yet to report. */
let openedPlace: string | undefined
/** It has reported on the link that waits. */
let reported = false

/** Notes a link that the router opens by itself. It knows screens, no actions. */
export function routerOpens(path: string): void {
  linkOpens()
  const place = placeOf(path)
  openedPlace = linksWithAction.has(place) ? undefined : place
}

/** Opens the link that was kept until nothing covers the signed-in area. It is opened once or never. */
export async function openDeepLinking(dispatch: AppDispatch): Promise<void> {
  const link = await takeLink('link')
  if (!link) return
  openedPlace = reported ? undefined : placeOf(link)
  reported = false
  await openLink(link, dispatch)
}

/**
 * Opens what the attribution service reports, unless it has to wait. Often the link itself has led there before;
 * kept for the next launch, it would open once more.
 */
export async function openReportedLink(dispatch: AppDispatch): Promise<void> {
  reported = !linksMayOpen()
  if (reported) return
  const link = await takeLink('link')
  const opened = openedPlace
  openedPlace = undefined
  if (link && placeOf(link) !== opened) await openLink(link, dispatch)
}

function openPath(path: string): void {
  linkOpens()
  if (isTabPath(path)) goToTab(path)
  else router.push(path)
}

async function openLink(link: string, dispatch: AppDispatch): Promise<void> {
  const action = linksWithAction.get(placeOf(link))
  try {
    if (action) await action(dispatch)
    else openPath(appPath(link) ?? '/')
  } catch {
    // A link that cannot be opened is forgotten.
  }
}
