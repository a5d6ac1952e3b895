export const idleTimeoutMs = 120_000
export const idleCheckIntervalMs = 5_000

// Wall-clock time: what passes in the background counts as idle.
let lastActivity = Date.now()

export function registerUserActivity(): void {
  lastActivity = Date.now()
}

/** For the start of every touch: takes note and leaves the touch to the control under the finger. */
export function registerUserActivityOnCapture(): false {
  registerUserActivity()
  return false
}

export function msSinceLastActivity(): number {
  return Date.now() - lastActivity
}
