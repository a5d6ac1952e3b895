/** Counts whole seconds down to 0, and tells each one. */
export function createCountdown(seconds: number, onTick: (left: number) => void, onExpiry: () => void) {
  let timer: ReturnType<typeof setTimeout> | undefined

  function tick(left: number) {
    onTick(left)
    if (left === 0) onExpiry()
    else timer = setTimeout(() => tick(left - 1), 1000)
  }

  return {
    /** Stands still at the start. */
    reset() {
      clearTimeout(timer)
      onTick(seconds)
    },
    restart(from = seconds) {
      clearTimeout(timer)
      tick(from)
    },
  }
}
