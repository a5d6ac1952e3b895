import assert from 'node:assert/strict'

import { journey, type App } from '../support/journey.ts'
import { requestSteps } from '../support/requestSteps.ts'

async function fillIn({ page }: App, email: string, password: string) {
  await page.getByTestId('sign-up-input-email').locator('input').fill(email)
  await page.getByTestId('sign-up-input-password').locator('input').fill(password)
  await page.getByTestId('sign-up-button-submit').click()
}

const bodiesSentTo = (path: string, { sandbox }: App) => requestSteps(sandbox).sent(path)

journey('a stranger becomes a customer', {}, async (app) => {
  const { page, sandbox, phone, open } = app
  await open()
  await page.getByRole('button', { name: 'Create Account' }).click()
  await phone('send', { type: 'deepLink', deepLink: { tid: 'T-2041' } })

  await fillIn(app, 'otto@example.com', 'Password1')
  await page.getByText('You have entered an easy-to-guess wordlist password').waitFor()
  await phone('answer', 'OK')

  await fillIn(app, ' otto@example.com ', ' Blue-river-42 ')
  await page.getByText('We’ve sent a code to otto@example.com').waitFor()
  const [, sent] = await bodiesSentTo('account/register', app)
  assert.deepEqual([sent?.email, sent?.password], ['otto@example.com', 'Blue-river-42'])

  const { mail } = await sandbox<{ mail: { code: string }[] }>('GET', 'mail?to=otto@example.com')
  const code = mail[0]?.code ?? ''
  const input = page.getByTestId('activate-account-input-code')
  await input.fill(code === '000000' ? '111111' : '000000')
  await page.getByText('Invalid account activation code.').waitFor()
  await phone('answer', 'OK')
  await input.fill(code)
  await page.getByTestId('banner-kyc').waitFor()
  assert.deepEqual((await bodiesSentTo('account/activate', app)).at(-1), { token: code, tid: 'T-2041' })
})

journey('an invitation counts for every way of signing up', {}, async (app) => {
  const { page, phone, open } = app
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
  await page.getByText('Email already in use. Please log in.').waitFor()
  await phone('answer', 'OK')
  const [byEmail] = await bodiesSentTo('account/register', app)
  assert.equal(byEmail?.referral_code, 'IRIS109')

  await phone('start', { type: 'link', url: 'https://links.velmo.test/go/ref?referrer=BEN%26102' })
  await page.getByTestId('sign-up-screen').getByRole('button', { name: 'Continue with Google' }).click()
  await phone('answer', 'otto@example.com')
  await page.getByTestId('banner-kyc').waitFor()
  const [byGoogle] = await bodiesSentTo('account/login/google', app)
  assert.equal(byGoogle?.referral_code, 'BEN&102')

  // Nobody's link may put another account in the place of this one.
  await phone('send', { type: 'link', url: 'velmo://callback?id_token=google-fred' })
  await page.getByTestId('banner-kyc').waitFor()
  assert.equal((await bodiesSentTo('account/login/google', app)).length, 1)
})
