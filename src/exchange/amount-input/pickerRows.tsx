/*
 * Gives the asset pickers their shared props and list settings. `pickerRows` turns the number of
 * assets and a press handler into the props of a FlashList, and `PickerBodyProps` types what a
 * picker body takes.
 */
import type { FlashListProps } from '@shopify/flash-list'

import type { Asset } from '@/wallet/data/assets/asset'
import { AssetSeparator, GroupedAssetItem } from '@/wallet/parts/assetGroup'

export interface PickerBodyProps {
  description?: string
  filter?: (asset: Asset) => boolean
  onPressAsset: (asset: Asset) => void
  flatListProps?: Partial<Omit<FlashListProps<Asset>, 'data' | 'renderItem' | 'onRefresh'>>
}

/** How the list of a picker draws its assets. */
export function pickerRows(count: number, onPress: (asset: Asset) => void) {
  return {
    keyExtractor: ({ code }) => code,
    // `count` has to be the length of the list in view: with 3 assets index 2 is the last, and
    // with 1 the same row is both first and last.
    renderItem: ({ item, index }) => (
      <GroupedAssetItem
        first={index === 0}
        last={index === count - 1}
        asset={item}
        withoutPriceSection
        equivalentFirst
        onPress={onPress}
      />
    ),
    ItemSeparatorComponent: AssetSeparator,
    maintainVisibleContentPosition: { disabled: true },
    bounces: false,
    showsVerticalScrollIndicator: false,
    keyboardShouldPersistTaps: 'handled',
    keyboardDismissMode: 'on-drag',
  } satisfies Partial<FlashListProps<Asset>>
}
