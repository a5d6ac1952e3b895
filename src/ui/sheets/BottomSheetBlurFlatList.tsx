import { FlashList, type FlashListProps } from '@shopify/flash-list'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { SheetScrollView } from '@/device/SheetHost'

import { BOTTOM_SHEET_MAX_HEIGHT } from './sheetMeasures'
import { UnderTitle } from './UnderTitle'

/** Until the rows have been measured. */
const LIKELY_ROW_HEIGHT = 64

/** A recycling list that scrolls under the title of the sheet. It fills a box that has a height of its own. */
export function BottomSheetBlurFlatList<Item>({ contentContainerStyle, ...props }: FlashListProps<Item>) {
  // A recycling list takes the height that it is given, and a sheet that of its content.
  const [contentHeight, setContentHeight] = useState<number>()
  const likelyHeight = (props.data?.length || 1) * LIKELY_ROW_HEIGHT
  return (
    <UnderTitle>
      {({ paddingTop, ...scroll }) => (
        <View
          style={[
            styles.box,
            { height: Math.min(contentHeight || likelyHeight + paddingTop, BOTTOM_SHEET_MAX_HEIGHT) },
          ]}
        >
          <FlashList
            // A browser does not report content that has grown by its padding alone.
            key={paddingTop}
            bounces={false}
            showsVerticalScrollIndicator={false}
            keyboardShouldPersistTaps="handled"
            maintainVisibleContentPosition={{ disabled: true }}
            renderScrollComponent={SheetScrollView}
            {...props}
            {...scroll}
            onContentSizeChange={(_width, height) => setContentHeight(height)}
            contentContainerStyle={StyleSheet.flatten([contentContainerStyle, { paddingTop }])}
          />
        </View>
      )}
    </UnderTitle>
  )
}

const styles = StyleSheet.create({ box: { flexGrow: 1, flexShrink: 1 } })
