import { useEffect } from 'react'

import { useAppSelector } from '@/core/state'

import { navigateToIndex } from './navigation'

/** For a screen whose feature is switched off: gives way to the home tab. */
export function useRouteInactive(inactive = true) {
  useEffect(() => {
    if (inactive) navigateToIndex(true)
  }, [inactive])
}

/**
 * For a signed-out screen: gives way to the home tab as soon as a user is signed in. The screen must not go there
 * itself as well: the signed-in area would open twice.
 */
export function useRoutePublicScreenProtection() {
  const loggedIn = useAppSelector((state) => state.authStore.loggedIn)
  useEffect(() => {
    if (loggedIn) navigateToIndex(true)
  }, [loggedIn])
}
