import { StyleSheet, View } from 'react-native'

import { useLocale } from '@/i18n/useLocale'
import {
  assetPageDepositTap,
  assetPageExchangeTap,
  assetPageWithdrawalTap,
} from '@/integrations/analytics/taps'
import { UiButton } from '@/ui/controls/UiButton'
import { Icon } from '@/ui/icons/Icon'

import type { Asset } from '../data/assets/asset'

interface AssetActionsProps {
  asset: Asset
  routeCode: string
  launchers: Record<'deposit' | 'exchange' | 'withdrawal', () => unknown>
}

export function AssetActions({ asset, routeCode, launchers }: AssetActionsProps) {
  const { t } = useLocale()

  const logged = (launch: () => unknown, log: (code: string) => void) => () => {
    const launched = launch()
    log(routeCode)
    return launched
  }

  return (
    <View style={styles.line}>
      <UiButton
        haptic
        disabled={!asset.depositEnabled}
        leftIcon={<Icon name="arrow-down-left" size={20} color="lightText" />}
        onPress={logged(launchers.deposit, assetPageDepositTap)}
        style={styles.wide}
        testID="asset-detail-button-deposit"
      >
        asset-screen.buttons.deposit
      </UiButton>
      <UiButton
        haptic
        type="secondary"
        disabled={!asset.scopes.includes('exchange')}
        leftIcon={<Icon name="exchange" size={20} color="text" />}
        onPress={logged(launchers.exchange, assetPageExchangeTap)}
        style={styles.wide}
        testID="asset-detail-button-exchange"
      >
        asset-screen.buttons.exchange
      </UiButton>
      <UiButton
        haptic
        circle
        type="secondary"
        aria-label={t('withdrawal-screen.buttons.withdraw')}
        disabled={!asset.withdrawalEnabled}
        onPress={logged(launchers.withdrawal, assetPageWithdrawalTap)}
        testID="asset-detail-button-withdrawal"
      >
        <Icon name="arrow-up-right" size={20} color="text" />
      </UiButton>
    </View>
  )
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', gap: 8, paddingHorizontal: 8, paddingBottom: 24 },
  wide: { flex: 1, paddingHorizontal: 12 },
})
