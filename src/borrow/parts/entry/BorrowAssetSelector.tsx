/*
 * Lists assets as a radio group from which one can be picked. The choice lives with the caller: a
 * press reports the asset's code, and the mark moves once that code comes back as
 * `selectedAssetCode`. An empty list shows placeholders while loading and a notice of no results
 * otherwise.
 */
import { Fragment } from 'react'
import { StyleSheet, View } from 'react-native'

import { UiRadioIcon } from '@/ui/choices/UiRadioIcon'
import { UiTouchable } from '@/ui/controls/UiTouchable'
import { CurrencyIcon } from '@/ui/display/CurrencyIcon'
import { ListSeparatorComponent } from '@/ui/lists/ListSeparatorComponent'
import { SearchEmpty } from '@/ui/sheets/SearchEmpty'
import { UiText } from '@/ui/text/UiText'
import { flex1 } from '@/ui/theme/tokens'
import type { Asset } from '@/wallet/data/assets/asset'
import { SkeletonWalletItem } from '@/wallet/parts/SkeletonWalletItem'

interface BorrowAssetSelectorProps {
  assets: readonly Asset[]
  /**
   * Without it, or with a code that is not in the list, no row is marked.
   */
  selectedAssetCode?: string
  onSelectAsset: (code: string) => void
  /**
   * Matters only while `assets` is empty: assets already at hand stay visible during a reload.
   */
  isLoading?: boolean
}

export function BorrowAssetSelector({
  assets,
  selectedAssetCode,
  onSelectAsset,
  isLoading = false,
}: BorrowAssetSelectorProps) {
  if (assets.length === 0) {
    return isLoading ? (
      <View>
        {[1, 2, 3].map((row) => (
          <SkeletonWalletItem key={row} />
        ))}
      </View>
    ) : (
      <SearchEmpty offset={16} />
    )
  }

  // The row itself carries the role, the checked state and the label, so the radio icon is hidden
  // from screen readers, which would otherwise meet the same choice twice.
  return (
    <View role="radiogroup">
      {assets.map(({ code, ticker, logo }, index) => (
        <Fragment key={code}>
          {index > 0 && <ListSeparatorComponent color="inputsBorder" />}
          <UiTouchable
            role="radio"
            aria-checked={code === selectedAssetCode}
            aria-label={ticker}
            onPress={() => onSelectAsset(code)}
            style={styles.row}
          >
            <CurrencyIcon name={code} logoUrl={logo} />
            <UiText font="medium" uppercase numberOfLines={1} style={flex1}>
              {ticker}
            </UiText>
            <View aria-hidden>
              <UiRadioIcon isSelected={code === selectedAssetCode} />
            </View>
          </UiTouchable>
        </Fragment>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 16 },
})
