import { useNavigationState } from 'expo-router/react-navigation'
import { useEffect, useEffectEvent } from 'react'

import { useIsInFront } from '@/core/hooks/useIsInFront'
import { useAppSelector } from '@/core/state'

import { dismissAll, navigateToIndex } from './navigation'
import { hideAsyncSplashScreen } from './splashScreen'

/** For a screen whose feature is switched off: gives way to the home tab. */
export function useRouteInactive(inactive = true) {
  useEffect(() => {
    if (inactive) navigateToIndex(true)
  }, [inactive])
}

/** For a signed-out screen that lacks what it is about: gives way to the start screen, which must not open twice. */
export function useRouteIncomplete(incomplete: boolean) {
  const overOthers = useNavigationState((stack) => stack.index > 0)
  const giveWay = useEffectEvent(() => (overOthers ? dismissAll() : navigateToIndex(true)))
  useEffect(() => {
    if (incomplete) giveWay()
  }, [incomplete])
}

/**
 * For a signed-out screen: gives way to the home tab as soon as a user is signed in. The screen must not go there
 * itself as well: the signed-in area would open twice.
 */
export function useRoutePublicScreenProtection() {
  const loggedIn = useAppSelector((state) => state.authStore.loggedIn)
  const inFront = useIsInFront()
  // As drawn: the router's own state still counts the start screen, which goes with the sign-in.
  const overOthers = useNavigationState((stack) => stack.index > 0)
  const giveWay = useEffectEvent(() => {
    // Of several such screens none is left to go back to.
    if (overOthers) dismissAll()
    navigateToIndex(true)
  })
  useEffect(() => {
    if (loggedIn && inFront) giveWay()
  }, [loggedIn, inFront])

  // A friend's link may open one of these screens before the launch has come to its end.
  useEffect(hideAsyncSplashScreen, [])
}
