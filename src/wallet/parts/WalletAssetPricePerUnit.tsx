import { StyleSheet, View } from 'react-native'

import { useAppSelector } from '@/core/state'
import { useFeatureFlags } from '@/session/useFeatureFlags'
import { LabelMoreLess } from '@/ui/display/LabelMoreLess'
import { UiSkeleton } from '@/ui/display/UiSkeleton'
import { formatPercent, formatPrice } from '@/ui/format/formatAmount'
import { UiText } from '@/ui/text/UiText'
import type { Color } from '@/ui/theme/theme'
import { tabularFigures } from '@/ui/theme/tokens'

import { usePriceCurrency } from '../data/assets/usePriceCurrency'

/** What one unit costs, and how that has changed in a day. */
export function WalletAssetPricePerUnit({ assetCode, color }: { assetCode: string; color?: Color }) {
  const { featureAssetPriceInWallet } = useFeatureFlags()
  const { currency, isAwaited } = usePriceCurrency()
  const price = useAppSelector((state) => state.assetsStore.assetsPrices[assetCode.toLowerCase()])
  // The prices are asked for as soon as the list has come.
  const isLoading = useAppSelector(
    ({ assetsStore: { loadingState } }) => !price && (loadingState.prices || loadingState.wallet),
  )

  if (!featureAssetPriceInWallet) return null
  if (isLoading || isAwaited) return <UiSkeleton loading width={100} height={16} />

  const change = price?.changes?.percent_change_1d
  return (
    <View style={styles.line}>
      <UiText uppercase size={12} color={color} style={styles.price}>
        {formatPrice(currency && price?.current_price, currency)}
      </UiText>
      {change !== undefined && change !== null && (
        <LabelMoreLess asText value={change} label={formatPercent(change)} />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 8, flexShrink: 1 },
  price: { ...tabularFigures, flexShrink: 1 },
})
