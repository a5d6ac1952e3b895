import type { FlatListProps } from 'react-native'

import { SheetFlatList } from '@/device/SheetHost'

import { UnderTitle } from './UnderTitle'

/** A long list that scrolls under the title of the sheet. */
export function BottomSheetBlurFlatList<Item>({ contentContainerStyle, ...props }: FlatListProps<Item>) {
  return (
    <UnderTitle>
      {({ paddingTop, ...scroll }) => (
        <SheetFlatList
          bounces={false}
          showsVerticalScrollIndicator={false}
          {...props}
          {...scroll}
          contentContainerStyle={[contentContainerStyle, { paddingTop }]}
        />
      )}
    </UnderTitle>
  )
}
