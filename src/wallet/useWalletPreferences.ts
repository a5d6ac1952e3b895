import { useEffect, useState } from 'react'
import {
  getAccountIdAsyncStorage,
  getHiddenSmallBalancesAsyncStorage,
  getZeroStateSkippedAsyncStorage,
  removeHiddenSmallBalancesAsyncStorage,
  setAccountIdAsyncStorage,
  setHiddenSmallBalancesAsyncStorage,
} from '@/core/asyncStorage'
import { useAppSelector } from '@/core/state'

interface Preferences {
  userId: string | null
  hidesSmallBalances: boolean
  onboardingSkipped: boolean
}

/** The choice belongs to the account that made it: for another one it is forgotten. */
async function restoreHidesSmallBalances(userId: string | null): Promise<boolean> {
  if (!userId) return false
  if ((await getAccountIdAsyncStorage()) === userId) {
    return (await getHiddenSmallBalancesAsyncStorage())?.wallet === true
  }
  await setAccountIdAsyncStorage(userId)
  await removeHiddenSmallBalancesAsyncStorage()
  return false
}

/** What the user has chosen on the wallet tab, on this phone; null for the moment that reading takes. */
export function useWalletPreferences() {
  const userId = useAppSelector((state) => state.authStore.userId)
  const [stored, setPreferences] = useState<Preferences | null>(null)

  useEffect(() => {
    let current = true
    const restore = async () => {
      const hidesSmallBalances = await restoreHidesSmallBalances(userId)
      const onboardingSkipped = (await getZeroStateSkippedAsyncStorage())?.wallet === true
      if (current) setPreferences({ userId, hidesSmallBalances, onboardingSkipped })
    }
    void restore()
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
