export type ChartDateFormat = 'time' | 'weekday' | 'monthDay' | 'month' | 'monthYear'

/** What tells the dates of a series apart that spans so many days. */
export function dateFormatFor(days: number): ChartDateFormat {
  if (days <= 5) return 'time'
  if (days <= 15) return 'weekday'
  if (days <= 32) return 'monthDay'
  return days <= 366 ? 'month' : 'monthYear'
}

function labelCount(points: number, days: number): number {
  if (points < 20 || (days > 15 && days <= 32) || days > 366) return 5
  return days <= 5 ? 6 : 7
}

/** The points that carry a date: all of a short series, else the centres of equal slices. */
export function labelledPoints(points: number, days: number): number[] {
  if (points < 2) return []
  const labels = labelCount(points, days)
  if (points <= labels) return Array.from({ length: points }, (_, index) => index)
  return Array.from({ length: labels }, (_, slice) => Math.round(((slice + 0.5) * (points - 1)) / labels))
}
