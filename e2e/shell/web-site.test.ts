/*
 * Runs the app with its platform set to web: the token in the hash must be gone once the
 * two-factor page shows, and either answer must close the cookie banner.
 */
import assert from 'node:assert/strict'

import { journey } from '../support/journey.ts'

journey(
  'as a web site, the app keeps sign-in tokens out of the address and asks about cookies',
  { phone: { build: { platform: 'web' } } },
  async ({ page, open, press }) => {
    const banner = page.getByTestId('cookies-banner')
    await open('/callback#id_token=google-ben%40example.com')
    await page.getByText('Two-Factor Authentication').waitFor()
    assert.equal(await page.evaluate(() => window.location.hash), '')

    await press('Decline')
    await banner.waitFor({ state: 'detached' })
    // Declining lasts for one visit only: this start must show the banner again, or there is no
    // Accept to press.
    await open()
    await press('Accept')
    await banner.waitFor({ state: 'detached' })
    await open()
    await page.getByTestId('sign-in-screen').waitFor()
    // Counting does not wait, hence the sign-in screen is awaited first.
    assert.equal(await banner.count(), 0)

    await page.evaluate(() => {
      history.replaceState(history.state, '', '?__EXPO_ROUTER_key=a1&own=1')
      window.dispatchEvent(new Event('hashchange'))
    })
    await page.waitForFunction(() => location.search === '?own=1')
  },
)
