import { View } from 'react-native'

import { ListSeparatorComponent } from '@/ui/lists/ListSeparatorComponent'
import { borderRadiusBottomItem, borderRadiusItems, borderRadiusTopItem } from '@/ui/theme/tokens'

import { SkeletonWalletItem } from './SkeletonWalletItem'
import { WalletAssetItem, type WalletAssetItemProps } from './WalletAssetItem'

/** The rows of a list of assets make one card. */
export function GroupedAssetItem({
  first,
  last,
  ...item
}: WalletAssetItemProps & { first: boolean; last: boolean }) {
  return (
    <View style={[first && borderRadiusTopItem.styles, last && borderRadiusBottomItem.styles]}>
      <WalletAssetItem {...item} />
    </View>
  )
}

export function AssetSeparator() {
  return <ListSeparatorComponent color="inputsBorder" inset={12} backgroundColor="itemColor" />
}

export function AssetSkeletons({ count = 7 }: { count?: number }) {
  return (
    <View style={borderRadiusItems.styles}>
      {Array.from({ length: count }, (_, index) => (
        <SkeletonWalletItem key={index} />
      ))}
    </View>
  )
}
