/*
 * Draws the still part of the chart as one SVG: the price line, a dotted base line and the dates
 * beneath it. The series is measured once per render: its span in days chooses both the date
 * format and the points that carry a date, while chartScale turns times and prices into positions
 * for the line and the dates alike. Points must come in the order of time.
 */
import { curveMonotoneX, line } from 'd3-shape'
import { Line, Path, Svg, Text } from 'react-native-svg'

import { toDecimal } from '@/core/decimal'
import { useLocale } from '@/i18n/useLocale'
import {
  formatMonthShort,
  formatMonthShortWithYear,
  formatMonthWithDay,
  formatTime,
  formatWeekdayNarrow,
} from '@/ui/format/formatDate'
import { EFonts, resolveFont } from '@/ui/text/fonts'
import { useTheme } from '@/ui/theme/useTheme'

import { dateFormatFor, fitLabels, LABEL_SIZE, labelledPoints } from './chartLabels'
import { chartScale, PLOT_HEIGHT, spanInDays, type PlotPoint } from './chartPoints'

/** Baseline of the dates under the plot */
const LABEL_OFFSET = 23

/**
 * Keyed by the names that dateFormatFor returns: a new format there needs its entry here, or the
 * lookup does not type-check.
 */
const formats = {
  time: formatTime,
  weekday: formatWeekdayNarrow,
  monthDay: formatMonthWithDay,
  month: formatMonthShort,
  monthYear: formatMonthShortWithYear,
}

interface ChartDrawingProps {
  points: readonly PlotPoint[]
  width: number
  height: number
  changeValue: string | number | undefined
  withDates: boolean
}

/** What stays while a finger moves over the chart: the line, its ground and its dates. */
export function ChartDrawing({ points, width, height, changeValue, withDates }: ChartDrawingProps) {
  const { colors } = useTheme()
  const { locale } = useLocale()
  const scale = chartScale(points, width)
  const days = spanInDays(points)
  const formatDate = formats[dateFormatFor(days)]
  // Zero is no fall, even when written with a minus sign such as "-0.00".
  const falling = toDecimal(changeValue).isNegative() && !toDecimal(changeValue).isZero()

  const dates = labelledPoints(points.length, days).flatMap((index) => {
    const point = points[index]
    return point ? { x: scale.x(point.time), text: formatDate(point.point.date, locale) } : []
  })

  // This curve passes through every point and does not swing beyond two neighbours, so it shows no
  // high or low that the data lacks.
  const course = line<PlotPoint>(
    (point) => scale.x(point.time),
    (point) => scale.y(point.price),
  ).curve(curveMonotoneX)

  // With dates, the base line lies at 190 and the texts stand at 190 + 23 = 213. x can serve as
  // their key because fitLabels keeps labels apart, so no two share a place.
  return (
    <Svg width={width} height={height} aria-hidden>
      {withDates && (
        <Line
          x1={0}
          x2={width}
          y1={PLOT_HEIGHT}
          y2={PLOT_HEIGHT}
          stroke={colors.textGray}
          strokeWidth={1}
          strokeDasharray={[1, 3]}
        />
      )}
      {points.length > 0 && (
        <Path
          d={course(points) ?? ''}
          fill="none"
          stroke={falling ? colors.labelRedBg : colors.labelGreenBg}
          strokeWidth={2}
        />
      )}
      {withDates &&
        fitLabels(dates, width).map(({ x, text }) => (
          <Text
            key={x}
            x={x}
            y={PLOT_HEIGHT + LABEL_OFFSET}
            textAnchor="middle"
            fill={colors.textGray}
            fontSize={LABEL_SIZE}
            fontFamily={resolveFont(EFonts.regular, locale)}
          >
            {text}
          </Text>
        ))}
    </Svg>
  )
}
