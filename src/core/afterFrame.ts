/** Takes a step once the next frame has been drawn, and `wait` milliseconds more. Gives the way to call it off. */
export function afterFrame(step: () => void, wait = 0): () => void {
  let timer: ReturnType<typeof setTimeout> | undefined
  // A frame's callback runs before that frame is drawn, a timer set in it afterwards.
  const frame = requestAnimationFrame(() => {
    timer = setTimeout(step, wait)
  })
  return () => {
    cancelAnimationFrame(frame)
    clearTimeout(timer)
  }
}
