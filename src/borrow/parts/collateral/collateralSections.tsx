/*
 * Shows lists of collateral assets on a plate, either bare or under a heading with their total
 * value. Both sections hand their list to the same inner component, which draws a line per asset
 * with separators between. Presses and the optional control at the end of a line are given the
 * whole pair, so the caller needs no lookup.
 */
import { Fragment, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'

import { getAssetTicker } from '@/core/text/assetTicker'
import type { MessageKey } from '@/i18n/messageKey'
import { formatAmount } from '@/ui/format/formatAmount'
import { ListSeparatorComponent } from '@/ui/lists/ListSeparatorComponent'
import { UiText } from '@/ui/text/UiText'
import { flex1 } from '@/ui/theme/tokens'

import { type CollateralItemConfig, CollateralLine } from './CollateralLine'
import type { CollateralAssetPair } from '../../data/collateralPairs'
import type { Figure } from '../../data/creditLineRecords'
import { MaskedText } from '../MaskedText'
import { Plate } from '../Plate'

interface CollateralLinesProps {
  list: readonly CollateralAssetPair[]
  onPressCollateral: (pair: CollateralAssetPair) => void
  /** A control at the end of each line. */
  leftItemComponent?: (pair: CollateralAssetPair) => ReactNode
  /**
   * Spread last onto the line, after the pair, the press handler and the control.
   */
  itemConfig?: CollateralItemConfig
}

/** The assets that can still be pledged. */
export function BorrowCollateralListSection(props: CollateralLinesProps) {
  return (
    <Plate>
      <Lines {...props} />
    </Plate>
  )
}

interface BorrowCollateralValueSectionProps extends CollateralLinesProps {
  /**
   * Comes from the caller and is not summed from `list`, so the two must be kept in step. An
   * amount of exactly '0' is drawn in grey.
   */
  totalValue: Figure
  emptyTextCode?: MessageKey
}

/** The assets that are pledged, under what they are worth together. */
export function BorrowCollateralValueSection({
  totalValue,
  emptyTextCode = 'borrow.collateral-value-section.empty',
  ...lines
}: BorrowCollateralValueSectionProps) {
  // The heading with the total stays when the list is empty; only the lines give way to the empty
  // text.
  return (
    <Plate>
      <View style={styles.heading}>
        <UiText tx="borrow.collateral-value-section.title" font="medium" style={flex1} />
        <MaskedText uppercase>
          <UiText
            font="medium"
            color={totalValue.amount === '0' ? 'textGray' : 'text'}
          >{`${formatAmount(totalValue.amount)} `}</UiText>
          {getAssetTicker(totalValue.asset)}
        </MaskedText>
      </View>
      <Separator />
      {lines.list.length > 0 ? (
        <Lines {...lines} />
      ) : (
        <UiText tx={emptyTextCode} color="textGray" center style={styles.empty} />
      )}
    </Plate>
  )
}

/**
 * The asset code is the key, so an asset may occur only once in a list; a duplicate would give two
 * lines the same key.
 */
function Lines({ list, onPressCollateral, leftItemComponent, itemConfig }: CollateralLinesProps) {
  // The separator goes before each line but the first: three assets give two separators, and one
  // asset gives none.
  return list.map((pair, index) => (
    <Fragment key={pair.collateralData.value.asset}>
      {index > 0 && <Separator />}
      <CollateralLine
        pair={pair}
        onPress={() => onPressCollateral(pair)}
        trailing={leftItemComponent?.(pair)}
        {...itemConfig}
      />
    </Fragment>
  ))
}

const Separator = () => <ListSeparatorComponent color="inputsBorder" inset={12} />

const styles = StyleSheet.create({
  heading: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingVertical: 16, paddingHorizontal: 12 },
  empty: { padding: 24 },
})
