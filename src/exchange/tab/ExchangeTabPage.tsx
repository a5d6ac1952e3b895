import { useLocalSearchParams } from 'expo-router'
import { StyleSheet } from 'react-native'

import { routeText } from '@/core/links/routeText'
import { useTabBarBottomInset } from '@/shell/tabs/tabBarMeasures'
import { withTabScreenSafeArea } from '@/shell/tabs/withTabScreenSafeArea'
import { UI_SCREEN_CONTENT_MAX_WIDTH } from '@/ui/layout/contentWidth'
import { UiScreenContainer } from '@/ui/layout/UiScreenContainer'
import { UiScrollViewContainer } from '@/ui/layout/UiScrollViewContainer'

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
  const paddingBottom = useTabBarBottomInset()

  return (
    <UiScrollViewContainer withHeaderOffset contentContainerStyle={[styles.page, { paddingBottom }]}>
      <ExchangeForm from={exchangeFromAsset} to={exchangeToAsset} />
    </UiScrollViewContainer>
  )
}

export const ExchangeTabPage = withTabScreenSafeArea(Page)

const styles = StyleSheet.create({
  page: {
    width: '100%',
    maxWidth: UI_SCREEN_CONTENT_MAX_WIDTH,
    marginHorizontal: 'auto',
    paddingHorizontal: 8,
  },
})
