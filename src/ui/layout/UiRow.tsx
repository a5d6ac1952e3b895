/*
 * Turns a few layout props into the direction, padding and gap of one View, and passes the others
 * on, children included.
 */
import type { ReactNode } from 'react'
import { View, type StyleProp, type ViewProps, type ViewStyle } from 'react-native'

export interface UiRowProps extends Pick<ViewProps, 'testID' | 'onLayout' | 'pointerEvents'> {
  children?: ReactNode
  column?: boolean
  offsetTop?: number
  offsetBottom?: number
  /** Padding at the leading edge */
  offsetLeft?: number
  /** Padding at the trailing edge */
  offsetRight?: number
  /** Gap between the children */
  offset?: number
  styleContainer?: StyleProp<ViewStyle>
}

export function UiRow({
  column = false,
  offsetTop,
  offsetBottom,
  offsetLeft,
  offsetRight,
  offset,
  styleContainer,
  ...viewProps
}: UiRowProps) {
  // The same key in styleContainer wins, as it comes last. To replace the side padding it must
  // name paddingStart or paddingEnd, which swap sides in right-to-left layouts.
  return (
    <View
      {...viewProps}
      style={[
        {
          flexDirection: column ? 'column' : 'row',
          paddingTop: offsetTop,
          paddingBottom: offsetBottom,
          paddingStart: offsetLeft,
          paddingEnd: offsetRight,
          gap: offset,
        },
        styleContainer,
      ]}
    />
  )
}
