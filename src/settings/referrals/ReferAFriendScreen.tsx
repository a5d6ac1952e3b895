import { screenNames } from '@/integrations/analytics/vocabulary'
import { UiButton } from '@/ui/controls/UiButton'
import { Page } from '@/ui/layout/Page'

import { ReferralSteps } from './ReferralSteps'
import { useVerifiedOnly } from './useVerifiedOnly'
import { useReferralProgram } from '../data/referrals/useReferralProgram'
import { ReferralHero } from '../parts/ReferralHero'
import { ReferralOffer } from '../parts/ReferralOffer'

export function ReferAFriendScreen() {
  const admitted = useVerifiedOnly()
  const { referralLink, referralRewardLabel, isLoadingProgram, shareReferralLink } = useReferralProgram()
  if (!admitted) return null

  return (
    <Page
      testID="refer-a-friend-screen"
      style={{ gap: 32 }}
      action={
        <UiButton
          fullWidth
          loading={isLoadingProgram}
          disabled={!isLoadingProgram && !referralLink}
          onPress={() => shareReferralLink(screenNames.settingsReferFriend)}
          testID="refer-a-friend-button-share"
        >
          settings-screen.referrals.refer-a-friend.share-button
        </UiButton>
      }
    >
      <ReferralHero />
      <ReferralOffer rewardLabel={referralRewardLabel} loading={referralRewardLabel === null} />
      <ReferralSteps texts="refer-a-friend" />
    </Page>
  )
}
