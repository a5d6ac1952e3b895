import assert from 'node:assert/strict'

import { codeOf } from '../../sandbox/account/authenticator.ts'
import { inSight, smallPhone } from '../support/inSight.ts'
import { journey } from '../support/journey.ts'
import { readQrCode } from '../support/readQrCode.ts'
import { refusal } from '../support/requestSteps.ts'
import { settingsSteps } from '../support/settings.ts'

const emil = { signedInAs: 'emil@example.com' }

journey(
  'changes e-mail and password on a small phone, and signs in with both',
  { ...emil, ...smallPhone },
  async (app) => {
    const { page, sandbox, press, fill, sees, alert, back, button, field, sent, refuse } = app
    const { openSettings, signInAgain } = settingsSteps(app)
    const mailed = async (kind: string) =>
      (await sandbox<{ mail: { code: string }[] }>('GET', `mail?kind=change-email-${kind}`)).mail[0]?.code ??
      ''
    const ask = async () => {
      await fill('New Email Address', ' emil.f@example.com ')
      await press('Continue')
      await page.getByText('6-digit code sent to emil.f@example.com').waitFor()
      await fill('Current Email Code', (await mailed('current')).replace(/\d\d/g, '$& ') + '7')
    }

    await openSettings()
    await press('Email')
    await press('Change Email')
    await ask()
    await fill('New Email Code', (await mailed('new')) === '000000' ? '000001' : '000000')
    await inSight(field('New Email Code'))
    await inSight(button('Confirm'))
    await press('Confirm')
    await alert('for your new email is invalid')
    assert.equal(await field('Current Email Code').inputValue(), await mailed('current'))

    await sandbox('POST', 'clock', { advance: 31 * 60 })
    await press('Confirm')
    await alert('has expired')
    assert.equal(await field('New Email Address').inputValue(), '')

    await ask()
    await fill('New Email Code', await mailed('new'))
    // As when the first answer is lost, and the codes are sent again.
    await refuse('change-email/confirm', { act: true, ...refusal('change_email_code_expired') })
    await press('Confirm')
    await press('Got it')
    await sees('emil.f@example.com')
    assert.deepEqual((await sent('change-email/confirm')).at(-1), {
      previous_email_code: await mailed('current'),
      new_email_code: await mailed('new'),
    })

    await back()
    await press('Password')
    await fill('Current Password', 'Secret-pass-1')
    await fill('New Password', 'Blue-river-42 ')
    await inSight(field('New Password'))
    await press('Change')
    await alert('Password Changed')
    assert.deepEqual((await sent('change-password'))[0], {
      current_password: 'Secret-pass-1',
      new_password: 'Blue-river-42',
    })

    await signInAgain('emil.f@example.com', 'Blue-river-42')
    await button('Profile').waitFor()
  },
)

journey(
  'switches two-factor on with the QR code, signs in with it and switches it off',
  emil,
  async (app) => {
    const { page, sandbox, phone, press, fill, alert, back, button, field, sent } = app
    const { openSettings, signInAgain } = settingsSteps(app)
    const cells = field('Code input')
    const qr = page.getByTestId('settings-tfa-qr')

    await openSettings()
    await press(/^2FA/)
    await press('Show QR')
    await qr.click()
    const secret = new URL(await readQrCode(qr)).searchParams.get('secret') ?? ''
    assert.deepEqual((await phone('calls', { operation: 'setStringAsync' }))[0]?.arguments, [
      secret,
      { ttlSeconds: 60, localOnly: true, isSensitive: true },
    ])
    assert.deepEqual((await phone('state')).captureBlocked, ['tfa-setup'])
    await back()
    await qr.waitFor({ state: 'detached' })

    await cells.fill('000000')
    await alert('valid 6-digit 2FA code')
    assert.equal(await cells.inputValue(), '')
    await cells.pressSequentially(codeOf(secret, Math.floor(Date.now() / 30_000)))
    await page.getByRole('alertdialog').waitFor()
    assert.ok(await page.getByTestId('settings-tfa-setup-screen').isVisible())
    assert.equal((await phone('settings')).clipboard, '')
    await alert('2FA Enabled')
    await button('2FA On').waitFor()
    assert.equal((await sent('totp/enable')).length, 2)

    // Only three codes pass at a time, each once: this request must not use one up.
    await sandbox('POST', 'answers', { path: 'change-password', status: 200, body: null })
    await press('Password')
    await fill('Current Password', 'Secret-pass-1')
    await fill('New Password', 'Blue-river-42')
    await fill('2FA Code', '123456')
    await press('Change')
    await alert('Password Changed')
    assert.equal((await sent('change-password'))[0]?.token, '123456')

    await press('Email')
    await press('Change Email')
    await fill('New Email Address', 'emil.f@example.com')
    await press('Continue')
    for (const name of ['Current Email Code', 'New Email Code', '2FA Code']) await fill(name, '654321')
    await press('Confirm')
    await alert('is invalid')
    assert.equal((await sent('change-email/confirm'))[0]?.token, '654321')
    for (const screen of ['change-email-screen', 'email-screen', 'screen']) {
      await back()
      await page.getByTestId(`settings-${screen}`).waitFor()
    }

    const freshCode = async () => (await sandbox<{ code: string }>('GET', 'users/emil@example.com/totp')).code
    await signInAgain('emil@example.com', 'Secret-pass-1')
    await fill('Code input', await freshCode())
    await press('Profile')
    await press(/^2FA/)
    await cells.fill(await freshCode())
    await alert('2FA Disabled')
    await button('2FA Off').waitFor()
    assert.equal((await sent('totp/initialize')).length, 1)
    assert.deepEqual((await phone('state')).captureBlocked, [])
  },
)

