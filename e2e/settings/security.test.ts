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
    const { page, sandbox } = app
    const { control, field, press, answer, back, shows, sent, refuse, openSettings, signInAgain } =
      settingsSteps(app)
    const mailed = async (kind: string) =>
      (await sandbox<{ mail: { code: string }[] }>('GET', `mail?kind=change-email-${kind}`)).mail[0]?.code ??
      ''
    const ask = async () => {
      await field('change-email-input-email').fill(' emil.f@example.com ')
      await press('change-email-button-submit')
      await page.getByText('6-digit code sent to emil.f@example.com').waitFor()
      await field('confirm-email-input-current').fill((await mailed('current')).replace(/\d\d/g, '$& ') + '7')
    }

    await openSettings()
    await press('settings-item-email')
    await press('email-button-change')
    await ask()
    await field('confirm-email-input-new').fill((await mailed('new')) === '000000' ? '000001' : '000000')
    await inSight(field('confirm-email-input-new'))
    await inSight(control('confirm-email-button-submit'))
    await press('confirm-email-button-submit')
    await answer('for your new email is invalid')
    assert.equal(await field('confirm-email-input-current').inputValue(), await mailed('current'))

    await sandbox('POST', 'clock', { advance: 31 * 60 })
    await press('confirm-email-button-submit')
    await answer('has expired')
    assert.equal(await field('change-email-input-email').inputValue(), '')

    await ask()
    await field('confirm-email-input-new').fill(await mailed('new'))
    // As when the first answer is lost, and the codes are sent again.
    await refuse('change-email/confirm', { act: true, ...refusal('change_email_code_expired') })
    await press('confirm-email-button-submit')
    await page.getByRole('button', { name: 'Got it' }).click()
    await shows('settings-email-screen', 'emil.f@example.com')
    assert.deepEqual((await sent('change-email/confirm')).at(-1), {
      previous_email_code: await mailed('current'),
      new_email_code: await mailed('new'),
    })

    await back()
    await press('settings-item-password')
    await field('change-password-input-current').fill('Secret-pass-1')
    await field('change-password-input-new').fill('Blue-river-42 ')
    await inSight(field('change-password-input-new'))
    await press('change-password-button-submit')
    await answer('Password Changed')
    assert.deepEqual((await sent('change-password'))[0], {
      current_password: 'Secret-pass-1',
      new_password: 'Blue-river-42',
    })

    await signInAgain('emil.f@example.com', 'Blue-river-42')
    await control('profile-button').waitFor()
  },
)

journey(
  'switches two-factor on with the QR code, signs in with it and switches it off',
  emil,
  async (app) => {
    const { page, phone, sandbox } = app
    const { control, field, press, answer, back, shows, sent, openSettings, signInAgain } = settingsSteps(app)
    const cells = control('settings-tfa-input-code')

    await openSettings()
    await press('settings-item-tfa')
    await page.getByRole('button', { name: 'Show QR' }).click()
    await press('settings-tfa-qr')
    const secret = new URL(await readQrCode(control('settings-tfa-qr'))).searchParams.get('secret') ?? ''
    assert.deepEqual((await phone('calls', { operation: 'setStringAsync' }))[0]?.arguments, [
      secret,
      { ttlSeconds: 60, localOnly: true, isSensitive: true },
    ])
    assert.deepEqual((await phone('state')).captureBlocked, ['tfa-setup'])
    await back()
    await control('settings-tfa-qr').waitFor({ state: 'detached' })

    await cells.fill('000000')
    await answer('valid 6-digit 2FA code')
    assert.equal(await cells.inputValue(), '')
    await cells.pressSequentially(codeOf(secret, Math.floor(Date.now() / 30_000)))
    await page.getByRole('alertdialog').waitFor()
    assert.ok(await control('settings-tfa-setup-screen').isVisible())
    assert.equal((await phone('settings')).clipboard, '')
    await answer('2FA Enabled')
    await shows('settings-item-tfa', 'On')
    assert.equal((await sent('totp/enable')).length, 2)

    // Only three codes pass at a time, each once: this request must not use one up.
    await sandbox('POST', 'answers', { path: 'change-password', body: {} })
    await press('settings-item-password')
    await field('change-password-input-current').fill('Secret-pass-1')
    await field('change-password-input-new').fill('Blue-river-42')
    await field('change-password-input-token').fill('123456')
    await press('change-password-button-submit')
    await answer('Password Changed')
    assert.equal((await sent('change-password'))[0]?.token, '123456')

    await press('settings-item-email')
    await press('email-button-change')
    await field('change-email-input-email').fill('emil.f@example.com')
    await press('change-email-button-submit')
    for (const name of ['current', 'new', 'token']) await field(`confirm-email-input-${name}`).fill('654321')
    await press('confirm-email-button-submit')
    await answer('is invalid')
    assert.equal((await sent('change-email/confirm'))[0]?.token, '654321')
    for (const screen of ['change-email-screen', 'email-screen', 'screen']) {
      await back()
      await control(`settings-${screen}`).waitFor()
    }

    const freshCode = async () => (await sandbox<{ code: string }>('GET', 'users/emil@example.com/totp')).code
    await signInAgain('emil@example.com', 'Secret-pass-1')
    await control('tfa-input-code').fill(await freshCode())
    await press('profile-button')
    await press('settings-item-tfa')
    await cells.fill(await freshCode())
    await answer('2FA Disabled')
    await shows('settings-item-tfa', 'Off')
    assert.equal((await sent('totp/initialize')).length, 1)
    assert.deepEqual((await phone('state')).captureBlocked, [])
  },
)

