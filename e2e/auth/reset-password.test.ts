import { journey, type App } from '../support/journey.ts'

async function mailedLink(email: string, { sandbox }: App) {
  const { mail } = await sandbox<{ mail: { link: string }[] }>('GET', `mail?to=${email}`)
  return mail[0]?.link ?? ''
}

async function choosePassword(password: string, { press, fill }: App) {
  await fill('New Password', password)
  await press('Reset Password')
}

async function signIn(email: string, password: string, { press, fill }: App) {
  await fill('Email Address', email)
  await fill('Password', password)
  await press('Sign In')
}

journey('from a forgotten password back to the home tab', {}, async (app) => {
  const { page, sandbox, phone, open, hold, press, fill, alert, back } = app
  const sendAddress = async () => {
    await fill('Email Address', ' anna@example.com')
    await press('Reset Password')
  }
  const askForLink = async () => {
    await sendAddress()
    await page.getByText('A link to reset the password has been sent to anna@example.com').last().waitFor()
  }
  // The page below has a field of the same name.
  const forgetPassword = async () => {
    await press('Forgot password?', 'link')
    await page.getByTestId('reset-password-input-email').waitFor()
  }
  await open()
  await press('Sign In')
  await forgetPassword()
  const answer = await hold('reset-password/request')
  await sendAddress()
  // Who has gone back meanwhile stays there.
  await back()
  const answered = page.waitForResponse(/reset-password\/request/)
  answer()
  await answered
  await forgetPassword()
  await askForLink()

  await sandbox('POST', 'clock', { advance: 3601 })
  await phone('send', { type: 'link', url: await mailedLink('anna@example.com', app) })
  await alert('Password Reset Link Expired')
  await askForLink()

  // After an answer that was lost the same link opens once more.
  await sandbox('POST', 'answers', { path: 'reset-password/verify', act: true, status: 500 })
  await phone('send', { type: 'link', url: await mailedLink('anna@example.com', app) })
  await page.getByTestId('reset-password-input-email').waitFor()
  await phone('send', { type: 'link', url: await mailedLink('anna@example.com', app) })
  await choosePassword('password', app)
  await alert('You have entered an easy-to-guess wordlist password')
  await sandbox('POST', 'answers', { path: 'set-new', act: true, status: 500 })
  await choosePassword(' Blue-river-42 ', app)
  await alert(/./)
  // The link is used up by now. Who does not trust the new password may ask for another.
  await choosePassword('Blue-river-42', app)
  await alert('Your password reset link has expired')
  await askForLink()
  await phone('send', { type: 'link', url: await mailedLink('anna@example.com', app) })
  await sandbox('POST', 'answers', { path: 'set-new', act: true, status: 500 })
  await choosePassword('Blue-river-42', app)
  await alert(/./)
  await choosePassword('Blue-river-42', app)
  await press('Log In')
  await signIn('anna@example.com', 'Blue-river-42', app)
  await page.getByTestId('tfa-required-screen-button-cancel').click()
  await page.getByTestId('profile-button').first().waitFor()
})

journey('a link that starts the app, with a second factor', {}, async (app) => {
  const { page, sandbox, phone, open, press, fill, heading, alert } = app
  await open()
  await page.getByTestId('start-screen').waitFor()
  await phone('start', { type: 'link', url: 'velmo://reset-password?token=invented' })
  await fill('Email Address', 'ben@example.com')
  await press('Reset Password')
  await page.getByTestId('reset-password-sent-screen').waitFor()

  await phone('start', { type: 'link', url: await mailedLink('ben@example.com', app) })
  await page.getByTestId('tfa-input-code').waitFor()
  await sandbox('POST', 'clock', { advance: 16 * 60 })
  await fill('Code input', '123456')
  await alert('Please start over')
  await page.getByTestId('reset-password-input-email').waitFor()

  await phone('send', { type: 'link', url: await mailedLink('ben@example.com', app) })
  const { code } = await sandbox<{ code: string }>('GET', 'users/ben@example.com/totp')
  await fill('Code input', code)
  await choosePassword('Blue-river-42', app)
  await press('Log In')
  await signIn('ben@example.com', 'Blue-river-42', app)
  await heading('Two-Factor Authentication')
})
