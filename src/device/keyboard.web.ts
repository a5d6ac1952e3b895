import type { Keyboard } from '@/device/keyboard'
import { inBrowser } from '@/device/preview/browser'
import { onPhoneEvent, sendPhoneEvent } from '@/device/preview/events'

const textFields = 'textarea, [contenteditable], input:not([type=checkbox], [type=radio], [type=range])'
let shown = false

export const keyboard: Keyboard = {
  onShow: (f) => onPhoneEvent('keyboard', (event) => event.shown && f()),
  onHide: (f) => onPhoneEvent('keyboard', (event) => !event.shown && f()),
  dismiss() {
    if (inBrowser && document.activeElement instanceof HTMLElement) document.activeElement.blur()
  },
}

onPhoneEvent('keyboard', (event) => {
  shown = event.shown
})
if (inBrowser) {
  document.addEventListener('focusin', ({ target }) => follow(target))
  // Between two fields the keyboard stays.
  document.addEventListener('focusout', ({ relatedTarget }) => follow(relatedTarget))
}

function follow(focused: EventTarget | null) {
  const typing = focused instanceof Element && focused.matches(textFields)
  if (typing !== shown) sendPhoneEvent({ type: 'keyboard', shown: typing })
}
