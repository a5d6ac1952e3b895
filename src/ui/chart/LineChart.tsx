/*
 * Puts a price chart together: it reads the dataset into plot points, settles the size, and lays
 * ChartDrawing inside ScrubArea. Both get the same points and width, so that the finger and the
 * line agree on where a point lies. While loading, a chart without points gives way to a
 * preloader, and one that has points stays visible but dimmed.
 */
import { useRef, useState, type ReactNode } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'

import { Preloader } from '@/ui/controls/Preloader'
import { UiButton } from '@/ui/controls/UiButton'
import { UiTooltip, type UiTooltipHandle } from '@/ui/feedback/UiTooltip'
import { Icon } from '@/ui/icons/Icon'
import { useTheme } from '@/ui/theme/useTheme'

import { ChartDrawing } from './ChartDrawing'
import { PLOT_HEIGHT, readPoints, type ChartPoint } from './chartPoints'
import { ScrubArea } from './ScrubArea'

export interface LineChartProps {
  /** In the order of time */
  dataset: readonly ChartPoint[]
  loading?: boolean
  formatValue?: (value: ChartPoint['value']) => string | number
  /** Its sign chooses the colour of the line. */
  changeValue?: string | number
  /**
   * Drops the dates together with the dotted base line, and the 30 of height they take.
   */
  withoutDateLine?: boolean
  tooltipBackgroundColor?: 'light' | 'gray' | (string & {})
  /** Explained behind an information button on the chart */
  infoTooltip?: { title: string; children: ReactNode }
}

/**
 * Added to the plot's 190 it makes 220, which holds the dates' baseline at 213.
 */
const DATE_LINE_HEIGHT = 30

export function LineChart({
  dataset,
  loading = false,
  formatValue = String,
  changeValue,
  withoutDateLine = false,
  tooltipBackgroundColor = 'light',
  infoTooltip,
}: LineChartProps) {
  const { colors } = useTheme()
  const window = useWindowDimensions()
  const tooltip = useRef<UiTooltipHandle>(null)
  const [measured, setMeasured] = useState<number>()

  // The first frame has no measurement yet and takes the window's width less 16, so 344 on a
  // window of 360. The layout then puts the real width in its place.
  const width = measured ?? window.width - 16
  const height = withoutDateLine ? PLOT_HEIGHT : PLOT_HEIGHT + DATE_LINE_HEIGHT
  // Unreadable entries are left out here, so an index into the points may differ from one into the
  // dataset.
  const points = readPoints(dataset)

  // Takes the same height as the chart, so what lies below does not jump when the points arrive.
  // It must stay after the hooks, which have to run on every render.
  if (loading && points.length === 0) {
    return (
      <View style={[styles.loading, { height }]}>
        <Preloader />
      </View>
    )
  }

  // The two names stand for theme colours. The type admits a miss, and any other text is then used
  // as a colour itself.
  const tooltipColors: Readonly<Partial<Record<string, string>>> = {
    light: colors.background,
    gray: colors.authBackground,
  }

  return (
    <View
      onLayout={(event) => setMeasured(event.nativeEvent.layout.width)}
      style={[styles.chart, loading && styles.dimmed]}
    >
      <ScrubArea
        dataset={dataset}
        points={points}
        width={width}
        height={height}
        backgroundColor={tooltipColors[tooltipBackgroundColor] ?? tooltipBackgroundColor}
        formatValue={formatValue}
      >
        <ChartDrawing
          points={points}
          width={width}
          height={height}
          changeValue={changeValue}
          withDates={!withoutDateLine}
        />
      </ScrubArea>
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

/**
 * The information button is placed from the top, at 190 - 32 - 12 = 146, so it stays where it is
 * with or without the date line.
 */
const styles = StyleSheet.create({
  chart: { width: '100%' },
  loading: { width: '100%', alignItems: 'center', justifyContent: 'center' },
  dimmed: { opacity: 0.5 },
  info: { position: 'absolute', left: 12, top: PLOT_HEIGHT - 32 - 12 },
})
