const LARGEST = 32
const SMALLEST = 20

/** Widths of figures and of the marks between them, in ems of the widest of the app's fonts. */
const FIGURE = 0.66
const MARK = 0.34

/**
 * Wide totals are set smaller, so that they stay whole on one line for as long as they can be read. `fontScale`:
 * how much larger the phone draws every text.
 */
export function totalTextSize(total: string, width: number, fontScale = 1): number {
  const marks = total.match(/[.,\s]/g)?.length ?? 0
  const ems = (total.length - marks) * FIGURE + marks * MARK
  return Math.max(SMALLEST / fontScale, Math.min(LARGEST, Math.floor(width / (ems * fontScale))))
}
