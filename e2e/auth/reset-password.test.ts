import { journey, type App } from '../support/journey.ts'

async function mailedLink(email: string, { sandbox }: App) {
  const { mail } = await sandbox<{ mail: { link: string }[] }>('GET', `mail?to=${email}`)
  return mail[0]?.link ?? ''
}

async function choosePassword(password: string, { page }: App) {
  await page.getByTestId('setup-password-input-password').locator('input').fill(password)
  await page.getByTestId('setup-password-button-submit').click()
}

async function signIn(email: string, password: string, { page }: App) {
  await page.getByTestId('sign-in-input-email').locator('input').fill(email)
  await page.getByTestId('sign-in-input-password').locator('input').fill(password)
  await page.getByTestId('sign-in-button-submit').click()
}

journey('from a forgotten password back to the home tab', {}, async (app) => {
  const { page, sandbox, phone, open, hold } = app
  const sendAddress = async () => {
    await page.getByTestId('reset-password-input-email').locator('input').fill(' anna@example.com')
    await page.getByTestId('reset-password-button-submit').click()
  }
  const askForLink = async () => {
    await sendAddress()
    await page.getByText('A link to reset the password has been sent to anna@example.com').last().waitFor()
  }
  await open()
  await page.getByRole('button', { name: 'Sign In' }).click()
  await page.getByText('Forgot password?').click()
  const answer = await hold('reset-password/request')
  await sendAddress()
  // Who has gone back meanwhile stays there.
  await phone('send', { type: 'back' })
  const answered = page.waitForResponse(/reset-password\/request/)
  answer()
  await answered
  await page.getByText('Forgot password?').click()
  await askForLink()

  await sandbox('POST', 'clock', { advance: 3601 })
  await phone('send', { type: 'link', url: await mailedLink('anna@example.com', app) })
  await page.getByText('Password Reset Link Expired').waitFor()
  await phone('answer', 'OK')
  await askForLink()

  // After an answer that was lost the same link opens once more.
  await sandbox('POST', 'answers', { path: 'reset-password/verify', act: true, status: 500 })
  await phone('send', { type: 'link', url: await mailedLink('anna@example.com', app) })
  await page.getByTestId('reset-password-input-email').waitFor()
  await phone('send', { type: 'link', url: await mailedLink('anna@example.com', app) })
  await choosePassword('password', app)
  await page.getByText('You have entered an easy-to-guess wordlist password').waitFor()
  await phone('answer', 'OK')
  await sandbox('POST', 'answers', { path: 'set-new', act: true, status: 500 })
  await choosePassword(' Blue-river-42 ', app)
  await page.getByRole('alertdialog').waitFor()
  await phone('answer', 'OK')
  // The link is used up by now. Who does not trust the new password may ask for another.
  await choosePassword('Blue-river-42', app)
  await page.getByText('Your password reset link has expired').waitFor()
  await phone('answer', 'OK')
  await askForLink()
  await phone('send', { type: 'link', url: await mailedLink('anna@example.com', app) })
  await sandbox('POST', 'answers', { path: 'set-new', act: true, status: 500 })
  await choosePassword('Blue-river-42', app)
  await page.getByRole('alertdialog').waitFor()
  await phone('answer', 'OK')
  await choosePassword('Blue-river-42', app)
  await phone('answer', 'Log In')
  await signIn('anna@example.com', 'Blue-river-42', app)
  await page.getByTestId('tfa-required-screen-button-cancel').click()
  await page.getByTestId('profile-button').first().waitFor()
})

journey('a link that starts the app, with a second factor', {}, async (app) => {
  const { page, sandbox, phone, open } = app
  await open()
  await page.getByTestId('start-screen').waitFor()
  await phone('start', { type: 'link', url: 'velmo://reset-password?token=invented' })
  await page.getByTestId('reset-password-input-email').locator('input').fill('ben@example.com')
  await page.getByTestId('reset-password-button-submit').click()
  await page.getByTestId('reset-password-sent-screen').waitFor()

  await phone('start', { type: 'link', url: await mailedLink('ben@example.com', app) })
  await page.getByTestId('tfa-input-code').waitFor()
  await sandbox('POST', 'clock', { advance: 16 * 60 })
  await page.getByTestId('tfa-input-code').fill('123456')
  await page.getByText('Please start over').waitFor()
  await phone('answer', 'OK')
  await page.getByTestId('reset-password-input-email').waitFor()

  await phone('send', { type: 'link', url: await mailedLink('ben@example.com', app) })
  const { code } = await sandbox<{ code: string }>('GET', 'users/ben@example.com/totp')
  await page.getByTestId('tfa-input-code').fill(code)
  await choosePassword('Blue-river-42', app)
  await page.getByRole('button', { name: 'Log In' }).click()
  await signIn('ben@example.com', 'Blue-river-42', app)
  await page.getByText('Two-Factor Authentication').waitFor()
})
