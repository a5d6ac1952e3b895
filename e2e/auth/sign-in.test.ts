import assert from 'node:assert/strict'

import type { Page } from 'playwright-core'

import { eventually } from '../support/eventually.ts'
import { journey } from '../support/journey.ts'

async function fillIn(page: Page, email: string) {
  await page.getByTestId('sign-in-input-email').locator('input').fill(email)
  await page.getByTestId('sign-in-input-password').locator('input').fill(' Secret-pass-1 ')
  await page.getByTestId('sign-in-button-submit').click()
}

journey(
  'signs in past a captcha, in German',
  {},
  async ({ page, sandbox, phone, open, press, alert, requests }) => {
    const logins = () => requests('account/login')
    const captchaIsOpen = () => page.getByRole('alertdialog').filter({ hasText: 'Language: de' }).waitFor()
    await sandbox('POST', 'answers', {
      path: 'account/login',
      status: 429,
      body: { error: { code: 'captcha_required', message: 'A captcha is required.' } },
    })

    await open()
    await press('Sign In')
    await page.getByTestId('sign-in-screen').getByTestId('language-selector-button').click()
    await page.getByText('Deutsch').click()
    await page.getByText('Sprache').waitFor()
    await press('Zurück')

    await fillIn(page, 'anna')
    await alert('Gib eine gültige E-Mail-Adresse ein.')
    assert.deepEqual(await logins(), [])

    await fillIn(page, ' anna@example.com')
    await captchaIsOpen()
    await phone('answer', 'Close')
    await page.getByTestId('sign-in-button-submit').click()
    await captchaIsOpen()
    assert.equal((await logins()).length, 1)
    await phone('answer', 'Solve', 'token-1')

    // Money without a second factor: the app says so a little later.
    await page.getByTestId('tfa-required-screen-button-cancel').click()
    await page.getByTestId('profile-button').first().waitFor()
    assert.deepEqual(
      (await logins()).map(({ status, body }) => [status, body.email, body.captcha_token]),
      [
        [429, 'anna@example.com', null],
        [200, 'anna@example.com', 'token-1'],
      ],
    )
  },
)

journey('signs in with a second factor and comes back after a restart', {}, async (app) => {
  const { page, sandbox, open, press, alert } = app
  await open()
  await press('Sign In')
  await fillIn(page, 'ben@example.com')

  const code = page.getByTestId('tfa-input-code')
  await code.fill('000000')
  await alert(/./)
  const totp = await sandbox<{ code: string }>('GET', 'users/ben@example.com/totp')
  await code.fill(totp.code.replace(/^.../, '$& '))
  await page.getByTestId('profile-button').first().waitFor()

  await open()
  await page.getByTestId('profile-button').first().waitFor()
})

journey(
  'whoever signs in after a failed launch sees nothing of the last user',
  { signedInAs: 'anna@example.com' },
  async ({ page, sandbox, phone, open, press, hold, within }) => {
    await open()
    await eventually(async () => assert.equal((await phone('state')).chat.user, '100101'))
    const notification = { title: 'Deposit', body: 'You got 0.01 BTC' }
    await phone('send', { type: 'push', message: { messageId: 'deposit', notification } })

    await sandbox('POST', 'answers', { path: 'next/initialize', status: 500 })
    await open()
    await press('Sign In')
    // Until then nobody knows whose account it is.
    await hold('next/initialize')
    await fillIn(page, 'gina@example.com')
    await within(page.getByTestId('home-total')).sees('€20,248.75')
    const { chat, notifications } = await phone('state')
    assert.deepEqual([chat.user, notifications], [undefined, []])
  },
)

journey(
  'an account that opens while a Google account is chosen keeps its place',
  { signedInAs: 'gina@example.com' },
  async ({ page, phone, open, press, hold, within, sent }) => {
    await open()
    await page.getByTestId('profile-button').first().waitFor()
    const tellAccount = await hold('next/initialize')
    await open()
    await page.getByRole('progressbar').first().waitFor()
    await phone('send', { type: 'link', url: 'velmo://sign-in' })
    await press('Continue with Google')
    tellAccount()
    await within(page.getByTestId('home-total')).sees('€20,248.75')
    await phone('answer', 'fred@example.com')
    // Time enough for a request.
    await page.waitForTimeout(500)
    assert.deepEqual(await sent('account/login/google'), [])
  },
)
