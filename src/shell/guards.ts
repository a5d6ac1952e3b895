import { useIsFocused } from 'expo-router'
import { useEffect } from 'react'

import { useAppSelector } from '@/core/state'

import { dismissAll, navigateToIndex } from './navigation'
import { hideAsyncSplashScreen } from './splashScreen'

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
  const inFront = useIsFocused()
  useEffect(() => {
    if (!loggedIn || !inFront) return
    // Of several such screens none is left to go back to.
    dismissAll()
    navigateToIndex(true)
  }, [loggedIn, inFront])

  // A friend's link may open one of these screens before the launch has come to its end.
  useEffect(hideAsyncSplashScreen, [])
}
