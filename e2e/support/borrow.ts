import type { Locator, Page } from 'playwright-core'

import type { App } from './journey.ts'
import { requestSteps } from './requestSteps.ts'

export const FIRST = '7f3c1a52-9b0e-4d6a-8c21-5e2f6d7a9b10'
export const anna = { signedInAs: 'anna@example.com' }
export const hugo = { signedInAs: 'hugo@example.com' }

// Pages under the one in front stay in the document, and a sheet comes after all of them.
const inFront = (found: Locator) => found.filter({ visible: true }).last()
export const button = (page: Page, name: string | RegExp) =>
  inFront(page.getByRole('button', { name, exact: true }))
export const text = (page: Page, words: string | RegExp) => inFront(page.getByText(words, { exact: true }))
export const field = (page: Page) => inFront(page.getByRole('textbox'))

/** With the authenticator on, nothing asks for it in the middle of the journey. */
export async function start({ sandbox, open }: App, user: { signedInAs: string }, path: string) {
  await sandbox('PATCH', `users/${user.signedInAs}`, { tfa: 'totp' })
  await open(path)
}

export const sent = ({ sandbox }: App, endpoint: string) =>
  requestSteps(sandbox).sent(`secured-financing/${endpoint}`)

export const balances = async ({ sandbox }: App, user: { signedInAs: string }) =>
  (await sandbox<{ balances: Record<string, string> }>('GET', `users/${user.signedInAs}`)).balances

/** As from another phone. */
export async function changeElsewhere({ sandbox }: App, change: object) {
  const { credit_lines } = await sandbox<{ credit_lines: { id: string }[] }>('GET', 'users/hugo@example.com')
  await sandbox('PATCH', 'users/hugo@example.com', {
    credit_lines: credit_lines.map((line) => (line.id === FIRST ? { ...line, ...change } : line)),
  })
}

export async function readAlert(page: Page, words: RegExp) {
  const alert = page.getByRole('alertdialog')
  await alert.getByText(words).waitFor()
  await alert.getByRole('button').click()
}

/** Presses Confirm in the sheet with that title, and waits until it has gone. */
export async function confirm(page: Page, title: string) {
  const heading = page.getByRole('heading', { name: title, exact: true })
  await heading.waitFor()
  await button(page, 'Confirm').click()
  await heading.waitFor({ state: 'hidden' })
}
