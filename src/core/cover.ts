import type { RootState } from '@/store'

import { getState, onStateChange, untilState, useAppSelector } from './state'
import { endedSessions } from './storage/secureStorage'

/** Whether the gate at launch or the app lock stands between the user and the signed-in app. */
const covers = ({ applicationStore }: RootState) =>
  applicationStore.launchGateOpen || applicationStore.screenCovered

export const isCovered = (): boolean => covers(getState())

export const useIsCovered = (): boolean => useAppSelector(covers)

export function onCoverChange(listener: () => void): () => void {
  let covered = isCovered()
  return onStateChange(() => {
    if (covered === isCovered()) return
    covered = !covered
    listener()
  })
}

/** Waits until nothing covers the app. False if the session has ended meanwhile: what waited is for nobody then. */
export async function uncovered(): Promise<boolean> {
  const endedBefore = endedSessions()
  await untilState((state) => !covers(state))
  return endedSessions() === endedBefore
}
