import { useRef, useState, type ReactNode } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { GestureDetector, usePanGesture } from 'react-native-gesture-handler'

import { Preloader } from '@/ui/controls/Preloader'
import { UiButton } from '@/ui/controls/UiButton'
import { UiTooltip, type UiTooltipHandle } from '@/ui/feedback/UiTooltip'
import { Icon } from '@/ui/icons/Icon'
import { useTheme } from '@/ui/theme/useTheme'

import { ChartDrawing } from './ChartDrawing'
import { chartScale, PLOT_HEIGHT, pointAt, readPoints, type ChartPoint } from './chartPoints'
import { ChartScrub } from './ChartScrub'

export interface LineChartProps {
  /** In the order of time */
  dataset: readonly ChartPoint[]
  loading?: boolean
  formatValue?: (value: ChartPoint['value']) => string | number
  /** Its sign chooses the colour of the line. */
  changeValue?: string | number
  withoutDateLine?: boolean
  tooltipBackgroundColor?: 'light' | 'gray' | (string & {})
  /** Explained behind an information button on the chart */
  infoTooltip?: { title: string; children: ReactNode }
}

const DATE_LINE_HEIGHT = 30

export function LineChart({
  dataset,
  loading = false,
  formatValue = (value) => value,
  changeValue,
  withoutDateLine = false,
  tooltipBackgroundColor = 'light',
  infoTooltip,
}: LineChartProps) {
  const { colors } = useTheme()
  const window = useWindowDimensions()
  const tooltip = useRef<UiTooltipHandle>(null)
  const [measured, setMeasured] = useState<number>()
  const [scrub, setScrub] = useState<{ dataset: readonly ChartPoint[]; index: number }>()

  const width = measured ?? window.width - 16
  const height = withoutDateLine ? PLOT_HEIGHT : PLOT_HEIGHT + DATE_LINE_HEIGHT
  const points = readPoints(dataset)

  function follow(finger: { x: number; y: number }) {
    const index = pointAt(points, width, finger)
    setScrub(index === undefined ? undefined : { dataset, index })
  }

  const pan = usePanGesture({
    testID: 'line-chart',
    runOnJS: true,
    activeOffsetX: [-10, 10],
    failOffsetY: [-5, 5],
    shouldCancelWhenOutside: false,
    onBegin: follow,
    onUpdate: follow,
    onFinalize: () => setScrub(undefined),
  })

  if (loading && points.length === 0) {
    return (
      <View style={[styles.loading, { height }]}>
        <Preloader />
      </View>
    )
  }

  // A new series ends the scrub: the finger no longer points at what it did.
  const touched = scrub?.dataset === dataset ? points[scrub.index] : undefined
  const scale = chartScale(points, width)
  const tooltipColors: Readonly<Partial<Record<string, string>>> = {
    light: colors.background,
    gray: colors.authBackground,
  }

  return (
    <View
      onLayout={(event) => setMeasured(event.nativeEvent.layout.width)}
      style={[styles.chart, loading && styles.dimmed]}
    >
      <GestureDetector gesture={pan} touchAction="pan-y">
        <View collapsable={false} style={{ height }}>
          <ChartDrawing
            points={points}
            width={width}
            height={height}
            changeValue={changeValue}
            withDates={!withoutDateLine}
          />
          {touched && (
            <ChartScrub
              point={touched.point}
              x={scale.x(touched.time)}
              y={scale.y(touched.price)}
              chartWidth={width}
              backgroundColor={tooltipColors[tooltipBackgroundColor] ?? tooltipBackgroundColor}
              formatValue={formatValue}
            />
          )}
        </View>
      </GestureDetector>
      {infoTooltip && (
        <View style={styles.info}>
          <UiButton
            type="secondary"
            size="small"
            haptic
            aria-label={infoTooltip.title}
            icon={<Icon name="info" size={16} color="textGray" />}
            onPress={() => tooltip.current?.open()}
          />
          <UiTooltip ref={tooltip} title={infoTooltip.title}>
            {infoTooltip.children}
          </UiTooltip>
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  chart: { width: '100%' },
  loading: { width: '100%', alignItems: 'center', justifyContent: 'center' },
  dimmed: { opacity: 0.5 },
  info: { position: 'absolute', left: 12, top: PLOT_HEIGHT - 32 - 12 },
})
