/*
 * Covers the wallet overview: live balances, pending deposits, hidden amounts, the empty state and
 * the searchable currency list. Balances and payments are changed in the sandbox, then the app is
 * told to refresh or is sent away and brought back, and the screen has to follow. Settings made on
 * the way are checked again after the page is opened anew.
 */
import assert from 'node:assert/strict'
import { setTimeout as sleep } from 'node:timers/promises'

import { journey } from '../support/journey.ts'

const user = 'ben@example.com'

journey(
  'follows the balances, and hides small ones and all amounts for good',
  { signedInAs: user },
  async ({ page, sandbox, phone, open, sees, text }) => {
    await open('/wallet')
    await sees('0.52 BTC')
    await sandbox('PATCH', `users/${user}`, { balances: { BTC: '0.53' } })
    await phone('send', { type: 'refresh' })
    await sees('0.53 BTC')

    // What is under way follows too, also when the app was left meanwhile.
    const { public_id } = await sandbox<{ public_id: string }>('POST', 'payments', {
      user,
      currency: 'ETH',
      amount: '0.1',
    })
    await phone('send', { type: 'background' })
    await phone('send', { type: 'foreground' })
    await sees('Confirming (0/12)')
    await sandbox('PATCH', `payments/${public_id}`, { status: 'completed' })
    await phone('send', { type: 'refresh' })
    await text('Confirming (0/12)').waitFor({ state: 'detached' })

    // The toolbar follows into the header, and makes room for it again.
    await page.mouse.move(200, 500)
    // The wheel scrolls what lies under the pointer, hence the move before it. The way back up is
    // longer than the way down, so that it ends at the top.
    await page.mouse.wheel(0, 700)
    await page.getByTestId('profile-button').waitFor({ state: 'hidden' })
    await sees('Cardano')
    await text('Hide Small Balances').last().click()
    await text('Cardano').waitFor({ state: 'detached' })
    await page.mouse.wheel(0, -2000)
    await page.getByTestId('profile-button').waitFor()

    await page.getByRole('switch').click()
    await text('0.53 BTC').waitFor({ state: 'detached' })
    // Registered before the page opens, this runs ahead of the app's own scripts and looks at the
    // text in each animation frame. An amount that flashes up for a moment leaves its mark on the
    // body, where a check at the end would miss it.
    await page.addInitScript(() => {
      const watch = () => {
        // With 0.01 BTC more, worth €600, the total has risen from €48,510 to over €49,000. The
        // body may not exist yet in the first frames.
        if (/€49,|≈|\d BTC/.test(document.body?.innerText ?? '')) document.body.dataset.amount = 'seen'
        requestAnimationFrame(watch)
      }
      watch()
    })
    await open('/wallet')
    await sees('Bitcoin')
    await sees('************')
    assert.equal(await text('Cardano').count(), 0)
    assert.equal(await page.locator('body').getAttribute('data-amount'), null)

    // The change in value would tell them too.
    await text('Bitcoin').click()
    await sees('24h Change')
    assert.equal(await page.getByText(/^[+-]€/).count(), 0)
  },
)

journey(
  'introduces an empty wallet, and asks who the user is before any deposit',
  { signedInAs: 'dora@example.com' },
  async ({ page, open, sees, alert, text }) => {
    await open('/wallet')
    await text('Deposit Funds').click()
    // Any text will do for the alert; what counts is that closing it leaves the user on the
    // wallet.
    await alert(/./, 'Close')
    assert.equal(new URL(page.url()).pathname, '/wallet')

    await text('Skip Onboarding').click()
    await sees('Bitcoin')
    // Opened again, the wallet must remember that the introduction was skipped.
    await open('/wallet')
    await sees('Bitcoin')
    assert.equal(await page.getByText('Deposit Funds').count(), 0)
  },
)

// An error here ends the app on the phone.
journey('a list that is searched stands fast typing', { signedInAs: 'ben@example.com' }, async (app) => {
  const { page, phone, open } = app
  await open()
  await page.getByTestId('profile-button').first().waitFor()
  await phone('send', { type: 'link', url: 'velmo://wallet-currencies-list?type=deposit' })
  const field = page.getByTestId('wallet-currencies-list-screen').getByRole('searchbox')
  await field.click()
  const browser = await page.context().newCDPSession(page)
  // A processor slowed to a quarter gives renders time to overlap with the next keystrokes.
  await browser.send('Emulation.setCPUThrottlingRate', { rate: 4 })
  // The pauses run through cycles of 5 and 7, so no pair of typing speed and rest repeats within
  // 15 words. Emptying the field brings the whole list back each time.
  for (let word = 0; word < 15; word++) {
    await field.pressSequentially('abc', { delay: (word % 5) * 20 })
    await sleep(200)
    await field.fill('')
    await sleep((word % 7) * 40)
  }
  // A list that still renders shows that the app has survived.
  await page.getByText('Bitcoin').first().waitFor()
})