journey('finishes the two-factor setup although the app was locked before its OK', emil, async (app) => {
  const { page, phone, sandbox } = app
  const { control, press, answer, shows, sent, openSettings } = settingsSteps(app)

  await openSettings()
  await phone('set', { biometrics: 'fingerprint' })
  await page.evaluate(() => localStorage.setItem('secure.use-biometric', 'true'))
  await press('settings-item-tfa')
  await sandbox('POST', 'answers', { path: 'totp/enable', body: {} })
  await control('settings-tfa-input-code').fill('123456')
  await page.getByRole('alertdialog').waitFor()
  await sandbox('PATCH', 'users/emil@example.com', { tfa: 'totp' })

  await phone('send', { type: 'background' })
  await phone('set', { date: new Date(Date.now() + 600_000).toISOString() })
  await phone('send', { type: 'foreground' })
  await answer('Biometric Authentication', 'Pass')
  // Unlocking reads the account again, which has its authenticator by now.
  await page.waitForFunction(() => Object.values(localStorage).some((kept) => kept.includes('"tfa":"totp"')))
  await answer('2FA Enabled')

  await shows('settings-item-tfa', 'On')
  assert.equal((await sent('totp/initialize')).length, 1)
})

journey(
  'switches the app lock only past the prompt, and deletes the account once it is empty',
  emil,
  async (app) => {
    const { page, phone, sandbox } = app
    const { press, answer, shows, openSettings } = settingsSteps(app)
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
      await press('settings-item-biometric')
      await answer('Biometric Authentication', choice)
      await shows('settings-item-biometric', shown)
      assert.equal(await lock(), stored)
    }

    await sandbox('PATCH', 'users/emil@example.com', { balances: { EUR: '5' } })
    await press('settings-link-delete-account')
    await press('delete-account-button-confirm')
    await page.getByText('please withdraw your remaining funds').waitFor()
    await page.getByRole('button', { name: 'Cancel' }).click()

    await sandbox('PATCH', 'users/emil@example.com', { balances: { EUR: null } })
    await phone('set', { online: false })
    await press('settings-link-delete-account')
    await press('delete-account-button-confirm')
    await answer('Account Deletion Error', 'Close')
    await phone('set', { online: true })
    await press('settings-link-delete-account')
    await press('delete-account-button-confirm')
    await page.getByRole('button', { name: 'Sign In' }).waitFor()
    assert.doesNotMatch(JSON.stringify(await sandbox('GET', 'users')), /emil/)
  },
)

journey('tells the next user nothing of a late answer', emil, async (app) => {
  const { page, phone, hold } = app
  const { control, press, back, openSettings, signInAgain } = settingsSteps(app)

  await openSettings()
  const release = await hold('account/delete')
  await press('settings-link-delete-account')
  await Promise.all([page.waitForRequest(/account\/delete$/), press('delete-account-button-confirm')])
  await back()
  await control('delete-account-button-confirm').waitFor({ state: 'detached' })
  await signInAgain('dora@example.com', 'Secret-pass-1')
  await control('profile-button').waitFor()

  await Promise.all([page.waitForResponse(/account\/delete$/), release()])
  await press('profile-button')
  await control('settings-screen').waitFor()
  assert.deepEqual(await phone('dialogs'), [])
})
