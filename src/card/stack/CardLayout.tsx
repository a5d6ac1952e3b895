/*
 * Mounts the stack of card screens while the card tab is available to the user, and a loading view
 * otherwise. Once the feature flags are in and the tab is still not available, the route is
 * reported as inactive.
 */
import { useCardTabVisibility } from '@/session/tabVisibility'
import { useFeatureFlags } from '@/session/useFeatureFlags'
import { useRouteInactive } from '@/shell/guards'
import { FeatureStack, type StackedScreen } from '@/shell/stack/FeatureStack'
import { Loading } from '@/ui/controls/Loading'

const screens: StackedScreen[] = [
  { name: 'index', title: 'tabs.card' },
  { name: 'application', nested: true },
  { name: 'create', title: 'card.create.title' },
  { name: 'set-pin', title: 'card.settings.set-pin.title' },
  { name: 'change-funding-source', title: 'card.change-funding-source.title' },
  { name: 'spending-limit', title: 'card.settings.spending-limit.title' },
  { name: 'transactions/index', title: 'card.transactions.title' },
  { name: 'transactions/details', title: 'card.transactions.details.title' },
]

/** No card screen exists for a user to whom cards are not offered. */
export function CardLayout() {
  const { shouldShowTab } = useCardTabVisibility()
  // `shouldShowTab` alone cannot tell a refusal from flags that have yet to arrive; this does, and
  // keeps a link waiting in the second case.
  const { isLoaded } = useFeatureFlags()
  // A link may be quicker than the flags.
  useRouteInactive(isLoaded && !shouldShowTab)

  return shouldShowTab ? <FeatureStack screens={screens} /> : <Loading />
}
