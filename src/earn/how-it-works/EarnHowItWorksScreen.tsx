/*
 * Explains the earn products under a row of tabs, one product at a time. The link's `tab` picks
 * the first page and pressing a tab picks the next ones; both go through a product name, which is
 * then turned into an index among the products open to the user.
 */
import { useLocalSearchParams } from 'expo-router'
import { useState } from 'react'

import { routeText } from '@/core/links/routeText'
import { useLocale } from '@/i18n/useLocale'
import { UiPillTabs } from '@/ui/choices/UiPillTabs'
import { FloatingTopBar } from '@/ui/layout/FloatingTopBar'
import { UiScreenContainer } from '@/ui/layout/UiScreenContainer'
import { UiScrollViewContainer } from '@/ui/layout/UiScrollViewContainer'

import { HowItWorksFixedContent, HowItWorksFlexibleContent, HowItWorksStakingContent } from './contents'
import { productIndex, useEarnProducts } from '../data/useEarnProducts'

export function EarnHowItWorksScreen() {
  const { t } = useLocale()
  const { tab } = useLocalSearchParams()
  // The link is read for the first render only; afterwards the state belongs to the tabs.
  const [requested, setRequested] = useState(routeText(tab))
  const products = useEarnProducts()
  // An absent or unknown name gives index 0. So does `staking` while staking is closed, which
  // shows the fixed page.
  const index = productIndex(products, requested)
  const page = products[index]

  // Each page is read from its beginning.
  const content = (
    <UiScrollViewContainer key={page} withHeaderOffset>
      {page === 'fixed' && <HowItWorksFixedContent />}
      {page === 'flexible' && <HowItWorksFlexibleContent />}
      {page === 'staking' && <HowItWorksStakingContent />}
    </UiScrollViewContainer>
  )

  return (
    <UiScreenContainer testID="earn-how-it-works-screen">
      <FloatingTopBar over={content}>
        <UiScreenContainer.ContentRow column offsetTop={8} offsetBottom={12} offsetLeft={12} offsetRight={12}>
          <UiPillTabs
            items={products.map((product) => t(`earn.tabs.${product}`))}
            selectedIndex={index}
            onChange={(pressed) => setRequested(products[pressed])}
          />
        </UiScreenContainer.ContentRow>
      </FloatingTopBar>
    </UiScreenContainer>
  )
}
