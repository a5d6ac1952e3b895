/** Durations in milliseconds. Figures change at once, nothing bounces. */
export const motion = {
  /** Fades, and the way back from a press */
  fast: 150,
  /** Labels, borders, switches */
  normal: 200,
  /** The surface under a header */
  header: 250,
  /** Backdrop of a sheet */
  sheet: 350,
  /** A skeleton's breath, one turn of the loader */
  slow: 2000,
} as const
