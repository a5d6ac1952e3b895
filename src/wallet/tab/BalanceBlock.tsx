import { StyleSheet, useWindowDimensions, View } from 'react-native'

import { useAppSelector } from '@/core/state'
import { walletMainBalanceTap, walletMainEyeTap } from '@/integrations/analytics/taps'
import { ToggleBalanceVisibility } from '@/ui/display/ToggleBalanceVisibility'
import { formatAmount } from '@/ui/format/formatAmount'
import { totalTextSize } from '@/ui/text/totalTextSize'
import { UiText } from '@/ui/text/UiText'
import { tabularFigures } from '@/ui/theme/tokens'

import { WalletSummary } from './WalletSummary'
import { SectionWithSecret } from '../parts/SectionWithSecret'

/** What everything in the wallet is worth, and how that has changed. */
export function BalanceBlock() {
  const { width, fontScale } = useWindowDimensions()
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
        <SectionWithSecret isSecret={hidden} size={32} font="medium">
          <UiText
            size={totalTextSize(text, width - 2 * SIDE, fontScale)}
            font="medium"
            center
            onPress={walletMainBalanceTap}
            style={tabularFigures}
            testID="wallet-total"
          >
            {text}
          </UiText>
        </SectionWithSecret>
      </View>
      <WalletSummary visibleBalance={!hidden} />
    </View>
  )
}

const SIDE = 16

const styles = StyleSheet.create({
  block: { alignItems: 'center', gap: 8, paddingTop: 16, paddingBottom: 24 },
  title: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 18 },
  total: { minHeight: 40 },
})
