import { useAppDispatch, useAppSelector } from '@/core/state'
import { useFeatureFlags } from '@/session/useFeatureFlags'

import { fetchWhitelistingPeriods, fetchWhitelistingState } from './addressBookActions'

/** Whitelisting as the server last told it; off while it has told nothing. */
export function useWhitelisting() {
  const dispatch = useAppDispatch()
  const { featureWhitelisting } = useFeatureFlags()
  const state = useAppSelector(({ addressBookStore }) => addressBookStore.whitelisting)
  const periods = useAppSelector(({ addressBookStore }) => addressBookStore.whitelistingPeriods)

  return {
    isAvailable: featureWhitelisting,
    enabled: state?.enabled ?? false,
    period: state?.period ?? 0,
    periods,
    /** The server holds a change. */
    isPending: Boolean(state?.is_allow_window || state?.is_disallow_window),
    canCancelEnable: state?.can_cancel_enable ?? false,
    canCancel: Boolean(state?.can_cancel_enable || state?.can_cancel_disable),
    /** A new address would have to sit out the period. */
    isWaitingForWithdrawals: Boolean(state?.enabled && !state.is_allow_window),
    refresh: () => void dispatch(fetchWhitelistingState()),
    refreshPeriods: () => void dispatch(fetchWhitelistingPeriods()),
  }
}
