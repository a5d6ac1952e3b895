import { useEffect, useImperativeHandle } from 'react'
import { View } from 'react-native'

import type { SheetHostProps } from '@/device/SheetHost'

export { FlatList as SheetFlatList, ScrollView as SheetScrollView } from 'react-native'

/** Without a layout the sheet has no height to move by, so it reports at once. */
export function SheetHost({
  ref,
  onPosition,
  backgroundColor,
  handleColor: _handleColor,
  borderColor: _borderColor,
  backdrop,
  allowHorizontalScroll: _allowHorizontalScroll,
  children,
  ...view
}: SheetHostProps) {
  useImperativeHandle(ref, () => ({ open: () => onPosition(0), close: () => onPosition(-1) }))
  useEffect(() => onPosition(0), []) // eslint-disable-line react-hooks/exhaustive-deps -- only the opening

  return (
    <View style={{ backgroundColor }}>
      {backdrop}
      <View {...view}>{children}</View>
    </View>
  )
}
