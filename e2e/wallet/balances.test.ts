/*
 * Checks what the wallet shows while its summary is late or unreadable. The sandbox supplies
 * altered balances or a broken answer, and the journeys follow the screen from the old or missing
 * value to the fresh one.
 */
import assert from 'node:assert/strict'

import { journey } from '../support/journey.ts'

const user = 'ben@example.com'

journey(
  'shows the last balances while the fresh ones are on their way',
  { signedInAs: user },
  async ({ page, open, phone, sandbox, hold }) => {
    await open('/wallet')
    await page.getByText('€48,510').first().waitFor()
    // The restart can only restore what has been stored, so wait until the total is written.
    await page.waitForFunction(() => localStorage.getItem('data')?.includes('"total_value"'))

    await sandbox('PATCH', `users/${user}`, { balances: { EUR: '2600' } })
    // Held back before the start, the new answer cannot overtake the old total. Once released,
    // €100 more in EUR turns €48,510 into €48,610.
    const release = await hold('wallet/summary')
    // A start through a link restores them like any other.
    await phone('start', { type: 'link', url: 'velmo://wallet' })
    await page.getByText('€48,510').first().waitFor()
    release()
    await page.getByText('€48,610').first().waitFor()
  },
)

journey(
  'ends the loading when the balances cannot be read, and recovers with the next answer',
  { signedInAs: user },
  async ({ page, open, sandbox, press, sees, back }) => {
    await sandbox('POST', 'answers', { path: 'wallet/summary', times: 0, body: {} })
    await open('/wallet')
    await page.getByText('N/A').first().waitFor()
    // This count does not wait, so it comes after N/A is on screen.
    assert.equal(await page.getByText('€0', { exact: true }).count(), 0)
    // Nor is there nothing to withdraw.
    await press('Withdraw')
    await sees(/^Oops! Something went wrong/)

    await sandbox('DELETE', 'answers')
    await page.evaluate(() => window.phone.send({ type: 'background' }))
    await page.evaluate(() => window.phone.send({ type: 'foreground' }))
    await sees('0.52 BTC')
    await back()
    await page.getByText('€48,510').first().waitFor()
  },
)
