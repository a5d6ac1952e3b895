/*
 * Takes one account through sign-in, a deposit address, an exchange and a withdrawal, finding
 * controls by role and accessible name instead of test ids. The steps build on one another in a
 * single session, and waiting for a heading or a text marks the arrival of the next stage.
 * One-time codes come from the shared transfer helpers.
 */
import type { Page } from 'playwright-core'

import { journey } from '../support/journey.ts'
import { transferSteps } from '../support/transfers.ts'

const ben = 'ben@example.com'

/** As a screen reader finds things: by role and name, on the screen in front. */
function byName(page: Page) {
  // Screens and sheets beneath the front one may still be in the document. Leaving out what lies
  // inside an inert element, and what is invisible, keeps a name such as Withdraw from matching
  // twice. The exact option applies to strings; a regular expression matches as written, hence the
  // ^ in the patterns below.
  const find = (role: Parameters<Page['getByRole']>[0], name: string | RegExp) =>
    page.getByRole(role, { name, exact: true }).and(page.locator(':not([inert] *)')).filter({ visible: true })
  return {
    press: (name: string | RegExp, role: 'button' | 'link' | 'tab' = 'button') => find(role, name).click(),
    fill: (name: string, text: string) => find('textbox', name).fill(text),
    heading: (name: string | RegExp) => find('heading', name).waitFor(),
  }
}

journey('signs in, deposits, exchanges and withdraws by names alone', {}, async (app) => {
  const { page, open, text } = app
  const { press, fill, heading } = byName(page)
  const { mailed, totp } = transferSteps(app, ben)

  await open()
  await press('Sign In')
  await fill('Email Address', ben)
  await fill('Password', 'Secret-pass-1')
  await press('Sign In')
  await heading('Two-Factor Authentication')
  await fill('Code input', await totp())

  await press('Wallet', 'tab')
  await press('Deposit')
  await heading('Deposit')
  await press(/^BTC/)
  await heading('Select Network')
  await press(/^Bitcoin/)
  await heading('BTC Deposit')
  await press('Copy: Address')
  await press('Back')

  // On a slow phone the first list is still leaving when the second one opens.
  await page.addStyleTag({ content: '* { animation-duration: 2s !important }' })
  await press('Exchange', 'tab')
  await press(/^You Pay: USDC/)
  await press(/^BTC/)
  await press(/^You Receive/)
  await press(/^EUR/)
  await fill('You Pay', '0.01')
  await press('Exchange')
  await heading('Confirmation')
  await press('Confirm')
  await text('Exchange completed successfully').waitFor()

  await press('Wallet', 'tab')
  await press('Withdraw')
  await heading('Withdraw')
  await press(/^BTC/)
  await heading('Select Network')
  await press(/^Bitcoin/)
  await fill('Address', 'bc1q686d1f62588fcd269381285ded66541d7cfd1b')
  await fill('Amount', '0.02')
  await press('Withdraw')
  await heading('Confirm Withdrawal')
  await press('Confirm')
  await heading('Two-Factor Authentication')
  // A code is asked for anew here instead of reusing the one from sign-in, since one-time codes
  // expire.
  await fill('Code input', await totp())
  await heading('Please check your email')
  await fill('Code input', await mailed('withdrawal'))
  await text(/^Withdrawal Submitted/).waitFor()
})
