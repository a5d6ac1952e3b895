/*
 * Records what the app asks of a screen reader and, in a browser, does it with a live region and
 * the page's focus.
 */
import { inBrowser } from '@/device/preview/browser'
import { record } from '@/device/preview/calls'
import type { ScreenReader } from '@/device/screenReader'

let region: HTMLElement | undefined

export const screenReader: ScreenReader = {
  announce(text) {
    record('screenReader', 'announce', [text])
    if (!inBrowser) return
    // One hidden region, made at the first announcement, serves all later ones. It is clipped and
    // not `display: none`, which would hide it from screen readers too.
    if (!region) {
      region = document.createElement('div')
      region.setAttribute('aria-live', 'polite')
      region.style.cssText =
        'position: absolute; width: 1px; height: 1px; overflow: hidden; clip-path: inset(50%)'
      document.body.append(region)
    }
    region.textContent = text
  },
  focus(view) {
    record('screenReader', 'focus')
    // Who types somewhere already is not called away.
    if (!inBrowser || !(view instanceof HTMLElement) || document.activeElement !== document.body) return
    // A plain element takes no focus without a tabindex; -1 lets scripts focus it but keeps it out
    // of the Tab order.
    if (!view.hasAttribute('tabindex')) view.tabIndex = -1
    view.focus({ preventScroll: true })
  },
}
