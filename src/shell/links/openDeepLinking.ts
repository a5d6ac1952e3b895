import { router } from 'expo-router'

import { getStartingUrlAsyncStorage, removeStartingUrlAsyncStorage } from '@/core/asyncStorage'
import { launchSumSub } from '@/session/launchSumSub'
import type { AppDispatch } from '@/store'

import { safeAppPath } from './appPath'

/** Links that start something in place of opening a screen. */
const linksWithAction: Readonly<Record<string, (dispatch: AppDispatch) => Promise<unknown>>> = {
  verification: launchSumSub,
}

/** Opens the link that was kept until a user is signed in and past the lock. It is opened once or never. */
export async function openDeepLinking(dispatch: AppDispatch): Promise<void> {
  const link = await getStartingUrlAsyncStorage()
  if (!link) return
  await removeStartingUrlAsyncStorage()
  const action = linksWithAction[link.replace(/^\/|\/$/g, '')]
  try {
    if (action) await action(dispatch)
    else router.push(safeAppPath(link))
  } catch {
    // A link that cannot be opened is forgotten.
  }
}
