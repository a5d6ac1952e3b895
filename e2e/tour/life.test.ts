import assert from 'node:assert/strict'
import { readFile } from 'node:fs/promises'

import { codeOf } from '../../sandbox/account/authenticator.ts'
import { balanceChecks } from '../support/balances.ts'
import { cardSteps } from '../support/card.ts'
import { earnSteps } from '../support/earn.ts'
import { journey, type App } from '../support/journey.ts'
import { readQrCode } from '../support/readQrCode.ts'
import { settingsSteps } from '../support/settings.ts'
import { transferSteps } from '../support/transfers.ts'

const name = 'otto'
const user = `${name}@example.com`
const RECIPIENT = 'TJRabPrwbZy45sbavfcjinPJC18kjpRTv8'

/** Tabs and pages that are out of sight stay in the document, with buttons of the same names. */
const pressOn = ({ page }: App, screen: string, label: string | RegExp) =>
  page.getByTestId(screen).getByRole('button', { name: label, exact: true }).click()

const pressBack = ({ page }: App) => page.getByTestId('back-button').filter({ visible: true }).last().click()

async function leave(app: App, screen: string) {
  await pressBack(app)
  await app.page.getByTestId(screen).waitFor({ state: 'detached' })
}

async function closeSheet({ page, phone }: App, content: string) {
  await phone('send', { type: 'back' })
  await page.getByTestId(content).waitFor({ state: 'detached' })
}

/** Presses Confirm in the sheet with that title, and waits until it has gone. */
async function confirm(app: App, title: string) {
  const heading = app.page.getByRole('heading', { name: title, exact: true })
  await heading.waitFor()
  await transferSteps(app, user).press('Confirm')
  await heading.waitFor({ state: 'hidden' })
}

async function signUp(app: App) {
  const { control, field, press } = settingsSteps(app)
  await app.open()
  await app.page.getByRole('button', { name: 'Create Account' }).click()
  await field('sign-up-input-email').fill(user)
  await field('sign-up-input-password').fill('Blue-river-42')
  await press('sign-up-button-submit')
  await app.page.getByText(`We’ve sent a code to ${user}`).waitFor()
  await control('activate-account-input-code').fill(await transferSteps(app, user).mailed('activation'))
  await control('home-screen').waitFor()
}

async function verify(app: App) {
  const { button, press } = transferSteps(app, user)
  await app.page.getByTestId('tab-home').click()
  await press('Verify Now')
  await press('Approve')
  await button('Make Deposit').waitFor()
  await app.page.getByRole('alertdialog').waitFor({ state: 'detached' })
}

async function switchOnTwoFactor(app: App) {
  const { control, press, answer, shows } = settingsSteps(app)
  await press('profile-button')
  await press('settings-item-tfa')
  await app.page.getByRole('button', { name: 'Show QR' }).click()
  await control('settings-tfa-qr').click({ trial: true })
  const secret = new URL(await readQrCode(control('settings-tfa-qr'))).searchParams.get('secret') ?? ''
  await closeSheet(app, 'settings-tfa-qr')
  await control('settings-tfa-input-code').fill(codeOf(secret, Math.floor(Date.now() / 30_000)))
  await answer('2FA Enabled')
  await shows('settings-item-tfa', 'On')
  await leave(app, 'settings-screen')
}

async function receive(app: App) {
  const { page, sandbox } = app
  const { text, press, pickAsset } = transferSteps(app, user)
  await page.getByTestId('tab-home').click()
  await press('Make Deposit')
  await pickAsset('USDT', 'Tron')
  await text(/^T\w{33}$/).waitFor()
  await sandbox('POST', 'payments', {
    user,
    currency: 'usdt',
    gate: 'tron',
    amount: '5000',
    confirmation: 20,
  })
  await leave(app, 'deposit-screen')
}

async function exchange(app: App) {
  const { text, field, press } = transferSteps(app, user)
  await app.phone('send', { type: 'link', url: 'velmo://portfolio?from=usdt&to=sol' })
  await text('1 USDT = 0.006 SOL').waitFor()
  await field('You Pay').fill('3000')
  await app.page.getByTestId('exchange-button-submit').click()
  await app.page.getByRole('heading', { name: 'Confirmation' }).waitFor()
  await press('Confirm')
  await text('Exchange completed successfully').waitFor()
}

async function save(app: App) {
  const { page } = app
  const { press, sees, field } = earnSteps(app, name)
  await page.getByTestId('tab-earn').click()
  await pressOn(app, 'earn-screen', 'Start Saving')
  await pressOn(app, 'earn-choose-asset-screen', /USDT.*Up to 8.2%/)
  await page.getByTestId('earn-deposit-screen').getByRole('tab', { name: 'Flexible' }).click()
  await field('deposit').fill('1000')
  await press('Deposit')
  await press('Confirm')
  await sees(/Added 1,000 USDT to Flexible Savings/)
  await press('Got it')
}

async function stake(app: App) {
  const { page } = app
  const { press, sees, field, segment } = earnSteps(app, name)
  await page.getByTestId('tab-earn').click()
  await segment('Staking').click()
  await pressOn(app, 'earn-staking-card-SOL', 'Stake')
  await field('stake').fill('5')
  await press('Continue')
  await press('Confirm')
  await sees(/Your total staked is now 5 SOL/)
  await press('Got it')
}

