import { memo, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'

import { UiRadioIcon } from '@/ui/choices/UiRadioIcon'
import { UiTouchable } from '@/ui/controls/UiTouchable'
import { useBottomSheet } from '@/ui/sheets/useBottomSheet'
import { resolveColor, type Color } from '@/ui/theme/theme'
import { useTheme } from '@/ui/theme/useTheme'

import { AssetContent, type AssetContentProps } from './AssetContent'
import { assetRow } from './assetRow'
import type { Asset } from '../data/assets/asset'

export interface WalletAssetItemProps extends AssetContentProps {
  onPress?: (asset: Asset) => void
  /** In place of icon, names and amounts. */
  children?: ReactNode
  transparent?: boolean
  backgroundColor?: Color
  disabled?: boolean
  /** Makes the rows a choice of one. */
  isChosen?: (asset: Asset) => boolean
  hideBottomSheetAfterPress?: boolean
}

/** The row of an asset in every list. It is drawn again only when something on it has changed. */
export const WalletAssetItem = memo(function WalletAssetItem({
  onPress,
  children,
  transparent = false,
  backgroundColor = 'itemColor',
  disabled = false,
  isChosen,
  hideBottomSheetAfterPress = true,
  ...content
}: WalletAssetItemProps) {
  const theme = useTheme()
  const { hideBottomSheet } = useBottomSheet()
  const { asset } = content

  function press() {
    if (hideBottomSheetAfterPress) hideBottomSheet()
    onPress?.(asset)
  }

  return (
    <UiTouchable
      role={isChosen ? 'radio' : 'button'}
      aria-checked={isChosen?.(asset)}
      disabled={disabled}
      onPress={press}
      style={[
        assetRow,
        { backgroundColor: transparent ? 'transparent' : resolveColor(theme, backgroundColor) },
        disabled && styles.disabled,
      ]}
    >
      {children ?? <AssetContent {...content} />}
      {isChosen && (
        <View aria-hidden>
          <UiRadioIcon isSelected={isChosen(asset)} />
        </View>
      )}
    </UiTouchable>
  )
})

const styles = StyleSheet.create({ disabled: { opacity: 0.5 } })
