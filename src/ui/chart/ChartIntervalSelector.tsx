/*
 * Draws the intervals as a row of equal radio cells with a highlight behind the chosen one. It
 * keeps no choice of its own: a press only calls onChange, and the highlight moves once the parent
 * passes the new value back. The effect then drives two shared values, the place counted in cells
 * and the stretch as a factor, which the animated styles turn into transforms.
 */
import { useEffect, useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import Animated, {
  useAnimatedStyle,
  useReducedMotion,
  useSharedValue,
  withSequence,
  withSpring,
  withTiming,
} from 'react-native-reanimated'

import { useLocale } from '@/i18n/useLocale'
import { UiTouchable } from '@/ui/controls/UiTouchable'
import { UiText } from '@/ui/text/UiText'
import { useTheme } from '@/ui/theme/useTheme'

export type ChartInterval = '1D' | '1W' | '1M' | '1Y' | '2Y'

export interface ChartIntervalSelectorProps {
  value: ChartInterval
  onChange: (interval: ChartInterval) => void
  options?: readonly ChartInterval[]
}

const allIntervals: readonly ChartInterval[] = ['1D', '1W', '1M', '1Y', '2Y']
/**
 * Each cell has half of it as margin on both sides, and the strip's negative margin takes the
 * outer halves back.
 */
const GAP = 2
const spring = { damping: 20, stiffness: 220, mass: 0.8 }

export function ChartIntervalSelector({
  value,
  onChange,
  options = allIntervals,
}: ChartIntervalSelectorProps) {
  const { colors } = useTheme()
  const { t } = useLocale()
  const still = useReducedMotion()
  // A value that is not among the options gives -1, which becomes 0: the highlight then lies under
  // the first cell.
  const target = Math.max(0, options.indexOf(value))
  const place = useSharedValue(target)
  const stretch = useSharedValue(1)
  // The cell that the highlight was last sent to. It starts at the target, so the first run of the
  // effect moves nothing, and a change of the motion setting alone does not replay the slide.
  const reached = useRef(target)

  useEffect(() => {
    if (reached.current === target) return
    reached.current = target
    if (still) {
      place.set(target)
    } else {
      place.set(withSpring(target, spring))
      // Widens to 1.14 within 110 ms and springs back while the slide is under way.
      stretch.set(withSequence(withTiming(1.14, { duration: 110 }), withSpring(1, spring)))
    }
  }, [target, still, place, stretch])

  // In shares of its own width, which need no measuring: so it stands right from the first frame.
  const slide = useAnimatedStyle(() => ({ transform: [{ translateX: `${place.get() * 100}%` }] }))
  // Height gives way as width grows: at 1.14 wide it is 0.86 high.
  const squeeze = useAnimatedStyle(() => ({
    transform: [{ scaleX: stretch.get() }, { scaleY: 2 - stretch.get() }],
  }))

  // The highlight comes before the cells so that it is painted beneath their texts. With five
  // options it is 20% wide, so index 2 shifts it by 200% of itself, 40% of the strip.
  return (
    <View role="radiogroup" style={styles.strip}>
      <Animated.View style={[styles.place, { width: `${100 / options.length}%` }, slide]}>
        <Animated.View style={[styles.highlight, { backgroundColor: colors.background }, squeeze]} />
      </Animated.View>
      {options.map((interval) => (
        <UiTouchable
          key={interval}
          role="radio"
          aria-checked={interval === value}
          hitSlop={{ top: 2, bottom: 2 }}
          onPress={() => onChange(interval)}
          style={styles.cell}
        >
          <UiText uppercase center size={14} numberOfLines={1}>
            {t(`periods.${interval}`)}
          </UiText>
        </UiTouchable>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  strip: { flexDirection: 'row', marginHorizontal: -GAP / 2 },
  place: { position: 'absolute', left: 0, top: 0, bottom: 0, paddingHorizontal: GAP / 2 },
  highlight: { flex: 1, borderRadius: 30 },
  cell: {
    flex: 1,
    height: 40,
    marginHorizontal: GAP / 2,
    padding: 4,
    alignItems: 'center',
    justifyContent: 'center',
  },
})