/** Up to a fifth of the collateral's value is free of interest, so the debt does not depend on the journey's pace. */
async function borrow(app: App) {
  const { page } = app
  const { text, field, press } = transferSteps(app, user)
  await page.getByTestId('tab-borrow').click()
  await pressOn(app, 'borrow-screen', 'Open Credit Line')
  await page.getByRole('radio', { name: 'EUR' }).click()
  await press('Confirm')
  await pressOn(app, 'borrow-open-credit-line-screen', /Solana 12.91 SOL/)
  await page.getByRole('heading', { name: 'Add Collateral' }).waitFor()
  await page.getByRole('textbox').last().fill('10')
  await confirm(app, 'Add Collateral')
  await text('€750').waitFor()
  await page.getByTestId('borrow-open-credit-line-button-submit').click()
  await page.getByRole('checkbox').click()
  await confirm(app, 'Confirmation')

  await press('Use Funds')
  await field('Amount to Borrow').fill('250')
  await press('Borrow to Wallet')
  await confirm(app, 'Confirm Borrow')
  await text('250 / 750 EUR').waitFor()
}

async function repay(app: App) {
  const { page } = app
  const { text, field, press } = transferSteps(app, user)
  await page.getByTestId('tab-borrow').click()
  await pressOn(app, 'borrow-screen', 'Repay: EUR')
  await pressOn(app, 'borrow-repayment-screen', /^EUR Euro/)
  await field('Amount to Repay').fill('250')
  await press('Make Payment')
  await confirm(app, 'Confirm Repayment')
  await text(/You repaid 250 EUR from your Wallet/).waitFor()
  await press('Got It!')
  await text('0 / 750 EUR').waitFor()
}

async function orderCard(app: App) {
  const { page, sandbox } = app
  const { press, sees, answer, agree } = cardSteps(app, name)
  await page.getByTestId('tab-home').click()
  await pressOn(app, 'home-screen', 'Apply')
  await answer('radio', 'Teacher')
  await answer('radio', '$12,000 to $24,000')
  await answer('checkbox', 'Everyday spending')
  await answer('radio', 'Up to $1,000')
  await page.getByRole('radio', { name: 'USDT' }).click()
  await agree()
  await Promise.all([page.waitForResponse(/applications\/create$/), press('Submit')])
  await sandbox('POST', 'clock', { advance: 60 })
  await sees('•••• 4243')
  await pressBack(app)
}

async function withdraw(app: App) {
  const { page } = app
  const { pickAsset, text, type, press, mailed, totp } = transferSteps(app, user)
  await pressOn(app, 'wallet-screen', 'Withdraw')
  await pickAsset('USDT', 'Tron')
  await type('Address', RECIPIENT)
  await type('Amount', '100')
  await page.getByTestId('withdrawal-figures').getByText('99 USDT').waitFor()
  await press('Withdraw')
  await press('Confirm')
  await page.getByTestId('tfa-input-code').waitFor()
  await page.getByTestId('tfa-input-code').fill(await totp())
  await text('Please check your email').waitFor()
  await page.getByTestId('email-confirmation-input-code').fill(await mailed('withdrawal'))
  await text(/^Withdrawal Submitted/).waitFor()
}

/** Gives type, amount and currency of each line. */
async function downloadStatement(app: App): Promise<string[]> {
  const { press, answer } = settingsSteps(app)
  await press('profile-button')
  await press('settings-item-statements')
  await press('statements-period')
  await press('statements-period-all-time')
  await press('statements-format')
  await press('statements-format-koinly')
  await press('statements-button-generate')
  await press('statements-button-download')
  const [download] = await Promise.all([app.page.waitForEvent('download'), answer('.csv', 'Share')])
  await closeSheet(app, 'statements-button-share')
  await leave(app, 'settings-statements-screen')
  await leave(app, 'settings-screen')
  const [, ...lines] = (await readFile(await download.path(), 'utf8')).trim().split('\n')
  return lines.map((line) => line.split(',').slice(1, 4).join(' '))
}

// The app starts once and is never reloaded, so a balance that a step leaves stale stays stale.
journey('one customer, from the sign-up to the statement', { timeout: 480_000 }, async (app) => {
  const { holds } = balanceChecks(app, user)
  app.page.setDefaultTimeout(45_000)

  for (const step of [signUp, verify, switchOnTwoFactor]) {
    await step(app)
    await holds({})
  }
  for (const [step, balances] of [
    [receive, { USDT: '5000' }],
    [exchange, { USDT: '2000', SOL: '17.91' }],
    [save, { USDT: '1000', SOL: '17.91' }],
    [stake, { USDT: '1000', SOL: '12.91' }],
    [borrow, { USDT: '1000', SOL: '2.91', EUR: '250' }],
    [repay, { USDT: '1000', SOL: '2.91' }],
    [orderCard, { USDT: '995', SOL: '2.91' }],
    [withdraw, { USDT: '895', SOL: '2.91' }],
  ] as const) {
    await step(app)
    await holds(balances)
  }

  // A day completes the withdrawal, and the savings earn their first interest.
  await earnSteps(app, name).waitDays(1)
  assert.deepEqual(await downloadStatement(app), [
    'Deposit 5000 USDT',
    'Exchange -3000 USDT',
    'Exchange 17.91 SOL',
    'Savings -1000 USDT',
    'Staking -5 SOL',
    'Collateral -10 SOL',
    'Credit line 250 EUR',
    'Credit line -250 EUR',
    'Card fee -5 USDT',
    'Withdrawal -100 USDT',
  ])
  await holds({ USDT: '895', SOL: '2.91' })
})
