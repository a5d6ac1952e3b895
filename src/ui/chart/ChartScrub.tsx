/*
 * Draws the marker at a given place on the chart and a box with the date, time and value above it.
 * The box can only be placed once its size is known, so it is first laid out invisibly, reports
 * its size through onLayout, and is then rendered again in its place.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { useLocale } from '@/i18n/useLocale'
import { formatMonthWithDay, formatTime } from '@/ui/format/formatDate'
import { UiText } from '@/ui/text/UiText'
import { useTheme } from '@/ui/theme/useTheme'

import type { ChartPoint } from './chartPoints'

interface ChartScrubProps {
  point: ChartPoint
  /** Of the point on the chart */
  x: number
  y: number
  chartWidth: number
  backgroundColor: string
  formatValue: (value: ChartPoint['value']) => string | number
}

const MARKER = 8
const GAP = 6

/** The marker on the line, and above it what the price was there. */
export function ChartScrub({ point, x, y, chartWidth, backgroundColor, formatValue }: ChartScrubProps) {
  const { colors } = useTheme()
  const { locale } = useLocale()
  // Undefined until the first layout; the box has opacity 0 for so long.
  const [size, setSize] = useState<{ width: number; height: number }>()

  // Centred on the point but kept within the chart: on a width of 300, a box 100 wide has its left
  // edge at 0 for x = 5 and at 200 for x = 290. The outer limit of 0 wins if the box is wider than
  // the chart.
  const place = size && {
    left: Math.max(0, Math.min(x - size.width / 2, chartWidth - size.width)),
    top: y - size.height - GAP,
  }

  return (
    <View style={styles.layer}>
      <View
        style={[styles.marker, { left: x - MARKER / 2, top: y - MARKER / 2, backgroundColor: colors.dots }]}
      />
      <View
        onLayout={(event) => setSize(event.nativeEvent.layout)}
        style={[styles.box, { backgroundColor }, place ?? styles.unmeasured]}
      >
        <UiText size={12} color="textGray" numberOfLines={1}>
          {`${formatMonthWithDay(point.date, locale)}, ${formatTime(point.date, locale)}`}
        </UiText>
        <UiText size={12} font="medium" numberOfLines={1}>
          {formatValue(point.value)}
        </UiText>
      </View>
    </View>
  )
}

/**
 * The layer covers the chart but takes no touches itself.
 */
const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  marker: { position: 'absolute', width: MARKER, height: MARKER, borderRadius: MARKER / 2 },
  box: { position: 'absolute', gap: 4, paddingVertical: 4, paddingHorizontal: 8, borderRadius: 4 },
  unmeasured: { opacity: 0 },
})
