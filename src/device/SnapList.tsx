import type { Ref } from 'react'
import { useImperativeHandle, useRef } from 'react'
import type { FlatListProps, ListViewToken } from 'react-native'
import { FlatList } from 'react-native'

export interface SnapListRef {
  /** Scrolls to an item with an animation. */
  scrollToIndex(index: number): void
}

export interface SnapListProps<Item> extends Omit<
  FlatListProps<Item>,
  'horizontal' | 'snapToOffsets' | 'onViewableItemsChanged' | 'viewabilityConfig'
> {
  ref?: Ref<SnapListRef>
  /** The scroll offsets at which the list stops. */
  offsets: number[]
  /** Called with the items in view, in order: those that show whole or fill half of the list. */
  onVisible?: (items: Item[]) => void
}

/** A horizontal list that stops at given offsets. */
export function SnapList<Item>({ ref, offsets, onVisible, ...props }: SnapListProps<Item>) {
  const list = useRef<FlatList<Item>>(null)
  useImperativeHandle(ref, () => ({
    scrollToIndex: (index) => list.current?.scrollToIndex({ index, animated: true }),
  }))

  return (
    <FlatList
      ref={list}
      horizontal
      showsHorizontalScrollIndicator={false}
      decelerationRate="fast"
      snapToOffsets={offsets}
      onViewableItemsChanged={({ viewableItems }: { viewableItems: ListViewToken[] }) =>
        onVisible?.(viewableItems.map(({ item }) => item))
      }
      viewabilityConfig={inView}
      {...props}
    />
  )
}

const inView = { viewAreaCoveragePercentThreshold: 50 }
