import { Children, type ReactNode } from 'react'

import { SectionCardHome } from '@/card/section/SectionCardHome'
import { visibleExploreProducts } from '@/core/constants'
import { FaultBoundary } from '@/ui/feedback/FaultBoundary'
import { PendingTransfersSection } from '@/wallet/parts/PendingTransfersSection'

import { SectionCreditLine } from '../credit-line/SectionCreditLine'
import { SectionEarn } from '../earn/SectionEarn'
import { SectionExploreProducts } from '../explore-products/SectionExploreProducts'
import { SectionQuickExchange } from '../quick-exchange/SectionQuickExchange'
import { SectionRecommended } from '../recommended/SectionRecommended'

/** All that stands under the total. Each section loads its own data and decides whether it shows. */
export function HomeSections() {
  return (
    <EachByItself>
      <PendingTransfersSection offsetLeft={8} offsetRight={8} />
      <SectionCardHome offsetLeft={8} offsetRight={8} />
      <SectionRecommended />
      {visibleExploreProducts && <SectionExploreProducts />}
      <SectionQuickExchange />
      <SectionEarn />
      <SectionCreditLine />
    </EachByItself>
  )
}

function EachByItself({ children }: { children: ReactNode }) {
  return Children.map(children, (section) => <FaultBoundary>{section}</FaultBoundary>)
}
