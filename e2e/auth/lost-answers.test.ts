import assert from 'node:assert/strict'

import { eventually } from '../support/eventually.ts'
import { journey, type App } from '../support/journey.ts'
import { settingsSteps } from '../support/settings.ts'

/** The server acts, and nobody hears of it. */
const loseAnswer = ({ sandbox }: App, path: string) =>
  sandbox('POST', 'answers', { path, act: true, status: 500 })

journey('a sign-in whose answer is lost leads home, or leaves nothing behind', {}, async (app) => {
  const { page, open, phone, sandbox } = app
  const { control, field, press } = settingsSteps(app)
  const signIn = async (email: string) => {
    await field('sign-in-input-email').fill(email)
    await field('sign-in-input-password').fill('Secret-pass-1')
    await press('sign-in-button-submit')
  }
  const enterCode = async (email = 'ben@example.com') => {
    const { code } = await sandbox<{ code: string }>('GET', `users/${email}/totp`)
    await control('tfa-input-code').fill(code)
  }

  await open()
  await page.getByRole('button', { name: 'Sign In' }).click()
  await signIn('ben@example.com')
  await control('tfa-input-code').waitFor()
  await loseAnswer(app, 'login/tfa')
  await sandbox('POST', 'answers', { path: 'next/initialize', status: 500 })
  await enterCode()
  await page.getByRole('alertdialog').waitFor()
  await phone('answer', 'OK')
  await control('sign-in-screen').waitFor()
  await open()
  await page.getByRole('button', { name: 'Sign In' }).click()

  await signIn('ben@example.com')
  await control('tfa-input-code').waitFor()
  await loseAnswer(app, 'login/tfa')
  await enterCode()
  await press('profile-button')
  await press('settings-button-logout')
  await phone('answer', 'Log Out')

  await page.getByRole('button', { name: 'Sign In' }).click()
  // Who leaves before the answer stays out, too: they may hand the phone on.
  await sandbox('PATCH', 'users/anna@example.com', { tfa: 'totp' })
  await signIn('anna@example.com')
  await control('tfa-input-code').waitFor()
  await sandbox('POST', 'answers', { path: 'login/tfa', delay: 10_000 })
  const sending = page.waitForRequest(/login\/tfa/)
  await enterCode('anna@example.com')
  const sent = await sending
  const givenUp = page.waitForEvent('requestfailed', (request) => request === sent)
  await phone('send', { type: 'back' })
  await givenUp
  await open()

  await page.getByRole('button', { name: 'Sign In' }).click()
  await signIn('cara@example.com')
  await control('activate-account-input-code').waitFor()
  await loseAnswer(app, 'account/activate')
  await control('activate-account-input-code').fill('730518')
  await control('banner-kyc').waitFor()
})

journey(
  'the settings show what a lost answer has changed, and what has changed elsewhere',
  { signedInAs: 'emil@example.com' },
  async (app) => {
    const { page, phone, sandbox } = app
    const { control, field, press, answer, back, sent, openSettings } = settingsSteps(app)
    const change = (tfa: string) => sandbox('PATCH', 'users/emil@example.com', { tfa })
    await sandbox('POST', 'sessions', { user: 'emil@example.com' })

    await openSettings()
    await press('settings-item-sessions')
    await page.getByRole('button', { name: 'Terminate Session' }).click()
    await loseAnswer(app, 'active-sessions/terminate')
    await page.getByRole('button', { name: 'Confirm' }).click()
    await page.getByRole('alertdialog').waitFor()
    await phone('answer', 'OK')
    await control('sessions-button-terminate-all').waitFor({ state: 'detached' })
    // Until then the way back only closes the sheet.
    await page.getByRole('button', { name: 'Confirm' }).waitFor({ state: 'detached' })
    await back()

    await press('settings-item-password')
    await field('change-password-input-current').fill('Secret-pass-1')
    await field('change-password-input-new').fill('Blue-river-42')
    await loseAnswer(app, 'change-password')
    await press('change-password-button-submit')
    await answer('Something went wrong')
    await press('change-password-button-submit')
    await answer('your previous attempt went through')

    await field('change-password-input-current').fill('Blue-river-42')
    await field('change-password-input-new').fill('Blue-river-43')
    await change('totp')
    await press('change-password-button-submit')
    await answer('valid 6-digit 2FA code')
    await field('change-password-input-token').waitFor()
    await change('disabled')
    await press('change-password-button-submit')
    await answer('Password Changed')
    assert.equal((await sent('change-password')).length, 4)

    await press('settings-link-delete-account')
    await loseAnswer(app, 'account/delete')
    await press('delete-account-button-confirm')
    await page.getByRole('button', { name: 'Sign In' }).waitFor()
    await eventually(async () =>
      assert.equal(
        await page.evaluate(() => localStorage.getItem('data') ?? localStorage.getItem('secure.x-vl-sid')),
        null,
      ),
    )
  },
)
