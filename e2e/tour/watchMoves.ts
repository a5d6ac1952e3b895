declare global {
  interface Window {
    moves: string[]
  }
}

/** Missing in the browser's own types. */
interface LayoutShift extends PerformanceEntry {
  /** Or a change of the window's size: who presses something expects the page to change. */
  hadRecentInput: boolean
  sources: { node: Node | null; previousRect: DOMRect; currentRect: DOMRect }[]
}

/**
 * Notes the controls that were drawn in one place and then stand in another, though nobody has touched anything.
 * What slides by a transform or scrolls doesn't count. It runs in the page, so it uses nothing from outside itself.
 */
export function watchMoves() {
  const CONTROLS = 'a, button, input, [tabindex="0"], [role=button], [role=tab], [role=radio], [role=link]'
  window.moves = []
  new PerformanceObserver((list) => {
    for (const shift of list.getEntries() as LayoutShift[]) {
      if (shift.hadRecentInput) continue
      for (const { node, previousRect: from, currentRect: to } of shift.sources) {
        if (!(node instanceof Element)) continue
        const control = node.matches(CONTROLS) ? node : node.querySelector(CONTROLS)
        // Sideways a control gives way to the longer name of another asset.
        const way = Math.round(to.y - from.y)
        if (way !== 0 && control?.checkVisibility() && !control.closest('[inert]'))
          window.moves.push(`${control.textContent.slice(0, 40) || control.ariaLabel} by ${way}`)
      }
    }
  }).observe({ type: 'layout-shift' })
}
