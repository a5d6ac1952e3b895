/*
 * Lays a 20 wide gradient over the left or right end of its parent, going from the solid ground
 * colour at the outer edge to clear on the inner side.
 */
import { useId } from 'react'
import { StyleSheet, View } from 'react-native'
import { Defs, LinearGradient, Rect, Stop, Svg } from 'react-native-svg'

import { resolveColor, type Color } from '@/ui/theme/theme'
import { useTheme } from '@/ui/theme/useTheme'

/** A strip at one end of a scrolling row in which its content runs out into the ground. */
export function EdgeFade({ edge, color }: { edge: 'left' | 'right'; color: Color }) {
  const ground = resolveColor(useTheme(), color)
  // The fill finds its gradient by id, and a row can show both strips at once, so each needs an id
  // of its own.
  const gradient = useId()
  const [from, to] = edge === 'left' ? [1, 0] : [0, 1]

  return (
    <View aria-hidden style={[styles.strip, { [edge]: 0 }]}>
      <Svg width="100%" height="100%">
        <Defs>
          <LinearGradient id={gradient} x1="0" y1="0" x2="1" y2="0">
            <Stop offset="0" stopColor={ground} stopOpacity={from} />
            <Stop offset="1" stopColor={ground} stopOpacity={to} />
          </LinearGradient>
        </Defs>
        <Rect width="100%" height="100%" fill={`url(#${gradient})`} />
      </Svg>
    </View>
  )
}

/**
 * Touches pass through the strip to the row beneath.
 */
const styles = StyleSheet.create({
  strip: { position: 'absolute', top: 0, bottom: 0, width: 20, pointerEvents: 'none' },
})
