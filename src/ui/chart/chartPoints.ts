/** The price of an asset at an instant, as the server tells it. */
export interface ChartPoint {
  /** A date-time text, or milliseconds since 1970 */
  date: string | number
  /** Decimal text or a number */
  value: string | number
}

export interface PlotPoint {
  time: number
  price: number
  point: ChartPoint
}

export const PLOT_HEIGHT = 190

/** The points in their order, without those whose date or value cannot be read. */
export function readPoints(dataset: readonly ChartPoint[]): PlotPoint[] {
  return dataset
    .map((point) => ({
      time: new Date(point.date).getTime(),
      price: point.value === '' ? NaN : Number(point.value),
      point,
    }))
    .filter(({ time, price }) => Number.isFinite(time) && Number.isFinite(price))
}

/** First and last instant of the series */
function timeRange(points: readonly PlotPoint[]) {
  const times = points.map((point) => point.time)
  return { from: Math.min(...times), to: Math.max(...times) }
}

export function spanInDays(points: readonly PlotPoint[]): number {
  if (points.length === 0) return 0
  const { from, to } = timeRange(points)
  return (to - from) / 86_400_000
}

/** Where instants and prices lie on a plot of the given width. */
export function chartScale(points: readonly PlotPoint[], width: number) {
  const { from, to } = timeRange(points)
  const prices = points.map((point) => point.price)
  const bottom = 0.98 * Math.min(...prices)
  const top = 1.02 * (Math.max(...prices) || 1)
  return {
    x: (time: number) => (from === to ? width / 2 : ((time - from) / (to - from)) * width),
    y: (price: number) => PLOT_HEIGHT * (1 - (price - bottom) / (top - bottom)),
    time: (x: number) => from + (x / width) * (to - from),
  }
}

/** Index of the point that a finger at (x, y) means; none outside the plot. Of two as near the earlier one. */
export function pointAt(
  points: readonly PlotPoint[],
  width: number,
  { x, y }: { x: number; y: number },
): number | undefined {
  if (points.length === 0 || x < 0 || x > width || y < 0 || y > PLOT_HEIGHT) return undefined
  const time = chartScale(points, width).time(x)
  const distances = points.map((point) => Math.abs(point.time - time))
  return distances.indexOf(Math.min(...distances))
}
