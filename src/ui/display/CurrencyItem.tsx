/*
 * Lays out a row for one asset: the icon, then the ticker above the name, with room for two
 * extras. These stand at the ends of the two text lines, or together in a column at the end of the
 * row. Without data the row keeps its structure and shows a circle and empty lines, so it can hold
 * the place of an asset still to come.
 */
import { memo, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'

import { UiTouchable } from '@/ui/controls/UiTouchable'
import { UiText } from '@/ui/text/UiText'

import { CurrencyIcon } from './CurrencyIcon'

export interface CurrencyItemData {
  code: string
  logo: string
  ticker: string
  name: string
}

/**
 * `Data` may carry more fields than the row shows: `onPress` hands back the same object, so a
 * caller need not look it up again.
 */
export interface CurrencyItemProps<Data extends CurrencyItemData> {
  /** Without it the icon is a plain circle, and the lines are empty. */
  data: Data | null | undefined
  onPress?: (data: Data) => void
  disabled?: boolean
  /** Beside the ticker */
  leftTopComponent?: ReactNode
  /** Beside the name */
  leftBottomComponent?: ReactNode
  /** Puts both of them into a column of their own at the end. */
  leftComponentOnCenter?: boolean
  offsetHorizontalContainer?: number
  offsetVerticalContainer?: number
  /**
   * The gap between a text and the extra beside it, and between the two extras when they share a
   * column.
   */
  offsetBetween?: number
  iconSize?: number
  assetCodeSize?: number
  assetCodeLineHeight?: number
  testID?: string
}

function Item<Data extends CurrencyItemData>({
  data,
  onPress,
  disabled = false,
  leftTopComponent,
  leftBottomComponent,
  leftComponentOnCenter = false,
  offsetHorizontalContainer = 12,
  offsetVerticalContainer = 16,
  offsetBetween = 4,
  iconSize = 32,
  assetCodeSize,
  assetCodeLineHeight = 14,
  testID,
}: CurrencyItemProps<Data>) {
  const line = [styles.line, { gap: offsetBetween }]

  // The row can be pressed only with both a handler and data; otherwise `UiTouchable` gets no
  // handler and draws a plain view without the button role. `disabled` dims only a row that has a
  // handler, so a row meant just for reading keeps its full strength.
  return (
    <UiTouchable
      role="button"
      disabled={disabled}
      testID={testID}
      onPress={onPress && data ? () => onPress(data) : undefined}
      style={[
        styles.container,
        { paddingVertical: offsetVerticalContainer, paddingHorizontal: offsetHorizontalContainer },
        onPress && disabled && styles.disabled,
      ]}
    >
      <View style={{ width: iconSize }}>
        <CurrencyIcon name={data?.code ?? ''} logoUrl={data?.logo} size={iconSize} />
      </View>
      <View style={styles.main}>
        <View style={styles.texts}>
          <View style={line}>
            <UiText
              uppercase
              font="medium"
              size={assetCodeSize}
              lineHeight={assetCodeLineHeight}
              numberOfLines={1}
              style={styles.fill}
            >
              {data?.ticker}
            </UiText>
            {!leftComponentOnCenter && leftTopComponent}
          </View>
          <View style={line}>
            <UiText size={12} color="textGray" numberOfLines={1} style={styles.fill}>
              {data?.name}
            </UiText>
            {!leftComponentOnCenter && leftBottomComponent}
          </View>
        </View>
        {leftComponentOnCenter && (
          <View style={[styles.aside, { gap: offsetBetween }]}>
            {leftTopComponent}
            {leftBottomComponent}
          </View>
        )}
      </View>
    </UiTouchable>
  )
}

/**
 * `memo` loses the type parameter of `Item`, and the cast restores it, so that `onPress` still
 * takes the caller's own data type. Props are compared by identity: a handler or an extra made
 * anew at each render of the parent makes the row render again.
 */
export const CurrencyItem = memo(Item) as typeof Item

const styles = StyleSheet.create({
  container: { flexDirection: 'row', alignItems: 'center', gap: 12, width: '100%' },
  main: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 8 },
  /** Gives way to what stands beside it, but never wholly. */
  texts: { flex: 1, minWidth: '30%', gap: 2 },
  line: { flexDirection: 'row', alignItems: 'center' },
  fill: { flex: 1 },
  aside: { flexShrink: 1, alignItems: 'flex-end' },
  disabled: { opacity: 0.5 },
})
