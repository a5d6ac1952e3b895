/*
 * Draws one collateral asset as a row: the currency on the left, its amount above its equivalent,
 * and an optional control at the end. Two switches change the figures, one dropping the amount and
 * the other putting the LTV where the equivalent was. Amount and equivalent go through
 * `MaskedText`, while the LTV is plain text.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'

import { CurrencyItem } from '@/ui/display/CurrencyItem'
import { UiText } from '@/ui/text/UiText'
import { flex1 } from '@/ui/theme/tokens'
import { createAsset } from '@/wallet/data/assets/asset'

import type { CollateralAssetPair } from '../../data/collateralPairs'
import { formatFigure } from '../formatFigure'
import { MaskedText } from '../MaskedText'

/**
 * The list sections pass this on as one object to each of their lines, so a switch set there holds
 * for the whole list.
 */
export interface CollateralItemConfig {
  withoutAmountSection?: boolean
  /** The asset's highest LTV stands in place of the equivalent. */
  withoutEquivalentSection?: boolean
}

interface CollateralLineProps extends CollateralItemConfig {
  pair: CollateralAssetPair
  /**
   * Covers the currency item but not `trailing`, which stands beside it and handles its own
   * presses.
   */
  onPress?: () => void
  /** Ends the line. */
  trailing?: ReactNode
  /** For a sheet, which has its own sides. */
  flush?: boolean
}

export function CollateralLine({
  pair,
  onPress,
  trailing,
  flush = false,
  withoutAmountSection,
  withoutEquivalentSection,
}: CollateralLineProps) {
  // `ltv` is shown only in place of the equivalent; a pair without one then reads '-'.
  const { value, equivalent, ltv = '-' } = pair.collateralData
  // A pair may come without `assetData`, and the asset is then made from its code alone. `flush`
  // sets the item's side offset to 0, while undefined leaves the item's own default.
  return (
    <View style={styles.line}>
      <View style={flex1}>
        <CurrencyItem
          data={pair.assetData ?? createAsset(value.asset)}
          onPress={onPress}
          offsetHorizontalContainer={flush ? 0 : undefined}
          leftComponentOnCenter
          leftTopComponent={
            !withoutAmountSection && (
              <MaskedText uppercase lineHeight={14}>
                {formatFigure(value)}
              </MaskedText>
            )
          }
          leftBottomComponent={
            withoutEquivalentSection ? (
              <UiText
                tx="borrow.open-credit-line.add-collateral.ltv"
                txOptions={{ percent: ltv }}
                color="textGray"
                right
              />
            ) : (
              <MaskedText size={12} font="regular" color="textGray">
                {formatFigure(equivalent)}
              </MaskedText>
            )
          }
        />
      </View>
      {trailing ? <View style={styles.trailing}>{trailing}</View> : null}
    </View>
  )
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center' },
  trailing: { paddingEnd: 12 },
})
