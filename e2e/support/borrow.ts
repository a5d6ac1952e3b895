import type { App } from './journey.ts'

export const FIRST = '7f3c1a52-9b0e-4d6a-8c21-5e2f6d7a9b10'
export const anna = { signedInAs: 'anna@example.com' }
export const hugo = { signedInAs: 'hugo@example.com' }

/** With the authenticator on, nothing asks for it in the middle of the journey. */
export async function start({ sandbox, open }: App, user: { signedInAs: string }, path: string) {
  await sandbox('PATCH', `users/${user.signedInAs}`, { tfa: 'totp' })
  await open(path)
}

/** Adds an asset to the collateral, by its row. */
export async function pledge({ press, field, confirm }: App, row: RegExp, amount: string) {
  await press(row)
  await field().fill(amount)
  await confirm('Add Collateral')
}

/** Takes the credit line on offer, up to the last button. */
export async function agree({ page }: App) {
  await page.getByTestId('borrow-open-credit-line-button-submit').click()
  await page.getByRole('checkbox').click()
}

export const balances = async ({ sandbox }: App, user: { signedInAs: string }) =>
  (await sandbox<{ balances: Record<string, string> }>('GET', `users/${user.signedInAs}`)).balances

/** As from another phone. */
export async function changeElsewhere({ sandbox }: App, change: object) {
  const { credit_lines } = await sandbox<{ credit_lines: { id: string }[] }>('GET', 'users/hugo@example.com')
  await sandbox('PATCH', 'users/hugo@example.com', {
    credit_lines: credit_lines.map((line) => (line.id === FIRST ? { ...line, ...change } : line)),
  })
}
