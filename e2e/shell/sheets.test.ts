/*
 * Exercises bottom sheets where timing, focus or navigation could leave them in a wrong state. The
 * statement settings serve for quick reopening and for keyboard use; a withdrawal confirmation
 * serves for what happens when a link or a logout comes from outside the sheet. Each journey waits
 * for a sheet's content to be detached, since a sheet on its way out is still in the document.
 */
import assert from 'node:assert/strict'

import type { Locator } from 'playwright-core'

import { type App, journey } from '../support/journey.ts'

const ben = { signedInAs: 'ben@example.com' }

journey('a sheet opens however soon after another was hidden', ben, async ({ page, open }) => {
  await open('/settings/statements')
  const format = page.getByTestId('statements-format-koinly')
  const period = page.getByTestId('statements-period-custom-period')
  await page.getByTestId('statements-period').click()
  await page.getByTestId('statements-period-all-time').click()

  // The last ones come while the first sheet is on its way down, and as it arrives.
  for (const frames of [0, 1, 2, 10, 21]) {
    await page.getByTestId('statements-format').click()
    // A trial click waits until the choice is visible, at rest and not covered, but does not press
    // it. The sheet has thus fully arrived before the gap is measured.
    await format.click({ trial: true })
    // Runs inside the page so that the gap is counted in animation frames; separate commands from
    // the test would add delays of their own. With 0 both clicks fall into the same task.
    await format.evaluate(async (choice: HTMLElement, gap) => {
      choice.click()
      for (let frame = 0; frame < gap; frame++) await new Promise(requestAnimationFrame)
      // A click from script reaches the opener even while the first sheet still covers it.
      document.querySelector<HTMLElement>('[data-testid=statements-period]')?.click()
    }, frames)
    await format.waitFor({ state: 'detached' })
    await period.click({ trial: true })
    // Presses near the top of the page, outside the sheet, to close it before the next round.
    await page.mouse.click(200, 40)
    await period.waitFor({ state: 'detached' })
  }
})

journey('a sheet is used and closed by keyboard, and gives the focus back', ben, async ({ page, open }) => {
  await open('/settings/statements')
  const opener = page.getByTestId('statements-period')
  const choices = page.getByTestId(/^statements-period-/)
  // Resolves once the given control is the one with focus, so a focus that moves after an
  // animation is waited for.
  const focused = (control: Locator) => control.and(page.locator(':focus')).waitFor()
  await opener.focus()
  await page.keyboard.press('Enter')
  await focused(page.getByRole('heading', { name: 'Choose Statement Period' }))

  // The heading has the focus at first, so three presses of Tab lead through the first three
  // choices in order.
  for (const choice of [0, 1, 2]) {
    await page.keyboard.press('Tab')
    await focused(choices.nth(choice))
  }
  await page.keyboard.press('Escape')
  await choices.first().waitFor({ state: 'detached' })
  await focused(opener)
})

/**
 * Goes as far as a confirmation that is ready to be pressed, without confirming, and returns its
 * rows so that the caller can watch them disappear.
 */
async function askToConfirm(app: App) {
  const { press, fill, button } = app
  await app.phone('send', { type: 'link', url: 'velmo://withdraw/crypto?currencyCode=btc' })
  await fill('Address', 'bc1q686d1f62588fcd269381285ded66541d7cfd1b')
  await fill('Amount', '0.02')
  await press('Withdraw')
  await button('Confirm').click({ trial: true })
  return app.page.getByTestId('withdrawal-confirmation-rows')
}

journey('a link closes a confirmation, also one that leads to the same screen', ben, async (app) => {
  await app.open()
  await app.page.getByTestId('home-total').waitFor()
  const confirmation = await askToConfirm(app)
  // Only the currency differs from the link that opened the form, so the screen stays the same and
  // the sheet cannot rely on a change of screen to be closed.
  await app.phone('send', { type: 'link', url: 'velmo://withdraw/crypto?currencyCode=eth' })
  await confirmation.waitFor({ state: 'detached' })
})

journey(
  'who signs out at the lock sees nothing of the sheet beneath it',
  { ...ben, phone: { biometrics: 'fingerprint', answers: { biometrics: 'Pass' } } },
  async (app) => {
    const { page, phone, open, press } = app
    await open()
    await press('Turn On Fingerprint')
    await page.getByTestId('home-total').waitFor()
    await askToConfirm(app)
    // Opening needed a passed prompt; from here on the prompt fails, which leaves the user at the
    // lock with Log Out to choose.
    await phone('set', { answers: { biometrics: 'Fail' } })
    await phone('send', { type: 'background' })
    await phone('send', { type: 'foreground' })
    await page.getByText('Log Out').click()

    // Started before the logout is confirmed and evaluated repeatedly in the page. It yields the
    // text of the first moment at which the cover is gone, so a sheet that shows only briefly is
    // caught too.
    const uncovered = page.waitForFunction(
      () => !document.querySelector('[data-testid=screen-cover]') && document.body.innerText,
    )
    await phone('answer', 'Log Out')
    assert.doesNotMatch(String(await (await uncovered).jsonValue()), /BTC/)
  },
)
