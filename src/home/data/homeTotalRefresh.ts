import { dispatch, getState } from '@/core/state'
import { HOME_TOTAL_FRESH_MS } from '@/wallet/data/statistics/earlyHomeTotal'
import { fetchHomeTotalBalance } from '@/wallet/data/statistics/statisticsActions'

let launch: { askedAt: number; underWay: boolean } | undefined

/** Goes ahead of the home tab, which is then drawn with its total from the start. */
export function fetchHomeTotalAtLaunch(): void {
  const request = { askedAt: Date.now(), underWay: true }
  launch = request
  void dispatch(fetchHomeTotalBalance()).finally(() => {
    request.underWay = false
  })
}

/** It serves the tab that opens with the signed-in area, unless the lock has kept both waiting. */
function launchServes(): boolean {
  if (!launch) return false
  const opening = !getState().applicationStore.signedInAreaOpen
  return launch.underWay || (opening && Date.now() - launch.askedAt < HOME_TOTAL_FRESH_MS)
}

export function refreshHomeTotal(): void {
  if (!launchServes()) void dispatch(fetchHomeTotalBalance())
}
