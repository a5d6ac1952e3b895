import assert from 'node:assert/strict'

import { eventually } from '../support/eventually.ts'
import { journey, type App } from '../support/journey.ts'
import { settingsSteps } from '../support/settings.ts'

/** The server acts, and nobody hears of it. */
const loseAnswer = ({ sandbox }: App, path: string) =>
  sandbox('POST', 'answers', { path, act: true, status: 500 })

journey('a sign-in whose answer is lost leads home, or leaves nothing behind', {}, async (app) => {
  const { page, sandbox, open, press, fill, alert, back, field } = app
  const signIn = async (email: string) => {
    await fill('Email Address', email)
    await fill('Password', 'Secret-pass-1')
    await press('Sign In')
  }
  const enterCode = async (email = 'ben@example.com') => {
    const { code } = await sandbox<{ code: string }>('GET', `users/${email}/totp`)
    await fill('Code input', code)
  }

  await open()
  await press('Sign In')
  await signIn('ben@example.com')
  await field('Code input').waitFor()
  await loseAnswer(app, 'login/tfa')
  await sandbox('POST', 'answers', { path: 'next/initialize', status: 500 })
  await enterCode()
  await alert(/./)
  await page.getByTestId('sign-in-screen').waitFor()
  await open()
  await press('Sign In')

  await signIn('ben@example.com')
  await field('Code input').waitFor()
  await loseAnswer(app, 'login/tfa')
  await enterCode()
  await press('Profile')
  await press('Log Out')
  await alert('log out', 'Log Out')

  await press('Sign In')
  // Who leaves before the answer stays out, too: they may hand the phone on.
  await sandbox('PATCH', 'users/anna@example.com', { tfa: 'totp' })
  await signIn('anna@example.com')
  await field('Code input').waitFor()
  await sandbox('POST', 'answers', { path: 'login/tfa', delay: 10_000 })
  const sending = page.waitForRequest(/login\/tfa/)
  await enterCode('anna@example.com')
  const sent = await sending
  const givenUp = page.waitForEvent('requestfailed', (request) => request === sent)
  await back()
  await givenUp
  await open()

  await press('Sign In')
  await signIn('cara@example.com')
  await field('Code input').waitFor()
  await loseAnswer(app, 'account/activate')
  await fill('Code input', '730518')
  await page.getByTestId('banner-kyc').waitFor()
})

journey(
  'the settings show what a lost answer has changed, and what has changed elsewhere',
  { signedInAs: 'emil@example.com' },
  async (app) => {
    const { page, sandbox, press, fill, alert, back, button, field, sent } = app
    const { openSettings } = settingsSteps(app)
    const change = (tfa: string) => sandbox('PATCH', 'users/emil@example.com', { tfa })
    await sandbox('POST', 'sessions', { user: 'emil@example.com' })

    await openSettings()
    await press('Sessions')
    await press(/^Terminate Session/)
    await loseAnswer(app, 'active-sessions/terminate')
    await press('Confirm')
    await alert(/./)
    await page.getByTestId('sessions-button-terminate-all').waitFor({ state: 'detached' })
    // Until then the way back only closes the sheet.
    await button('Confirm').waitFor({ state: 'detached' })
    await back()

    await press('Password')
    await fill('Current Password', 'Secret-pass-1')
    await fill('New Password', 'Blue-river-42')
    await loseAnswer(app, 'change-password')
    await press('Change')
    await alert('Something went wrong')
    await press('Change')
    await alert('your previous attempt went through')

    await fill('Current Password', 'Blue-river-42')
    await fill('New Password', 'Blue-river-43')
    await change('totp')
    await press('Change')
    await alert('valid 6-digit 2FA code')
    await field('2FA Code').waitFor()
    await change('disabled')
    await press('Change')
    await alert('Password Changed')
    assert.equal((await sent('change-password')).length, 4)

    await press('Delete Account', 'link')
    await loseAnswer(app, 'account/delete')
    await press('Delete Account')
    await button('Sign In').waitFor()
    await eventually(async () =>
      assert.equal(
        await page.evaluate(() => localStorage.getItem('data') ?? localStorage.getItem('secure.x-vl-sid')),
        null,
      ),
    )
  },
)
