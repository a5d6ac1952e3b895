import type { Locator } from 'playwright-core'

/** The set-up of a journey on the smallest phone, whose keyboard is drawn. */
export const smallPhone = { viewport: { width: 320, height: 640 }, phone: { keyboardHeight: 280 } }

/** Waits until the keyboard is up and a finger would reach the upper and the lower edge of a control. */
export async function inSight(control: Locator): Promise<void> {
  await control.page().locator('.phone-keyboard').waitFor()
  await control.page().waitForFunction(
    (element) => {
      if (!element) return false
      const { left, right, top, bottom } = element.getBoundingClientRect()
      return [top + 2, bottom - 2].every((y) => {
        const touched = document.elementFromPoint((left + right) / 2, y)
        // A disabled control lets the finger through to its own box.
        return element.contains(touched) || touched === element.parentElement
      })
    },
    await control.elementHandle(),
  )
}
