/*
 * Joins a sheet's scroll view to the title above it: `UnderTitle` supplies the top padding and
 * scroll props, and the keyboard hook the rest. Both are spread after the caller's props and win
 * over them.
 */
import { use } from 'react'
import type { ScrollViewProps } from 'react-native'

import { SheetScrollView } from '@/device/SheetHost'

import { BottomSheetTitleContext } from './BottomSheetTitleContext'
import { UnderTitle } from './UnderTitle'
import { useFieldInSight } from '../keyboard/useFieldInSight'

/** Scrolls under the title of the sheet. */
export function BottomSheetBlurScrollView({ contentContainerStyle, onLayout, ...props }: ScrollViewProps) {
  // The caller's `onLayout` is handed to the hook instead of staying in `props`, so that the hook
  // can use the layout event as well.
  const fieldInSight = useFieldInSight(use(BottomSheetTitleContext).titleHeight, onLayout)
  return (
    <UnderTitle>
      {({ paddingTop, ...scroll }) => (
        <SheetScrollView
          bounces={false}
          showsVerticalScrollIndicator={false}
          keyboardShouldPersistTaps="handled"
          {...props}
          {...scroll}
          {...fieldInSight}
          contentContainerStyle={[contentContainerStyle, { paddingTop }]}
        />
      )}
    </UnderTitle>
  )
}
