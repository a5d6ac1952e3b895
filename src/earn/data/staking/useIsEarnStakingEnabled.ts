import { createSelector } from '@reduxjs/toolkit'

import { useAppSelector } from '@/core/state'
import { checkBorrowRestriction } from '@/session/tabVisibility'
import { useFeatureFlags } from '@/session/useFeatureFlags'
import type { RootState } from '@/store'

export const selectIsEarnStakingAllowed = createSelector(
  [
    (state: RootState) => state.settings.settings.featureEarnStakingAllowedAccounts,
    (state: RootState) => state.authStore.userId,
    (state: RootState) => state.authStore.email,
  ],
  (accounts, userId, email) => checkBorrowRestriction(accounts, userId, email),
)

/** Staking is there for everybody, or for the accounts on its list. */
export function useIsEarnStakingEnabled(): boolean {
  const { featureEarnStaking } = useFeatureFlags()
  const allowed = useAppSelector(selectIsEarnStakingAllowed)
  return featureEarnStaking || allowed
}
