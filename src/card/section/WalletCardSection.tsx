import { useEffect, type ReactElement } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'

import { useFirstWait } from '@/core/hooks/useFirstWait'
import { useIsInFront } from '@/core/hooks/useIsInFront'
import { useAppDispatch, useAppSelector } from '@/core/state'
import { useCardTabVisibility } from '@/session/tabVisibility'
import { UiSkeleton } from '@/ui/display/UiSkeleton'
import { UiRow, type UiRowProps } from '@/ui/layout/UiRow'
import type { Color } from '@/ui/theme/theme'

import { cardSummary } from './cardSummary'
import { CardSummaryBlock } from './CardSummaryBlock'
import { fetchCards } from '../data/cardActions'
import { selectAreCardsLoading, selectCardApplication, selectVisibleCards } from '../data/cardSelectors'
import { CardApplicationPoller } from '../parts/CardApplicationPoller'

export interface WalletCardSectionProps extends Pick<
  UiRowProps,
  'offsetTop' | 'offsetBottom' | 'offsetLeft' | 'offsetRight'
> {
  background?: Color
  /** In place of the summary while the user has no card. */
  empty?: ReactElement
  styleContainer?: StyleProp<ViewStyle>
}

/** The user's cards in one line, or the offer of one. It loads what it needs, and is absent without access. */
export function WalletCardSection(props: WalletCardSectionProps) {
  const { shouldShowTab } = useCardTabVisibility()
  return shouldShowTab ? <Section {...props} /> : null
}

function Section({ background = 'itemColor', empty, ...box }: WalletCardSectionProps) {
  const dispatch = useAppDispatch()
  const focused = useIsInFront()
  const summary = cardSummary(useAppSelector(selectVisibleCards))
  const application = useAppSelector(selectCardApplication)
  // A refresh leaves the offer standing: in its place the low skeleton would make the page jump.
  const awaited = useFirstWait(useAppSelector(selectAreCardsLoading))

  useEffect(() => {
    if (focused) void dispatch(fetchCards())
  }, [dispatch, focused])

  const withoutCard = summary.view === 'none'
  const pending = withoutCard && (application?.status === 'IN_PROGRESS' || application?.status === 'APPROVED')
  return (
    <UiRow column {...box}>
      {pending && <CardApplicationPoller />}
      <UiSkeleton loading={withoutCard && !application && awaited} height={68} borderRadius={16}>
        {withoutCard && empty ? empty : <CardSummaryBlock summary={summary} background={background} />}
      </UiSkeleton>
    </UiRow>
  )
}
