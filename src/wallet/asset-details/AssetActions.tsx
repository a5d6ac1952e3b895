import {
  assetPageDepositTap,
  assetPageExchangeTap,
  assetPageWithdrawalTap,
} from '@/integrations/analytics/taps'

import type { Asset } from '../data/assets/asset'
import { MoneyActions } from '../parts/MoneyActions'

interface AssetActionsProps {
  asset: Asset
  routeCode: string
  launchers: Record<'deposit' | 'exchange' | 'withdrawal', () => unknown>
}

export function AssetActions({ asset, routeCode, launchers }: AssetActionsProps) {
  const logged = (launch: () => unknown, log: (code: string) => void) => () => {
    const launched = launch()
    log(routeCode)
    return launched
  }

  return (
    <MoneyActions
      texts="asset-screen"
      haptic
      deposit={{
        disabled: !asset.depositEnabled,
        onPress: logged(launchers.deposit, assetPageDepositTap),
        testID: 'asset-detail-button-deposit',
      }}
      exchange={{
        disabled: !asset.scopes.includes('exchange'),
        onPress: logged(launchers.exchange, assetPageExchangeTap),
        testID: 'asset-detail-button-exchange',
      }}
      withdrawal={{
        disabled: !asset.withdrawalEnabled,
        onPress: logged(launchers.withdrawal, assetPageWithdrawalTap),
        testID: 'asset-detail-button-withdrawal',
      }}
    />
  )
}
