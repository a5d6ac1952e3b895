import type { App } from './journey.ts'
import { requestSteps } from './requestSteps.ts'

/** What the card's journeys do again and again, as this user. */
export function cardSteps({ page, sandbox, open }: App, name: string) {
  const user = `users/${name}@example.com`
  const button = (label: string | RegExp) => page.getByRole('button', { name: label, exact: true })

  return {
    ...requestSteps(sandbox),
    button,
    press: (label: string | RegExp) => button(label).click(),
    sees: (text: string) => page.getByText(text, { exact: true }).filter({ visible: true }).first().waitFor(),
    account: () => sandbox<{ cards: { status: string; pin: string | null; wallet: string }[] }>('GET', user),
    change: (change: object) => sandbox('PATCH', user, change),

    /** With the authenticator on, so that the offer of it does not come in between. */
    async start(path: string) {
      await sandbox('PATCH', user, { tfa: 'totp' })
      await open(path)
    },

    async closeAlert(text: string) {
      await page
        .getByRole('alertdialog')
        .filter({ hasText: text })
        .getByRole('button', { name: 'OK' })
        .click()
    },

    /** One step of the questionnaire. */
    async answer(role: 'radio' | 'checkbox', ...names: string[]) {
      for (const name of names) await page.getByRole(role, { name }).click()
      await button('Next').click()
    },

    async agree(count = 4) {
      const boxes = page.getByRole('checkbox', { checked: false })
      for (let ticked = 0; ticked < count; ticked++) await boxes.first().click({ position: { x: 12, y: 18 } })
    },
  }
}
