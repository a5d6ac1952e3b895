/*
 * Draws one dot for each page, the active one opaque and a little larger than the rest. It holds
 * no state: when `active` changes, the dots get new styles, and the transition covers the change.
 */
import { StyleSheet, View } from 'react-native'
import Animated from 'react-native-reanimated'

import { useTheme } from '@/ui/theme/useTheme'
import { useTransition } from '@/ui/theme/useTransition'

export interface PageDotsProps {
  count: number
  /**
   * Counted from 0: with a `count` of 3 the last page is 2, and a value outside that range leaves
   * all dots dim.
   */
  active: number
}

/** Which of several pages is shown; the pages themselves are what a screen reader reads. */
export function PageDots({ count, active }: PageDotsProps) {
  const { colors } = useTheme()
  // Names the two style properties that depend on `active`.
  const fade = useTransition(['opacity', 'transform'])

  return (
    <View aria-hidden style={styles.row}>
      {Array.from({ length: count }, (_, index) => (
        <Animated.View
          key={index}
          style={[
            styles.dot,
            {
              backgroundColor: colors.dots,
              opacity: index === active ? 1 : 0.2,
              transform: [{ scale: index === active ? 1.1 : 1 }],
            },
            fade,
          ]}
        />
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', gap: 8 },
  dot: { width: 7, height: 7, borderRadius: 3.5 },
})
