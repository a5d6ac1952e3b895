/** Parts of the surface's height from its top: fully there down to the first, gone from the second. */
export interface BlurLayer {
  opaqueUntil: number
  fadeUntil: number
}

/** Each reaches a little lower than the one before, so that the blur thins out towards the bottom edge. */
export const defaultBlurLayers: readonly BlurLayer[] = [
  { opaqueUntil: 0.54, fadeUntil: 0.76 },
  { opaqueUntil: 0.64, fadeUntil: 0.82 },
  { opaqueUntil: 0.74, fadeUntil: 0.88 },
  { opaqueUntil: 0.82, fadeUntil: 0.94 },
]

/** For surfaces that end where their content begins. */
export const edgeBlurLayers: readonly BlurLayer[] = [
  { opaqueUntil: 0.7, fadeUntil: 1 },
  { opaqueUntil: 0.75, fadeUntil: 1 },
  { opaqueUntil: 0.8, fadeUntil: 1 },
  { opaqueUntil: 0.85, fadeUntil: 1 },
]

export const flatLayer: BlurLayer = { opaqueUntil: 0.72, fadeUntil: 1 }

const STEPS = 8

/** The layer's alpha from top to bottom, without a visible edge at either end of the fade. */
export function fadeStops({ opaqueUntil, fadeUntil }: BlurLayer) {
  const fade = Array.from({ length: STEPS + 1 }, (_, index) => {
    const t = index / STEPS
    return { offset: opaqueUntil + (fadeUntil - opaqueUntil) * t, opacity: 1 - t * t * (3 - 2 * t) }
  })
  return [{ offset: 0, opacity: 1 }, ...fade]
}
