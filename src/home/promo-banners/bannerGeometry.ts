export const BANNER_INSET = 16
export const BANNER_GAP = 8
/** How much of the next banner shows. */
const PEEK = 16

/** How wide the banners of a list are, and the offsets at which it stops: every banner but the first in the middle. */
export function bannerGeometry(count: number, listWidth: number) {
  const width = listWidth - BANNER_INSET - (count === 1 ? BANNER_INSET : BANNER_GAP + PEEK)
  const offsets = Array.from({ length: count }, (_, index) =>
    index === 0 ? 0 : BANNER_INSET + index * (width + BANNER_GAP) - (listWidth - width) / 2,
  )
  return { width, offsets }
}
