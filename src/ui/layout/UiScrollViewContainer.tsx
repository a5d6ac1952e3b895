import { ScrollView, type ScrollViewProps } from 'react-native'

import { useScreenTopOffset } from './screenOffsets'
import { useFieldInSight } from '../keyboard/useFieldInSight'
import { useScreenScroll } from '../scroll/useScreenScroll'

interface UiScrollViewContainerProps extends ScrollViewProps {
  withHeaderOffset?: boolean
}

export function UiScrollViewContainer({
  withHeaderOffset,
  onScroll,
  onLayout,
  contentContainerStyle,
  ...scrollProps
}: UiScrollViewContainerProps) {
  const screenScroll = useScreenScroll({ headerOffset: withHeaderOffset, onScroll, contentContainerStyle })
  const topOffset = useScreenTopOffset()
  const fieldInSight = useFieldInSight(withHeaderOffset ? topOffset : 0, onLayout)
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
