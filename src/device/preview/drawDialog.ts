import { phoneColors } from '@/device/preview/colors'
import type { Question } from '@/device/preview/dialogs'

/**
 * Draws a dialog over the app, as a modal <dialog>: anything else would lose the focus to the app's own
 * modals. Returns the function that takes it away.
 */
export function drawDialog(
  question: Question,
  press: (choice: string) => void,
  type: (text: string) => void,
) {
  addStyle()
  const dialog = document.createElement('dialog')
  dialog.className = question.page === undefined ? 'phone-dialog' : 'phone-dialog phone-page'
  dialog.setAttribute('role', 'alertdialog')
  dialog.setAttribute('aria-label', question.title || question.message || question.service)
  dialog.dataset.service = question.service
  dialog.style.colorScheme = phoneColors()

  if (question.title) dialog.append(element('h2', question.title))
  if (question.message) dialog.append(element('p', question.message))
  if (question.page !== undefined) {
    const page = document.createElement('iframe')
    page.src = question.page
    page.title = question.title
    dialog.append(page)
  }
  if (question.text !== undefined) dialog.append(textField(question, question.text, type))

  const buttons = document.createElement('div')
  for (const choice of question.choices) {
    const button = element('button', choice)
    button.type = 'button'
    button.addEventListener('click', () => press(choice))
    buttons.append(button)
  }
  dialog.append(buttons)

  const dismiss = () => {
    if (question.dismiss !== undefined) press(question.dismiss)
  }
  dialog.addEventListener('cancel', (event) => {
    event.preventDefault()
    dismiss()
  })
  dialog.addEventListener('keydown', (event) => {
    if (event.key !== 'Escape') return
    // The browser closes a dialog by force on the second Escape unless this one is ours.
    event.preventDefault()
    swallowKeyUp()
    dismiss()
  })
  dialog.addEventListener('click', (event) => {
    if (event.target === dialog && !contains(dialog, event)) dismiss()
  })

  document.body.append(dialog)
  withoutFocusEvents(() => dialog.showModal())
  return () => {
    withoutFocusEvents(() => dialog.close())
    dialog.remove()
  }
}

function textField(question: Question, text: string, type: (text: string) => void) {
  const field = document.createElement('input')
  if (question.dates) {
    field.type = 'date'
    field.min = question.dates.min ?? ''
    field.max = question.dates.max ?? ''
  }
  field.value = text
  field.setAttribute('aria-label', question.title || question.service)
  field.addEventListener('input', () => type(field.value))
  return field
}

function element<K extends keyof HTMLElementTagNameMap>(tag: K, text: string): HTMLElementTagNameMap[K] {
  const node = document.createElement(tag)
  node.textContent = text
  return node
}

function contains(node: Element, { clientX, clientY }: MouseEvent) {
  const { left, right, top, bottom } = node.getBoundingClientRect()
  return clientX >= left && clientX <= right && clientY >= top && clientY <= bottom
}

/** The app's modals close on the key's release; this one belongs to the dialog. */
function swallowKeyUp() {
  const swallow = (event: KeyboardEvent) => {
    if (event.key !== 'Escape') return
    event.stopImmediatePropagation()
    window.removeEventListener('keyup', swallow, true)
  }
  window.addEventListener('keyup', swallow, true)
}

/** On the phone a text field keeps its focus under a dialog, so the app hears nothing of the browser's moving it. */
function withoutFocusEvents(move: () => void) {
  const names = ['focus', 'blur', 'focusin', 'focusout']
  const stop = (event: Event) => event.stopImmediatePropagation()
  for (const name of names) window.addEventListener(name, stop, true)
  move()
  for (const name of names) window.removeEventListener(name, stop, true)
}

function addStyle() {
  if (document.getElementById('phone-style')) return
  const style = document.createElement('style')
  style.id = 'phone-style'
  style.textContent = css
  document.head.append(style)
}

const css = `
.phone-dialog {
  box-sizing: border-box; width: calc(100vw - 64px); max-width: 480px; max-height: calc(100vh - 64px); margin: auto;
  padding: 24px; border: 0; border-radius: 28px; overflow: auto; overscroll-behavior: contain;
  background: light-dark(#fff, #000); color: light-dark(#000, #fff); box-shadow: 0 0 0 1px light-dark(transparent, #343434);
  font: 14px/1.4 fivo-regular, system-ui, sans-serif; text-wrap: pretty;
}
.phone-dialog::backdrop { background: rgb(0 0 0 / .35) }
.phone-dialog h2 {
  margin: 0 0 12px; font: 500 20px/1.2 fivo-medium, system-ui, sans-serif; letter-spacing: -.01em; overflow-wrap: anywhere;
}
.phone-dialog p { margin: 0; color: #888a8d; white-space: pre-wrap; overflow-wrap: anywhere }
.phone-dialog input {
  box-sizing: border-box; width: 100%; height: 48px; margin: 12px 0 0; padding: 0 12px; font: inherit; color: inherit;
  background: transparent; border: 1px solid #888a8d; border-radius: 8px;
}
.phone-dialog > div { display: flex; flex-wrap: wrap; justify-content: flex-end; gap: 0 8px; margin: 12px -8px -12px }
.phone-dialog button {
  min-height: 44px; padding: 0 8px; border: 0; border-radius: 8px; background: transparent; color: inherit;
  font: 500 14px/1.4 fivo-medium, system-ui, sans-serif; cursor: pointer;
  user-select: none; /* leaves the cursor in the app's text field */
}
.phone-dialog button:active { opacity: .8 }
.phone-dialog button:focus-visible { outline: 2px solid #3f93b3 }
.phone-page[open] {
  display: flex; flex-direction: column; width: 100vw; max-width: none; height: 100vh; max-height: none;
  border-radius: 0; padding: 24px 12px;
}
.phone-page h2 { margin: 8px; font-size: 12px }
.phone-page iframe { flex: 1; border: 0; border-radius: 16px; background: #fff }
`
