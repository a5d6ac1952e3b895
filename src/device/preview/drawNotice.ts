import { inBrowser } from '@/device/preview/browser'
import { phoneColors } from '@/device/preview/colors'

/** How long a notification stays over the page before it is only in the system's list. */
const shownFor = 8000
let notice: HTMLElement | undefined

/** Draws a notification over the page. It is in the top layer, above the app's own modals. */
export function drawNotice({ title, body }: { title: string; body: string }, tapped: () => void): void {
  if (!inBrowser) return
  notice?.remove()
  const button = document.createElement('button')
  notice = button
  button.type = 'button'
  button.popover = 'manual'
  button.dataset.notice = ''
  button.style.cssText = css
  button.style.colorScheme = phoneColors()
  const heading = document.createElement('strong')
  heading.textContent = title
  const text = document.createElement('span')
  text.textContent = body
  button.append(heading, text)
  button.addEventListener('click', () => {
    button.remove()
    tapped()
  })
  document.body.append(button)
  button.showPopover()
  setTimeout(() => button.remove(), shownFor)
}

export const removeNotice = () => notice?.remove()

const css = `
position: fixed; inset: 28px 12px auto; width: auto; padding: 14px 18px; display: grid; gap: 2px; border: 0;
border-radius: 20px; background: light-dark(#fff, #2b2e34); color: light-dark(#16181d, #f2f3f5); text-align: start;
font: 14px/1.4 system-ui, sans-serif; box-shadow: 0 8px 32px rgb(0 0 0 / .28); cursor: pointer; overflow-wrap: anywhere`
