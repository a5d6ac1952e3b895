import { useEffect, useState } from 'react'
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
  const [width, setWidth] = useState(0)
  const offset = useSharedValue(0)
  const stretch = useSharedValue(1)
  const opacity = useSharedValue(0)

  const cellWidth = Math.max(0, (width - GAP * (options.length - 1)) / options.length)
  const target = Math.max(0, options.indexOf(value)) * (cellWidth + GAP)

  useEffect(() => {
    if (cellWidth === 0) return
    if (opacity.get() === 1 && !still) {
      offset.set(withSpring(target, spring))
      stretch.set(withSequence(withTiming(1.14, { duration: 110 }), withSpring(1, spring)))
    } else {
      offset.set(target)
    }
    opacity.set(1)
  }, [target, cellWidth, still, offset, stretch, opacity])

  const slide = useAnimatedStyle(() => ({
    opacity: opacity.get(),
    transform: [{ translateX: offset.get() }, { scaleX: stretch.get() }, { scaleY: 2 - stretch.get() }],
  }))

  return (
    <View
      role="radiogroup"
      onLayout={(event) => setWidth(event.nativeEvent.layout.width)}
      style={styles.strip}
    >
      {cellWidth > 0 && (
        <Animated.View
          style={[styles.highlight, { width: cellWidth, backgroundColor: colors.background }, slide]}
        />
      )}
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
  strip: { flexDirection: 'row', gap: GAP },
  highlight: { position: 'absolute', left: 0, top: 0, bottom: 0, borderRadius: 30 },
  cell: { flex: 1, height: 40, padding: 4, alignItems: 'center', justifyContent: 'center' },
})
