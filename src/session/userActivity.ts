export const idleTimeoutMs = 120_000
export const idleCheckIntervalMs = 5_000

const now = () => ({ wall: Date.now(), steady: performance.now() })

let idle = 0
let lastLook = now()

export function registerUserActivity(): void {
  idle = 0
  lastLook = now()
}

/** For the start of every touch: takes note and leaves the touch to the control under the finger. */
export function registerUserActivityOnCapture(): false {
  registerUserActivity()
  return false
}

/** By whichever clock has gone further: the phone's can be set back, and the steady one rests while it sleeps. */
export function msSinceLastActivity(): number {
  const look = now()
  idle += Math.max(look.wall - lastLook.wall, look.steady - lastLook.steady)
  lastLook = look
  return idle
}