journey('finishes the two-factor setup although the app was locked before its OK', emil, async (app) => {
  const { page, sandbox, phone, press, fill, alert, button, sent } = app
  const { openSettings } = settingsSteps(app)

  await openSettings()
  await phone('set', { biometrics: 'fingerprint' })
  await page.evaluate(() => localStorage.setItem('secure.use-biometric', 'true'))
  await press(/^2FA/)
  await sandbox('POST', 'answers', { path: 'totp/enable', body: {} })
  await fill('Code input', '123456')
  await page.getByRole('alertdialog').waitFor()
  await sandbox('PATCH', 'users/emil@example.com', { tfa: 'totp' })

  await phone('send', { type: 'background' })
  await phone('set', { date: new Date(Date.now() + 600_000).toISOString() })
  await phone('send', { type: 'foreground' })
  await alert('Biometric Authentication', 'Pass')
  // Unlocking reads the account again, which has its authenticator by now.
  await page.waitForFunction(() => Object.values(localStorage).some((kept) => kept.includes('"tfa":"totp"')))
  await alert('2FA Enabled')

  await button('2FA On').waitFor()
  assert.equal((await sent('totp/initialize')).length, 1)
})

journey(
  'switches the app lock only past the prompt, and deletes the account once it is empty',
  emil,
  async (app) => {
    const { page, sandbox, phone, press, alert, button } = app
    const { openSettings } = settingsSteps(app)
    const lock = () => page.evaluate(() => localStorage.getItem('secure.use-biometric'))

    // Or the app would ask for one as soon as it has seen his money.
    await sandbox('PATCH', 'users/emil@example.com', { tfa: 'totp' })
    await openSettings()
    await phone('set', { biometrics: 'fingerprint' })
    await phone('send', { type: 'background' })
    await phone('send', { type: 'foreground' })
    for (const [choice, shown, stored] of [
      ['Fail', 'Off', null],
      ['Pass', 'On', 'true'],
      ['Pass', 'Off', null],
    ] as const) {
      await press(/^Fingerprint/)
      await alert('Biometric Authentication', choice)
      await button(`Fingerprint ${shown}`).waitFor()
      assert.equal(await lock(), stored)
    }

    await sandbox('PATCH', 'users/emil@example.com', { balances: { EUR: '5' } })
    await press('Delete Account', 'link')
    await press('Delete Account')
    await page.getByText('please withdraw your remaining funds').waitFor()
    await press('Cancel')

    await sandbox('PATCH', 'users/emil@example.com', { balances: { EUR: null } })
    await phone('set', { online: false })
    await press('Delete Account', 'link')
    await press('Delete Account')
    await alert('Account Deletion Error', 'Close')
    await phone('set', { online: true })
    await press('Delete Account', 'link')
    await press('Delete Account')
    await button('Sign In').waitFor()
    assert.doesNotMatch(JSON.stringify(await sandbox('GET', 'users')), /emil/)
  },
)

journey('tells the next user nothing of a late answer', emil, async (app) => {
  const { page, phone, hold, press, back, button } = app
  const { openSettings, signInAgain } = settingsSteps(app)

  await openSettings()
  const release = await hold('account/delete')
  await press('Delete Account', 'link')
  await Promise.all([page.waitForRequest(/account\/delete$/), press('Delete Account')])
  await back()
  await button('Delete Account').waitFor({ state: 'detached' })
  await signInAgain('dora@example.com', 'Secret-pass-1')
  await button('Profile').waitFor()

  await Promise.all([page.waitForResponse(/account\/delete$/), release()])
  await press('Profile')
  await page.getByTestId('settings-screen').waitFor()
  assert.deepEqual(await phone('dialogs'), [])
})
