import { useCallback, useEffect, useImperativeHandle, useRef } from 'react'
import type { ListViewToken, ScrollViewProps, ViewStyle } from 'react-native'
import { FlatList, ScrollView, View } from 'react-native'

import type { SnapListProps } from '@/device/SnapList'

export function SnapList<Item>({ ref, offsets, onVisible, ...props }: SnapListProps<Item>) {
  const list = useRef<FlatList<Item>>(null)
  useImperativeHandle(ref, () => ({
    scrollToIndex: (index) => list.current?.scrollToIndex({ index, animated: true }),
  }))

  // The browser's list throws when it is given another listener.
  const latest = useRef(onVisible)
  useEffect(() => {
    latest.current = onVisible
  })
  const report = useCallback(
    ({ viewableItems }: { viewableItems: ListViewToken[] }) =>
      latest.current?.(viewableItems.map(({ item }) => item)),
    [],
  )

  return (
    <FlatList
      ref={list}
      horizontal
      showsHorizontalScrollIndicator={false}
      scrollEventThrottle={16}
      renderScrollComponent={(scroll) => <SnapScroll {...scroll} offsets={offsets} />}
      onViewableItemsChanged={report}
      viewabilityConfig={inView}
      {...props}
    />
  )
}

/** A browser snaps to elements, not to offsets, so an invisible one stands at each offset. */
function SnapScroll({ offsets, children, style, ...props }: ScrollViewProps & { offsets: number[] }) {
  return (
    <ScrollView style={[style, snapping]} {...props}>
      {children}
      {offsets.map((offset) => (
        <View key={offset} style={[stop, { left: offset }]} />
      ))}
    </ScrollView>
  )
}

const inView = { viewAreaCoveragePercentThreshold: 50 }

// Styles of the browser that React Native does not know.
const snapping: ViewStyle & { scrollSnapType: string } = { scrollSnapType: 'x mandatory' }
const stop: ViewStyle & { scrollSnapAlign: string } = {
  position: 'absolute',
  width: 1,
  height: 1,
  pointerEvents: 'none',
  scrollSnapAlign: 'start',
}
