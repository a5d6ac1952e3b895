/*
 * Puts the settings page together and keeps its data fresh. Session and balances are fetched on
 * entry, and the same refresh is handed to the maintenance hook. The sections read what they show
 * for themselves, apart from the currency flag and the verification handler passed down from here.
 * Until the session is initialized a loading view takes the place of the page.
 */
import { useEffect, useEffectEvent } from 'react'
import { View, StyleSheet } from 'react-native'

import { BannerDocumentExpiry } from '@/auth/verification/BannerDocumentExpiry'
import { useMaintenanceEnd } from '@/core/api/useMaintenanceEnd'
import { useAppDispatch, useAppSelector } from '@/core/state'
import { profileVerificationTap } from '@/integrations/analytics/taps'
import { initialize } from '@/session/authActions'
import { launchSumSub } from '@/session/launchSumSub'
import { Loading } from '@/ui/controls/Loading'
import { useActionRunner } from '@/ui/feedback/useActionRunner'
import { useError } from '@/ui/feedback/useError'
import { UiScreenContainer } from '@/ui/layout/UiScreenContainer'
import { UiScrollViewContainer } from '@/ui/layout/UiScrollViewContainer'
import { useWalletBalances } from '@/wallet/data/balances/useWalletBalances'

import { ProfileAccountInformation } from './ProfileAccountInformation'
import { ProfileReferralCard } from './ProfileReferralCard'
import { SettingsFooter } from './SettingsFooter'
import { SettingsMenu } from './SettingsMenu'

export function SettingsScreen() {
  const dispatch = useAppDispatch()
  const run = useActionRunner()
  const { errorAlert } = useError()
  const initialized = useAppSelector((state) => state.authStore.initialized)
  const balances = useWalletBalances(true)

  // The two requests are independent: neither is awaited, so a slow one does not hold up the
  // other.
  function refresh() {
    void run(initialize())
    // The balances name the display currency.
    void balances.fetch({ withoutError: true, fetchWalletAssets: false })
  }
  const enter = useEffectEvent(refresh)
  useEffect(() => enter(), [])
  useMaintenanceEnd(refresh)

  async function getVerified() {
    profileVerificationTap()
    // errorAlert is the second argument of then, so it handles only a failed launch, and in that
    // case initialize is not run. After a launch that resolves, initialize runs again so that a
    // new verification status can show.
    await launchSumSub(dispatch).then(() => run(initialize()), errorAlert)
  }

  // Comes after the hooks, so the refresh on entry runs even while only the loading view is shown.
  if (!initialized) return <Loading />
  return (
    <UiScreenContainer testID="settings-screen">
      <UiScrollViewContainer withHeaderOffset>
        <UiScreenContainer.ContentRow column offset={40} styleContainer={styles.content}>
          <View>
            <ProfileAccountInformation onGetVerified={getVerified} />
            <BannerDocumentExpiry surface="profile" offsetTop={16} />
          </View>
          <ProfileReferralCard />
          <SettingsMenu currencyKnown={balances.isReady} />
          <SettingsFooter />
        </UiScreenContainer.ContentRow>
      </UiScrollViewContainer>
    </UiScreenContainer>
  )
}

const styles = StyleSheet.create({ content: { paddingVertical: 16, paddingHorizontal: 8 } })
