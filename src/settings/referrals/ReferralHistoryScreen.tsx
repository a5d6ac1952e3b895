import { ScreenHeader } from '@/shell/stack/ScreenHeader'
import { InfoNavigationButton } from '@/ui/display/InfoNavigationButton'
import { UiScreenContainer } from '@/ui/layout/UiScreenContainer'
import { useBottomSheet } from '@/ui/sheets/useBottomSheet'

import { ReferralHistoryList } from './ReferralHistoryList'
import { useVerifiedOnly } from './useVerifiedOnly'

export function ReferralHistoryScreen() {
  const admitted = useVerifiedOnly()
  const { showBottomSheet } = useBottomSheet()
  if (!admitted) return null

  return (
    <UiScreenContainer testID="referral-history-screen">
      <ScreenHeader
        title="settings-screen.referrals.referral-history.title"
        rightContainer={<InfoNavigationButton onPress={() => showBottomSheet('referralsHistoryInfo')} />}
      />
      <ReferralHistoryList />
    </UiScreenContainer>
  )
}
