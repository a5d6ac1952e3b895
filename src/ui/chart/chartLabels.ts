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

export const LABEL_SIZE = 12
const LABEL_GAP = 4

interface Label {
  /** Its middle */
  x: number
  text: string
}

/** About as wide as it is drawn: a drawing cannot measure its texts. */
function widthOf({ text }: Label): number {
  const ems = [...text].map((sign) => (/[\s.,:]/.test(sign) ? 0.28 : sign > '\u3000' ? 1 : 0.6))
  return LABEL_SIZE * ems.reduce((sum, width) => sum + width, 0)
}

/**
 * Keeps the labels whole and apart. Some languages write so long dates that they would run into each other on a
 * small phone: then every second one stays, or every third.
 */
export function fitLabels<Entry extends Label>(labels: readonly Entry[], chartWidth: number): Entry[] {
  const whole = labels.map((label) => {
    const half = widthOf(label) / 2
    return { ...label, x: Math.max(half, Math.min(label.x, chartWidth - half)) }
  })
  const room = (left: Label, right: Label) => right.x - left.x - (widthOf(left) + widthOf(right)) / 2
  for (let step = 1; ; step++) {
    const kept = whole.filter((_, index) => index % step === 0)
    if (kept.every((label, index) => index === 0 || room(kept[index - 1] ?? label, label) >= LABEL_GAP))
      return kept
  }
}
