import assert from 'node:assert/strict'

import type { Page } from 'playwright-core'

import { journey, type App } from '../support/journey.ts'

/** Stands at the top of every tab. */
const signedInArea = (page: Page) => page.getByTestId('profile-button').first()
const answer = ({ alert }: App, choice: 'Pass' | 'Fail') => alert('Biometric Authentication', choice)

const setup = { signedInAs: 'ben@example.com', phone: { biometrics: 'fingerprint' } } as const

journey(
  'turns the lock on, leaves and comes back, is locked out by idling, and signs out',
  setup,
  async (app) => {
    const { page, phone, open, press, alert, button } = app
    await open()
    await press('Turn On Fingerprint')
    await answer(app, 'Pass')
    await signedInArea(page).waitFor()

    await phone('send', { type: 'background' })
    await page.getByTestId('screen-cover').waitFor()
    // Hidden from the eye, the balances are so from the screen reader too.
    await page.locator('[inert]').getByTestId('home-total').waitFor()
    await phone('send', { type: 'foreground' })
    await answer(app, 'Fail')
    await page.locator('[inert]').getByTestId('home-total').waitFor()
    await page.getByText('b***@example.com').waitFor()
    await press('Try Again')
    await answer(app, 'Pass')
    await page.getByTestId('screen-cover').waitFor({ state: 'detached' })
    await signedInArea(page).waitFor()

    const anHourOn = Date.now() + 3_600_000
    await phone('set', { date: new Date(anHourOn).toISOString() })
    await answer(app, 'Fail')
    await press('Log Out', 'link')
    await alert('log out', 'Log Out')
    await page.getByTestId('screen-cover').waitFor({ state: 'detached' })
    await button('Sign In').waitFor()
  },
)

journey('signs out whoever fails six times, restarts in between or not', setup, async (app) => {
  const { page, open, press, alert, button } = app
  await open()
  await press('Turn On Fingerprint')
  await answer(app, 'Pass')
  await signedInArea(page).waitFor()

  for (const failed of [0, 3]) {
    await open()
    for (let attempt = failed; attempt < (failed ? 5 : 3); attempt++) {
      if (attempt > failed) await press('Try Again')
      await answer(app, 'Fail')
      await page.getByTestId('biometric-lock-screen').waitFor()
      assert.equal(await signedInArea(page).count(), 0)
    }
  }
  await press('Try Again')
  await alert('Session expired. Please log in again.')
  await button('Sign In').waitFor()
})
