import MaskedView from '@react-native-masked-view/masked-view'
import { useId } from 'react'
import type { ViewProps } from 'react-native'
import { StyleSheet } from 'react-native'
import Svg, { Defs, LinearGradient, Rect, Stop } from 'react-native-svg'

interface FadeStop {
  /** 0: the top edge, 1: the bottom edge. */
  offset: number
  opacity: number
}

export interface FadeProps extends ViewProps {
  /** From top to bottom; between two stops the opacity changes evenly. */
  stops: FadeStop[]
}

/** Lets its content fade towards its edges. */
export function Fade({ stops, children, ...props }: FadeProps) {
  // Gradients of several drawings with one name would all take the first one's colours.
  const id = useId().replace(/\W/g, '')
  const mask = (
    <Svg style={StyleSheet.absoluteFill}>
      <Defs>
        <LinearGradient id={id} x1="0" y1="0" x2="0" y2="1">
          {stops.map(({ offset, opacity }, at) => (
            <Stop key={at} offset={offset} stopColor="#000" stopOpacity={opacity} />
          ))}
        </LinearGradient>
      </Defs>
      <Rect width="100%" height="100%" fill={`url(#${id})`} />
    </Svg>
  )
  return (
    <MaskedView maskElement={mask} {...props}>
      {children}
    </MaskedView>
  )
}
