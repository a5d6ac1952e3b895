import type { HostInstance } from 'react-native'

import type { Keyboard } from '@/device/keyboard'
import { inBrowser } from '@/device/preview/browser'
import { onPhoneEvent, sendPhoneEvent } from '@/device/preview/events'
import { settings } from '@/device/preview/settings'

const textFields = 'textarea, [contenteditable], input:not([type=checkbox], [type=radio], [type=range])'
let shown = false
let typing: Element | null = null
let pressingField = false

export const keyboard: Keyboard = {
  onShow: (f) => onPhoneEvent('keyboard', (event) => event.shown && f(settings().keyboardHeight)),
  onHide: (f) => onPhoneEvent('keyboard', (event) => !event.shown && f()),
  dismiss() {
    // On the phone a field keeps its tap to itself. Here the screen around it gets it too, as one beside the controls.
    if (pressingField) return
    if (inBrowser && document.activeElement instanceof HTMLElement) document.activeElement.blur()
  },
  // In the browser the page's elements are the app's views.
  focusedField: () => (shown && inBrowser ? (document.activeElement as HostInstance | null) : null),
}

onPhoneEvent('keyboard', (event) => {
  shown = event.shown
  if (inBrowser) drawKeyboard()
})
if (inBrowser) {
  window.addEventListener('pointerdown', ({ target }) => (pressingField = isTextField(target)), true)
  for (const release of ['mouseup', 'touchend', 'touchcancel', 'dragend']) {
    window.addEventListener(release, () => (pressingField = false))
  }
  document.addEventListener('focusin', ({ target }) => {
    if (!isTextField(target)) return
    typing = document.activeElement
    if (!shown) sendPhoneEvent({ type: 'keyboard', shown: true })
  })
  // A field that is taken from the page loses the focus without a word.
  new MutationObserver(() => {
    if (typing && !typing.isConnected && !isTextField(document.activeElement)) {
      typing = null
      sendPhoneEvent({ type: 'keyboard', shown: false })
    }
  }).observe(document, { childList: true, subtree: true })
  document.addEventListener('focusout', ({ target, relatedTarget }) => {
    // Between two fields the keyboard stays.
    if (shown && isTextField(target) && !isTextField(relatedTarget))
      sendPhoneEvent({ type: 'keyboard', shown: false })
  })
}

function isTextField(target: EventTarget | null) {
  return target instanceof Element && target.matches(textFields) && !target.closest('.phone-dialog')
}

function drawKeyboard() {
  document.querySelector('.phone-keyboard')?.remove()
  const { keyboardHeight } = settings()
  if (!shown || keyboardHeight === 0) return
  const panel = document.createElement('div')
  panel.className = 'phone-keyboard'
  panel.style.cssText = `position: fixed; inset: auto 0 0; height: ${keyboardHeight}px; z-index: 9999; background: #8E9196`
  // A press on a key leaves the focus where it is.
  panel.onmousedown = (event) => event.preventDefault()
  document.body.append(panel)
}
