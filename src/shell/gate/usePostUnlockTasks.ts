import { useEffect, useEffectEvent, useRef } from 'react'

import { setSignedInAreaOpen } from '@/core/applicationSlice'
import { linksMayOpen } from '@/core/links/keptLinks'
import { waitAtMost } from '@/core/platform'
import { untilState, useAppDispatch, useAppSelector } from '@/core/state'
import { getAFInfo, subscribeToDeepLink } from '@/integrations/attribution/appsFlyer'
import { redirectFromPushNotification, schedulePushRegistration } from '@/integrations/push/push'
import {
  configureIntercom,
  IntercomVisibilitySource,
  intercomSetInAppMessageVisibility,
} from '@/integrations/support-chat/intercom'
import { sendAppsFlyerID, sendPushToken } from '@/session/accountActions'
import type { AppDispatch } from '@/store'
import { safeAlert } from '@/ui/alerts/safeAlert'

import { openDeepLinking, openReportedLink } from '../links/openDeepLinking'
import { restartsWithUpdate } from '../updates/otaUpdate'

/** Attribution is a courtesy: the user's own links come next, and do not wait for long. */
const ATTRIBUTION_PATIENCE = 3000

async function reportInstallation(dispatch: AppDispatch) {
  const report = getAFInfo().then((info) => dispatch(sendAppsFlyerID(info)))
  await waitAtMost(ATTRIBUTION_PATIENCE, report).catch(() => {})
}

/** A sign-in does not say yet whose account it is, nor so which screens are open to it. */
const ACCOUNT_PATIENCE = 10_000

function untilAccountIsKnown(): Promise<void> {
  return waitAtMost(
    ACCOUNT_PATIENCE,
    untilState(({ authStore }) => authStore.initialized),
  )
}

async function openKeptLinks(dispatch: AppDispatch) {
  if (await restartsWithUpdate()) return
  await openDeepLinking(dispatch)
  await redirectFromPushNotification()
}

/** What needs a signed-in user who is past the lock. `unlocked`: both hold. */
export function usePostUnlockTasks(unlocked: boolean) {
  const dispatch = useAppDispatch()
  const account = useAppSelector((state) => state.authStore)
  const { loggedIn, userId, intercomSignatureAndroid } = account
  const language = useAppSelector((state) => state.applicationStore.language)
  const maintenance = useAppSelector((state) => state.applicationStore.maintenance.active)
  const linksOpen = useAppSelector(linksMayOpen)
  const readyForLinks = useRef<Promise<unknown>>(undefined)

  useEffect(() => {
    if (!unlocked) return undefined
    readyForLinks.current = Promise.all([reportInstallation(dispatch), untilAccountIsKnown()])
    dispatch(setSignedInAreaOpen(true))
    return () => void dispatch(setSignedInAreaOpen(false))
  }, [unlocked, dispatch])

  useEffect(() => {
    if (linksOpen) void readyForLinks.current?.then(() => openKeptLinks(dispatch))
  }, [linksOpen, dispatch])

  useEffect(() => subscribeToDeepLink(() => void openReportedLink(dispatch)), [dispatch])

  // After a sign-in the account arrives a moment later than the gate opens.
  useEffect(() => {
    if (!unlocked || !userId) return
    schedulePushRegistration({
      upload: (registration) => dispatch(sendPushToken(registration)).unwrap(),
      alert: safeAlert,
    })
  }, [unlocked, userId, dispatch])

  const introduceToChat = useEffectEvent(() => void configureIntercom(account, language))
  useEffect(() => {
    // Who asked for help from the maintenance screen did so as a visitor.
    if (unlocked && !maintenance && userId && intercomSignatureAndroid) introduceToChat()
  }, [unlocked, maintenance, userId, intercomSignatureAndroid, language])

  useEffect(() => {
    if (!loggedIn) return
    intercomSetInAppMessageVisibility(IntercomVisibilitySource.BiometricGate, unlocked).catch(() => {})
  }, [loggedIn, unlocked])
}
