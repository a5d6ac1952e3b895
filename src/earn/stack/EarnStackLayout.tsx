import { useEarnTabVisibility } from '@/session/tabVisibility'
import { useRouteInactive } from '@/shell/guards'
import { FeatureStack, type StackedScreen } from '@/shell/stack/FeatureStack'

const screens: StackedScreen[] = [
  { name: 'staking-history', title: 'earn.staking.transactions.title' },
  { name: 'staking-how-it-works', title: 'earn.staking.how-it-works.title' },
  { name: 'how-it-works', title: 'earn.how-it-works.title' },
  { name: 'choose-asset', title: 'earn.choose-asset.title' },
  { name: 'history', title: 'earn.transactions.title' },
  { name: 'deposit', title: 'earn.create-savings.title' },
  { name: 'withdraw', title: 'earn.withdraw.title' },
]

/** These pages exist only while the earn tab does. */
export function EarnStackLayout() {
  const { shouldShowTab } = useEarnTabVisibility()
  useRouteInactive(!shouldShowTab)
  return shouldShowTab ? <FeatureStack screens={screens} /> : null
}
