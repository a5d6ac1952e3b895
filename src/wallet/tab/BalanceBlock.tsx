import { StyleSheet, View } from 'react-native'

import { useAppSelector } from '@/core/state'
import { walletMainBalanceTap, walletMainEyeTap } from '@/integrations/analytics/taps'
import { ToggleBalanceVisibility } from '@/ui/display/ToggleBalanceVisibility'
import { formatAmount } from '@/ui/format/formatAmount'
import { UiText } from '@/ui/text/UiText'

import { WalletSummary } from './WalletSummary'
import { LargeTotal } from '../parts/LargeTotal'

/** What everything in the wallet is worth, and how that has changed. */
export function BalanceBlock() {
  const hidden = useAppSelector((state) => state.applicationStore.hiddenBalances)
  const total = useAppSelector((state) => state.currenciesStore.totalValue)
  const text = formatAmount(total?.value, total?.currency.code)

  return (
    <View style={styles.block}>
      <View style={styles.title}>
        <UiText tx="wallet-screen.balance" size={12} color="textGray" uppercase />
        <ToggleBalanceVisibility onPress={walletMainEyeTap} />
      </View>
      <View style={styles.total}>
        <LargeTotal text={text} hidden={hidden} onPress={walletMainBalanceTap} testID="wallet-total" />
      </View>
      <WalletSummary visibleBalance={!hidden} />
    </View>
  )
}

const styles = StyleSheet.create({
  block: { alignItems: 'center', gap: 8, paddingTop: 16, paddingBottom: 24 },
  title: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 18 },
  total: { minHeight: 40 },
})
