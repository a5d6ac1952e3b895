/**
 * A browser goes back only after a while. The router waits 100 ms for it; later it would take its own step for one
 * by the browser's button, and undo what the app has opened since. So it hears of each step at once, and what it
 * writes into the history waits until the browser has followed.
 */
export function installHistory(): void {
  const { history } = window
  const go = history.go.bind(history)
  const waiting: (() => void)[] = []
  let goes = false

  function inTurn(order: () => void) {
    waiting.push(order)
    proceed()
  }
  function proceed() {
    while (!goes && waiting.length) waiting.shift()?.()
  }

  for (const name of ['pushState', 'replaceState'] as const) {
    const write = history[name].bind(history)
    history[name] = (...given) => inTurn(() => write(...given))
  }
  history.go = (steps) => {
    inTurn(() => {
      goes = true
      go(steps)
    })
    window.dispatchEvent(new PopStateEvent('popstate'))
  }
  window.addEventListener('popstate', (event) => {
    if (!goes || !event.isTrusted) return
    event.stopImmediatePropagation()
    goes = false
    proceed()
  })
}
