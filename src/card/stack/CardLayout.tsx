import { useCardTabVisibility } from '@/session/tabVisibility'
import { useFeatureFlags } from '@/session/useFeatureFlags'
import { useRouteInactive } from '@/shell/guards'
import { FeatureStack } from '@/shell/stack/FeatureStack'
import { Loading } from '@/ui/controls/Loading'

const screens = [
  { name: 'index', title: 'tabs.card' },
  { name: 'create', title: 'card.create.title' },
  { name: 'set-pin', title: 'card.settings.set-pin.title' },
  { name: 'change-funding-source', title: 'card.change-funding-source.title' },
  { name: 'reissue' },
  { name: 'spending-limit', title: 'card.settings.spending-limit.title' },
  { name: 'transactions/index', title: 'card.transactions.title' },
  { name: 'transactions/details', title: 'card.transactions.details.title' },
] as const

/** No card screen exists for a user to whom cards are not offered. */
export function CardLayout() {
  const { shouldShowTab } = useCardTabVisibility()
  const { isLoaded } = useFeatureFlags()
  // A link may be quicker than the flags.
  useRouteInactive(isLoaded && !shouldShowTab)

  return shouldShowTab ? <FeatureStack screens={screens} /> : <Loading />
}
