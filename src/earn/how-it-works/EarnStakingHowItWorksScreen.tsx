/*
 * Shows the staking explanation alone, without tabs, reusing the content that the tabbed screen
 * has for staking, along with its loading and skeleton.
 */
import { UiScreenContainer } from '@/ui/layout/UiScreenContainer'
import { UiScrollViewContainer } from '@/ui/layout/UiScrollViewContainer'

import { HowItWorksStakingContent } from './contents'

export function EarnStakingHowItWorksScreen() {
  return (
    <UiScreenContainer testID="earn-staking-how-it-works-screen">
      <UiScrollViewContainer withHeaderOffset>
        <HowItWorksStakingContent />
      </UiScrollViewContainer>
    </UiScreenContainer>
  )
}
