import { useLocalSearchParams } from 'expo-router'

import { routeAsset } from '@/core/links/routeText'
import { UiScreenContainer } from '@/ui/layout/UiScreenContainer'

import { HistoryTabs } from './HistoryTabs'

export function WalletHistoryScreen() {
  const params = useLocalSearchParams()
  const currency = routeAsset(params.currency)

  return (
    <UiScreenContainer testID="wallet-history-screen">
      <HistoryTabs key={currency} initialTab={params.tab === 'transfers' ? 1 : 0} currency={currency} />
    </UiScreenContainer>
  )
}
