import assert from 'node:assert/strict'

import { journey, type App } from '../support/journey.ts'

async function fillIn({ press, fill }: App, email: string, password: string) {
  await fill('Email Address', email)
  await fill('Password', password)
  await press('Create Account')
}

journey('a stranger becomes a customer', {}, async (app) => {
  const { page, sandbox, phone, open, press, alert, sent } = app
  await open()
  await press('Create Account')
  await phone('send', { type: 'deepLink', deepLink: { tid: 'T-2041' } })

  await fillIn(app, 'otto@example.com', 'Password1')
  await alert('You have entered an easy-to-guess wordlist password')

  await fillIn(app, ' otto@example.com ', ' Blue-river-42 ')
  await page.getByText('We’ve sent a code to otto@example.com').waitFor()
  const [, registration] = await sent('account/register')
  assert.deepEqual([registration?.email, registration?.password], ['otto@example.com', 'Blue-river-42'])

  const { mail } = await sandbox<{ mail: { code: string }[] }>('GET', 'mail?to=otto@example.com')
  const code = mail[0]?.code ?? ''
  const input = page.getByTestId('activate-account-input-code')
  await input.fill(code === '000000' ? '111111' : '000000')
  await alert('Invalid account activation code.')
  await input.fill(code)
  await page.getByTestId('banner-kyc').waitFor()
  assert.deepEqual((await sent('account/activate')).at(-1), { token: code, tid: 'T-2041' })
})

journey('an invitation counts for every way of signing up', {}, async (app) => {
  const { page, phone, open, alert, sent } = app
  await open()
  await page.getByTestId('start-screen').waitFor()
  await phone('set', { accounts: ['otto@example.com'] })
  const invitation = {
    type: 'conversion',
    data: { is_first_launch: true, af_status: 'Non-organic', referrer: 'IRIS109' },
  } as const
  await phone('start', invitation)
  await page.getByTestId('sign-up-screen').waitFor()
  // Told of it once more, or late, the form that is open stays the only one.
  await phone('send', invitation)
  await fillIn(app, 'anna@example.com', 'Blue-river-42')
  await alert('Email already in use. Please log in.')
  const [byEmail] = await sent('account/register')
  assert.equal(byEmail?.referral_code, 'IRIS109')

  await phone('start', { type: 'link', url: 'https://links.velmo.test/go/ref?referrer=BEN%26102' })
  await page.getByTestId('sign-up-screen').getByRole('button', { name: 'Continue with Google' }).click()
  await phone('answer', 'otto@example.com')
  await page.getByTestId('banner-kyc').waitFor()
  const [byGoogle] = await sent('account/login/google')
  assert.equal(byGoogle?.referral_code, 'BEN&102')

  // Nobody's link may put another account in the place of this one.
  await phone('send', { type: 'link', url: 'velmo://callback?id_token=google-fred' })
  await page.getByTestId('banner-kyc').waitFor()
  assert.equal((await sent('account/login/google')).length, 1)
})
