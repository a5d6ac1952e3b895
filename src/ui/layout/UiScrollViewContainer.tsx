/*
 * Joins two hooks in one ScrollView: the first is given the scroll handler and content style, the
 * second the layout handler and the height taken up at the top.
 */
import { ScrollView, type ScrollViewProps } from 'react-native'

import { useScreenTopOffset } from './screenOffsets'
import { useFieldInSight } from '../keyboard/useFieldInSight'
import { useScreenScroll } from '../scroll/useScreenScroll'

interface UiScrollViewContainerProps extends ScrollViewProps {
  withHeaderOffset?: boolean
  /** For fields that are read together: the keyboard moves nothing while the one that is typed in stays in sight. */
  keepsPlace?: boolean
}

export function UiScrollViewContainer({
  withHeaderOffset,
  keepsPlace,
  onScroll,
  onLayout,
  contentContainerStyle,
  ...scrollProps
}: UiScrollViewContainerProps) {
  const screenScroll = useScreenScroll({ headerOffset: withHeaderOffset, onScroll, contentContainerStyle })
  const topOffset = useScreenTopOffset()
  const fieldInSight = useFieldInSight(withHeaderOffset ? topOffset : 0, onLayout, keepsPlace)
  // The order of the spreads matters: callers may override the three defaults, but what the hooks
  // return wins over both.
  return (
    <ScrollView
      bounces={false}
      showsVerticalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      {...scrollProps}
      {...screenScroll}
      {...fieldInSight}
    />
  )
}
