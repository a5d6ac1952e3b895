import type { ViewStyle } from 'react-native'

export const cardShape = {
  width: '100%',
  maxWidth: 380,
  aspectRatio: 359 / 227,
  alignSelf: 'center',
  borderRadius: 18,
} as const satisfies ViewStyle

/** Before the first and after the last card of the strip. */
export const STRIP_INSET = 28
export const CARD_GAP = 8

/** At rest one card stands in the middle of the strip, and a little of each neighbour shows. */
export function stripGeometry(windowWidth: number) {
  const stripWidth = Math.min(windowWidth - 16, cardShape.maxWidth + 2 * STRIP_INSET)
  const itemWidth = stripWidth - 2 * STRIP_INSET
  return { stripWidth, itemWidth, interval: itemWidth + CARD_GAP }
}
