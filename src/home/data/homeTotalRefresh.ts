import { dispatch } from '@/core/state'
import { fetchHomeTotalBalance } from '@/wallet/data/statistics/statisticsActions'

let launchUnderWay = false

/** Goes ahead of the home tab, so that the answer travels while the tab is being drawn. */
export function fetchHomeTotalAtLaunch(): void {
  launchUnderWay = true
  void dispatch(fetchHomeTotalBalance()).finally(() => {
    launchUnderWay = false
  })
}

export function refreshHomeTotal(): void {
  if (!launchUnderWay) void dispatch(fetchHomeTotalBalance())
}
