import { createSelector } from '@reduxjs/toolkit'

import { isMobile } from '@/core/platform'
import { useAppSelector } from '@/core/state'
import type { RootState } from '@/store'

import { useFeatureFlags } from './useFeatureFlags'

/**
 * Whether a user is on one of the account lists of the remote settings, by id or e-mail address. A setting
 * that is no list names nobody.
 */
export function checkBorrowRestriction(
  accounts: unknown,
  userId: string | null,
  userEmail: string | null,
): boolean {
  const names = [userId, userEmail].filter(Boolean)
  return Array.isArray(accounts) && accounts.some((account) => names.includes(String(account)))
}

export const selectHasRestriction = createSelector(
  [
    (state: RootState) => state.settings.settings.featureCreditLineRestrictionAccounts,
    (state: RootState) => state.borrowStore.userIdentity,
  ],
  (accounts, { userId, userEmail }) => checkBorrowRestriction(accounts, userId, userEmail),
)

/** Credit lines are for verified users whom the service does not exclude. */
export function useBorrowTabVisibility() {
  const { featureCreditLine } = useFeatureFlags()
  const restricted = useAppSelector(selectHasRestriction)
  const loggedIn = useAppSelector((state) => state.authStore.loggedIn)
  const verified = useAppSelector((state) => state.authStore.verificationStatus === 'verified')
  return { shouldShowTab: featureCreditLine && loggedIn && (verified || !isMobile) && !restricted }
}

export function useEarnTabVisibility() {
  const { featureEarn } = useFeatureFlags()
  const loggedIn = useAppSelector((state) => state.authStore.loggedIn)
  return { shouldShowTab: featureEarn && loggedIn }
}

export const selectIsCardAllowed = ({ settings, authStore }: RootState) =>
  checkBorrowRestriction(settings.settings.featureCardAllowedAccounts, authStore.userId, authStore.email)

/** Cards are there for everybody, or for the accounts on their list. */
export function useCardTabVisibility() {
  const { featureCard } = useFeatureFlags()
  const allowed = useAppSelector(selectIsCardAllowed)
  const loggedIn = useAppSelector((state) => state.authStore.loggedIn)
  return { shouldShowTab: loggedIn && (featureCard || allowed) }
}
