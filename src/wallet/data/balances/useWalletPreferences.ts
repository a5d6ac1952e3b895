import { useEffect, useState } from 'react'

import { useAppSelector } from '@/core/state'
import {
  getAccountIdAsyncStorage,
  getHiddenSmallBalancesAsyncStorage,
  getZeroStateSkippedAsyncStorage,
  removeHiddenSmallBalancesAsyncStorage,
  setAccountIdAsyncStorage,
  setHiddenSmallBalancesAsyncStorage,
} from '@/core/storage/asyncStorage'

interface Preferences {
  userId: string | null
  hidesSmallBalances: boolean
  onboardingSkipped: boolean
}

async function readPreferences(userId: string | null): Promise<Preferences> {
  const [owner, hidden, skipped] = await Promise.all([
    getAccountIdAsyncStorage(),
    getHiddenSmallBalancesAsyncStorage(),
    getZeroStateSkippedAsyncStorage(),
  ])
  // The choice belongs to the account that made it: for another one it is forgotten.
  const isOwner = owner === userId
  if (userId && !isOwner) {
    await removeHiddenSmallBalancesAsyncStorage()
    await setAccountIdAsyncStorage(userId)
  }
  return {
    userId,
    hidesSmallBalances: isOwner && hidden?.wallet === true,
    onboardingSkipped: skipped?.wallet === true,
  }
}

/** What the user has chosen on the wallet tab, on this phone; null for the moment that reading takes. */
export function useWalletPreferences() {
  const userId = useAppSelector((state) => state.authStore.userId)
  const [stored, setPreferences] = useState<Preferences | null>(null)

  useEffect(() => {
    let current = true
    void readPreferences(userId).then((preferences) => {
      if (current) setPreferences(preferences)
    })
    return () => {
      current = false
    }
  }, [userId])

  const preferences = stored?.userId === userId ? stored : null

  function toggleSmallBalances() {
    if (!preferences) return
    const hidesSmallBalances = !preferences.hidesSmallBalances
    setPreferences({ ...preferences, hidesSmallBalances })
    void setHiddenSmallBalancesAsyncStorage({ wallet: hidesSmallBalances })
  }

  /** For this visit: the introduction itself remembers it for later ones. */
  function skipOnboarding() {
    setPreferences((known) => known && { ...known, onboardingSkipped: true })
  }

  return { preferences, toggleSmallBalances, skipOnboarding }
}
