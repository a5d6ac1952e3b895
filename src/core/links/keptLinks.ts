import type { RootState } from '@/store'

import { carriesToken, placeOf } from './appPath'
import { createQueue } from '../createQueue'
import { isObject } from '../isObject'
import { getState } from '../state'
import {
  EAsyncStorageKey,
  getAsyncStorage,
  removeAsyncStorage,
  setAsyncStorage,
} from '../storage/asyncStorage'

/** The last link and the last tapped push message each wait in an entry of their own. */
const entries = { link: EAsyncStorageKey.startingUrlStorageName, push: EAsyncStorageKey.initialUrl }
type Source = keyof typeof entries

/** Links and push messages act only in front of a signed-in user, while nothing covers the app. */
export function linksMayOpen({ applicationStore }: RootState = getState()): boolean {
  const { signedInAreaOpen, screenCovered, maintenance } = applicationStore
  return signedInAreaOpen && !screenCovered && !maintenance.active
}

const listeners = new Set<() => void>()

/** A link may give the screen in front other parameters without any change of route. */
export function onLinkOpens(listener: () => void): () => void {
  listeners.add(listener)
  return () => void listeners.delete(listener)
}

export function linkOpens(): void {
  for (const listener of [...listeners]) listener()
}

/** One after another: no two get the same link, and none is kept just after the last look for it. */
const inTurn = createQueue()

interface KeptLink {
  link: string
  /** The account that it is meant for, if for one alone. */
  account?: unknown
}

async function keptLink(source: Source): Promise<KeptLink | undefined> {
  const kept = await getAsyncStorage(entries[source])
  const { link, account } = isObject(kept) ? kept : { link: kept }
  return typeof link === 'string' && link ? { link, account } : undefined
}

/** Keeps a link until it may open. The storage is no place for secrets: one with a token is never kept. */
export function keepLink(
  source: Source,
  link: string,
  { replace = true, account }: { replace?: boolean; account?: string } = {},
): Promise<void> {
  return inTurn(async () => {
    if (carriesToken(link)) return
    const kept = await keptLink(source)
    // The attribution service names the place of a link once more, without what else the link has said.
    const repeats = kept !== undefined && placeOf(kept.link) === placeOf(link) && !link.includes('?')
    if (kept === undefined || (replace && !repeats))
      await setAsyncStorage(entries[source], account === undefined ? link : { link, account })
  })
}

/** Hands out the kept link if it may open now. Removed first, one that cannot be opened does not come back. */
export function takeLink(source: Source): Promise<string | undefined> {
  return inTurn(async () => {
    const kept = await keptLink(source)
    if (kept === undefined || !linksMayOpen()) return undefined
    await removeAsyncStorage(entries[source])
    const { link, account } = kept
    return account === undefined || account === getState().authStore.userId ? link : undefined
  })
}
