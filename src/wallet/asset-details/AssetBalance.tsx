import { StyleSheet, View } from 'react-native'

import { balanceIsZero } from '@/core/decimal'
import { useAppSelector } from '@/core/state'
import { assetPageBalanceTap } from '@/integrations/analytics/taps'
import { CurrencyIcon } from '@/ui/display/CurrencyIcon'
import { ToggleBalanceVisibility } from '@/ui/display/ToggleBalanceVisibility'
import { formatAmount } from '@/ui/format/formatAmount'
import { UiText } from '@/ui/text/UiText'
import { tabularFigures } from '@/ui/theme/tokens'

import type { Asset } from '../data/assets/asset'
import { useValueCurrency } from '../data/balances/useValueCurrency'
import { LargeTotal } from '../parts/LargeTotal'
import { SectionWithSecret } from '../parts/SectionWithSecret'

/** What the user holds of the asset, and what that is worth. */
export function AssetBalance({ asset, routeCode }: { asset: Asset; routeCode: string }) {
  const hidden = useAppSelector((state) => state.applicationStore.hiddenBalances)
  const currency = useValueCurrency(asset.code)
  // Nothing is worth nothing at any price; what is held without a price has no known value.
  const value = formatAmount(
    asset.balanceValue ?? (asset.balance && balanceIsZero(asset.balance) ? 0 : null),
    currency,
  )
  const logTap = () => assetPageBalanceTap(routeCode)

  return (
    <View style={styles.block}>
      <CurrencyIcon name={asset.code} logoUrl={asset.logo} size={40} />
      <View style={styles.title}>
        <UiText tx="asset-screen.balance-title" size={12} color="textGray" uppercase />
        <ToggleBalanceVisibility onPress={logTap} />
      </View>
      <View style={styles.amounts}>
        <LargeTotal text={value} hidden={hidden} onPress={logTap} />
        <SectionWithSecret isSecret={hidden} size={16}>
          <UiText size={16} uppercase center style={tabularFigures}>
            {formatAmount(asset.balance, asset.code)}
          </UiText>
        </SectionWithSecret>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  block: { alignItems: 'center', paddingTop: 16, paddingBottom: 24 },
  title: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 18, marginTop: 12 },
  amounts: { alignItems: 'center', gap: 4, marginTop: 8 },
})
