import type { ScrollViewProps } from 'react-native'

import { SheetScrollView } from '@/device/SheetHost'

import { UnderTitle } from './UnderTitle'

/** Scrolls under the title of the sheet. */
export function BottomSheetBlurScrollView({ contentContainerStyle, ...props }: ScrollViewProps) {
  return (
    <UnderTitle>
      {({ paddingTop, ...scroll }) => (
        <SheetScrollView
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
