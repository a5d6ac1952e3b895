import { useEffect } from 'react'

import { useAppSelector } from '@/core/state'

import { navigateToIndex } from './navigation'

/** For a screen whose feature is switched off: gives way to the home tab. */
export function useRouteInactive(inactive = true) {
  useEffect(() => {
    if (inactive) navigateToIndex(true)
  }, [inactive])
}

/** For a signed-out screen: gives way to the home tab as soon as a user is signed in. */
export function useRoutePublicScreenProtection() {
  const loggedIn = useAppSelector((state) => state.authStore.loggedIn)
  useEffect(() => {
    if (loggedIn) navigateToIndex(true)
  }, [loggedIn])
}
