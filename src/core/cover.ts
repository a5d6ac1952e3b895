import { useSyncExternalStore } from 'react'

import { endedSessions } from './storage/secureStorage'

/** What may stand between the user and the signed-in app: the gate at launch, and the app lock. */
type Cover = 'launch' | 'lock'

const covers = new Set<Cover>()
const listeners = new Set<() => void>()

export function setCover(cover: Cover, up: boolean): void {
  if (up) covers.add(cover)
  else covers.delete(cover)
  for (const listener of [...listeners]) listener()
}

export function isCovered(): boolean {
  return covers.size > 0
}

export function isLaunchGateOpen(): boolean {
  return covers.has('launch')
}

export function onCoverChange(listener: () => void): () => void {
  listeners.add(listener)
  return () => void listeners.delete(listener)
}

export function useIsCovered(): boolean {
  return useSyncExternalStore(onCoverChange, isCovered)
}

/** Waits until nothing covers the app. False if the session has ended meanwhile: what waited is for nobody then. */
export function uncovered(): Promise<boolean> {
  if (!isCovered()) return Promise.resolve(true)
  const endedBefore = endedSessions()
  return new Promise((resolve) => {
    const stop = onCoverChange(() => {
      if (isCovered()) return
      stop()
      resolve(endedSessions() === endedBefore)
    })
  })
}
