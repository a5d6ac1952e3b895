/*
 * Lays out the sections of the home tab in steps. The transfers and the cards are mounted at once.
 * `OnceAnswered` brings the group below them when neither is loading any more or its wait runs
 * out, and inside that group it holds the credit line back for the earn data. The inner wait
 * starts only when the outer one is over, so two loads that hang can delay the credit line by
 * about 2 + 2 seconds.
 */
import { Children, type ReactNode } from 'react'

import { SectionCardHome } from '@/card/section/SectionCardHome'
import { visibleExploreProducts } from '@/core/constants'
import type { RootState } from '@/store'
import { FaultBoundary } from '@/ui/feedback/FaultBoundary'
import { PendingTransfersSection } from '@/wallet/parts/PendingTransfersSection'

import { OnceAnswered } from './OnceAnswered'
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
      <OnceAnswered isAwaited={areTransfersOrCardsAwaited}>
        <EachByItself>
          <SectionRecommended />
          {visibleExploreProducts && <SectionExploreProducts />}
          <SectionQuickExchange />
          <SectionEarn />
          <OnceAnswered isAwaited={isEarnAwaited}>
            <SectionCreditLine />
          </OnceAnswered>
        </EachByItself>
      </OnceAnswered>
    </EachByItself>
  )
}

// The height of these sections depends on their answers: what was drawn under them before would be pushed away.
const areTransfersOrCardsAwaited = ({ financeStore, cardStore }: RootState) =>
  financeStore.recentPaymentsIsLoading || cardStore.loadingState.cards

/**
 * One running load of the six is enough to hold the credit line back.
 */
const isEarnAwaited = ({
  savingsStore: { loadingState: savings },
  stakingStore: { loadingState: staking },
}: RootState) =>
  savings.list ||
  savings.fixedList ||
  savings.flexTariffs ||
  savings.fixedTariffs ||
  staking.positions ||
  staking.assets

/**
 * Puts a boundary around each direct child, so that one failing section leaves its neighbours
 * standing. `OnceAnswered` counts as a single child here, which is why the group inside it needs
 * an `EachByItself` of its own.
 */
function EachByItself({ children }: { children: ReactNode }) {
  // `Children.map` keeps a place for a child that is `false`, so a section switched off doesn't
  // shift the keys of those after it.
  return Children.map(children, (section) => <FaultBoundary>{section}</FaultBoundary>)
}
