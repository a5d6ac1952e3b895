import { installClock } from '@/device/preview/clock'
import { installHistory } from '@/device/preview/history'
import { phone } from '@/device/preview/phone'
import type { Phone } from '@/device/preview/types'
import { BAR_HEIGHT } from '@/device/windowMetrics.web'

declare global {
  interface Window {
    phone: Phone
  }
}

installClock()
installHistory()
window.phone = phone

// A press on a button leaves the focus in the text field, as on the phone. Otherwise the field's blur would start
// a check or move the button first, and the press would be lost.
document.addEventListener('mousedown', (event) => {
  const { target } = event
  if (!(target instanceof Element) || target.closest('input, textarea, select, [contenteditable]')) return
  if (target.closest('[tabindex]')) event.preventDefault()
})

// The framework's browser side takes the space bar for buttons alone.
document.addEventListener('keydown', (event) => {
  const { key, target, repeat } = event
  if (key !== ' ' || !(target instanceof HTMLElement)) return
  if (!target.matches('[role=checkbox], [role=radio], [role=switch]')) return
  event.preventDefault()
  if (!repeat) target.click()
})

// Where the app corrects what was typed, a browser sends the caret to the end. On the phone it stays in its place.
let typed = { text: '', behindCaret: 0 }
const caretOf = ({ value, selectionEnd }: HTMLInputElement) => selectionEnd ?? value.length
document.addEventListener(
  'input',
  ({ target }) => {
    if (target instanceof HTMLInputElement)
      typed = { text: target.value, behindCaret: target.value.length - caretOf(target) }
  },
  true,
)
window.addEventListener('input', ({ target }) => {
  if (!(target instanceof HTMLInputElement) || target.value === typed.text || typed.behindCaret === 0) return
  const caret = Math.max(0, target.value.length - typed.behindCaret)
  target.setSelectionRange(caret, caret)
})

// The phone's status bar and gesture strip. The safe areas are read off an element with this style.
const insets = document.createElement('style')
insets.textContent = `[style*=safe-area-inset-top] { padding: ${BAR_HEIGHT}px 0 !important }`
document.head.append(insets)

// Who moves through the page by keyboard sees where they are. Text fields show it by their border.
const focusRing = document.createElement('style')
focusRing.textContent = `
[tabindex]:not(input, textarea):focus-visible { outline: 2px solid #3F93B3; outline-offset: 2px }
[tabindex="-1"]:focus-visible, [data-touched] :focus-visible { outline: none !important }`
document.head.append(focusRing)

// A press moves no focus here, so the browser would take the focus that a dialog gives for the keyboard's.
const root = document.documentElement
document.addEventListener('pointerdown', () => root.toggleAttribute('data-touched', true), true)
document.addEventListener('keydown', () => root.toggleAttribute('data-touched', false), true)

// Around a row that fills its card the ring would be cut off: there it runs inside.
document.addEventListener('focusin', ({ target }) => {
  if (target instanceof HTMLElement) target.style.outlineOffset = hasRoomAround(target) ? '' : '-2px'
})

function hasRoomAround(element: HTMLElement): boolean {
  let frame = element.parentElement
  while (frame && getComputedStyle(frame).overflow === 'visible') frame = frame.parentElement
  if (!frame) return true
  const [inner, outer] = [element.getBoundingClientRect(), frame.getBoundingClientRect()]
  return (
    inner.left - outer.left >= 4 &&
    outer.right - inner.right >= 4 &&
    inner.top - outer.top >= 4 &&
    outer.bottom - inner.bottom >= 4
  )
}
