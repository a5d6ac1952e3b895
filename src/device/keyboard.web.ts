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
  document.addEventListener('focusin', ({ target }) => {
    if (!shown && isTextField(target)) sendPhoneEvent({ type: 'keyboard', shown: true })
  })
  document.addEventListener('focusout', ({ target, relatedTarget }) => {
    // Between two fields the keyboard stays.
    if (shown && isTextField(target) && !isTextField(relatedTarget))
      sendPhoneEvent({ type: 'keyboard', shown: false })
  })
}

function isTextField(target: EventTarget | null) {
  return target instanceof Element && target.matches(textFields) && !target.closest('.phone-dialog')
}
