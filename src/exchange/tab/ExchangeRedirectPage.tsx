import { useFocusEffect, useLocalSearchParams } from 'expo-router'

import { routeText } from '@/core/links/routeText'
import { navigateToPortfolioTab } from '@/shell/navigation'

export function ExchangeRedirectPage() {
  const from = routeText(useLocalSearchParams().from)

  useFocusEffect(() => navigateToPortfolioTab({ params: { tab: 'exchange', from }, dismiss: true }))
  return null
}
