import { useEffect } from 'react'

import { useAuth } from '@/session/useAuth'
import { navigateToSettings } from '@/shell/navigation'

/** Whether the user may see a referral screen. Whoever may not is led to the settings page in its place. */
export function useVerifiedOnly(): boolean {
  const { store, isVerified } = useAuth()
  // Until the server has told the account, and once the session has ended, there is nobody to turn away.
  const refused = store.loggedIn && store.initialized && !isVerified

  useEffect(() => {
    if (refused) navigateToSettings({ dismiss: true })
  }, [refused])

  return isVerified
}
