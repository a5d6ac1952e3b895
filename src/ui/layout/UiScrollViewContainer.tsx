import { ScrollView, type ScrollViewProps } from 'react-native'

import { useScreenScroll } from './useScreenScroll'

interface UiScrollViewContainerProps extends ScrollViewProps {
  withHeaderOffset?: boolean
}

export function UiScrollViewContainer({
  withHeaderOffset,
  onScroll,
  contentContainerStyle,
  ...scrollProps
}: UiScrollViewContainerProps) {
  const screenScroll = useScreenScroll({ headerOffset: withHeaderOffset, onScroll, contentContainerStyle })
  return (
    <ScrollView
      bounces={false}
      showsVerticalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      {...scrollProps}
      {...screenScroll}
    />
  )
}
