import { useLocalSearchParams } from 'expo-router'
import { useEffect, useState } from 'react'

import { balanceIsZero } from '@/core/decimal'
import { routeText } from '@/core/links/routeText'
import { getScrollAnalyticsData } from '@/integrations/analytics/log'
import {
  walletDepositScroll,
  walletDepositSearchTap,
  walletDepositSearchTextInput,
  walletWithdrawalScroll,
  walletWithdrawalSearchTap,
  walletWithdrawalSearchTextInput,
} from '@/integrations/analytics/taps'
import { navigateToWallet } from '@/shell/navigation'
import { ScreenHeader } from '@/shell/stack/ScreenHeader'
import { UiScreenContainer } from '@/ui/layout/UiScreenContainer'
import { WalletAssetsListScreenBody } from '@/wallet/asset-list/WalletAssetsListScreenBody'
import { type Asset } from '@/wallet/data/assets/asset'

import { usePickAsset } from './usePickAsset'

const modes = {
  deposit: {
    title: 'deposit-screen.header.assets-title',
    filter: (asset: Asset) => asset.depositEnabled && asset.walletsEnabled,
    logSearch: walletDepositSearchTextInput,
    logSearchTap: walletDepositSearchTap,
    logScroll: walletDepositScroll,
  },
  withdrawal: {
    title: 'withdrawal-screen.header.assets-title',
    filter: (asset: Asset) => asset.withdrawalEnabled && !balanceIsZero(asset.balance),
    logSearch: walletWithdrawalSearchTextInput,
    logSearchTap: walletWithdrawalSearchTap,
    logScroll: walletWithdrawalScroll,
  },
} as const

/** The first step of a deposit or a withdrawal that does not start from an asset. */
export function AssetChooserScreen() {
  const parameters = useLocalSearchParams()
  const [type] = useState(routeText(parameters.type))
  const direction = type === 'deposit' ? 'deposit' : 'withdrawal'
  const { title, filter, logSearch, logSearchTap, logScroll } = modes[direction]
  const pick = usePickAsset(direction)

  useEffect(() => {
    if (!type) navigateToWallet({ replace: true })
  }, [type])

  return (
    <UiScreenContainer testID="wallet-currencies-list-screen">
      <ScreenHeader title={title} />
      <WalletAssetsListScreenBody
        withSearch
        withoutPriceSection
        withHeaderOffset
        filter={filter}
        onPressAsset={pick}
        searchProps={{ onChangeText: (query) => logSearch(query.trim()), onFocus: logSearchTap }}
        flatListProps={{
          onScrollEndDrag: (event) => {
            const scroll = getScrollAnalyticsData(event)
            if (scroll) logScroll(scroll.depthPercent, scroll.direction)
          },
        }}
      />
    </UiScreenContainer>
  )
}
