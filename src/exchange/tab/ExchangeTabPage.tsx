import { useLocalSearchParams } from 'expo-router'

import { routeText } from '@/core/links/routeText'
import { withTabScreenSafeArea } from '@/shell/tabs/withTabScreenSafeArea'
import { UiScreenContainer } from '@/ui/layout/UiScreenContainer'

import { ExchangeForm } from './ExchangeForm'

function Page() {
  const { from, to } = useLocalSearchParams()

  return (
    <UiScreenContainer testID="trade-screen">
      <TradeTabs exchangeFromAsset={routeText(from)} exchangeToAsset={routeText(to)} />
    </UiScreenContainer>
  )
}

function TradeTabs({
  exchangeFromAsset,
  exchangeToAsset,
}: {
  exchangeFromAsset?: string
  exchangeToAsset?: string
}) {
  return <ExchangeForm from={exchangeFromAsset} to={exchangeToAsset} />
}

export const ExchangeTabPage = withTabScreenSafeArea(Page)
