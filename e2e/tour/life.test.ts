/*
 * Follows one new customer through a single run of the app, from the sign-up over deposit,
 * exchange, savings, staking, loan, card and withdrawal to the statement. After every step the
 * balances are compared in the sandbox and on both tabs, which leaves the app on the wallet, where
 * the next step sets out. The steps hand nothing to each other but the state of the app and the
 * sandbox. Their amounts build on one another, so a changed amount or order also changes the later
 * rows, some labels and the statement.
 */
import assert from 'node:assert/strict'
import { readFile } from 'node:fs/promises'

import { codeOf } from '../../sandbox/account/authenticator.ts'
import { balanceChecks } from '../support/balances.ts'
import { cardSteps } from '../support/card.ts'
import { earnSteps } from '../support/earn.ts'
import { journey, type App } from '../support/journey.ts'
import { readQrCode } from '../support/readQrCode.ts'
import { transferSteps } from '../support/transfers.ts'

const name = 'otto'
const user = `${name}@example.com`
const RECIPIENT = 'TJRabPrwbZy45sbavfcjinPJC18kjpRTv8'

/**
 * Waits until the screen has really gone, so that the next step cannot find controls on one that
 * is still leaving.
 */
async function leave({ page, press }: App, screen: string) {
  await press('Back')
  await page.getByTestId(screen).waitFor({ state: 'detached' })
}

async function closeSheet({ page, back }: App, content: string) {
  await back()
  await page.getByTestId(content).waitFor({ state: 'detached' })
}

async function signUp(app: App) {
  const { page, open, press, fill, sees } = app
  await open()
  await press('Create Account')
  await fill('Email Address', user)
  await fill('Password', 'Blue-river-42')
  await press('Create Account')
  await sees(new RegExp(`We’ve sent a code to ${user}`))
  // The mail is looked up once, without waiting, and a missing one gives an empty code. The text
  // above must therefore be on screen first.
  await fill('Code input', await transferSteps(app, user).mailed('activation'))
  await page.getByTestId('home-screen').waitFor()
}

async function verify({ page, press, button, alert }: App) {
  await press('Home', 'tab')
  await press('Verify Now')
  await alert(/Token/, 'Approve')
  await button('Make Deposit').waitFor()
  // No dialog may be left over the app when the next step begins.
  await page.getByRole('alertdialog').waitFor({ state: 'detached' })
}

async function switchOnTwoFactor(app: App) {
  const { page, press, fill, alert, button } = app
  const qr = page.getByTestId('settings-tfa-qr')
  await press('Profile')
  await press('2FA Off')
  await press('Show QR')
  // A trial click presses nothing, but waits until the code is visible, has stopped moving and is
  // not covered. Only then is it worth a screenshot.
  await qr.click({ trial: true })
  const secret = new URL(await readQrCode(qr)).searchParams.get('secret') ?? ''
  await closeSheet(app, 'settings-tfa-qr')
  // The counter is the number of whole 30-second steps since 1970: 90,000 to 119,999 milliseconds
  // all give 3. It follows the clock of this machine.
  await fill('Code input', codeOf(secret, Math.floor(Date.now() / 30_000)))
  await alert('2FA Enabled')
  await button('2FA On').waitFor()
  await leave(app, 'settings-screen')
}

async function receive(app: App) {
  const { sandbox, press, sees } = app
  await press('Home', 'tab')
  await press('Make Deposit')
  await transferSteps(app, user).pickAsset('USDT', 'Tron')
  // A T and 33 more characters, 34 in all. The payment is sent only once this address is shown.
  await sees(/^T\w{33}$/)
  await sandbox('POST', 'payments', {
    user,
    currency: 'usdt',
    gate: 'tron',
    amount: '5000',
    confirmation: 20,
  })
  await leave(app, 'deposit-screen')
}

async function exchange({ phone, press, fill, sees, confirm }: App) {
  // The link reaches the running app, so nothing is loaded anew.
  await phone('send', { type: 'link', url: 'velmo://portfolio?from=usdt&to=sol' })
  await sees('1 USDT = 0.006 SOL')
  // At the rate above, 3000 USDT make 18 SOL. The balances expect 17.91, which is 0.09 or 0.5%
  // less.
  await fill('You Pay', '3000')
  await press('Exchange')
  await confirm('Confirmation')
  await sees('Exchange completed successfully')
}

async function save({ press, fill, sees }: App) {
  await press('Earn', 'tab')
  await press('Start Saving')
  await press(/USDT.*Up to 8.2%/)
  await press('Flexible', 'tab')
  await fill('Enter Amount', '1000')
  await press('Deposit')
  await press('Confirm')
  await sees(/Added 1,000 USDT to Flexible Savings/)
  await press('Got it')
}

async function stake({ page, press, fill, sees, within }: App) {
  await press('Earn', 'tab')
  await press('Staking', 'tab')
  await within(page.getByTestId('earn-staking-card-SOL')).press('Stake')
  await fill('Enter Amount', '5')
  await press('Continue')
  await press('Confirm')
  await sees(/Your total staked is now 5 SOL.*~2–3 days/)
  await press('Got it')
}

/** Up to a fifth of the collateral's value is free of interest, so the debt does not depend on the journey's pace. */
async function borrow({ page, press, fill, sees, heading, confirm, field }: App) {
  await press('Borrow', 'tab')
  await press('Open Credit Line')
  await press('EUR', 'radio')
  await press('Confirm')
  // The row's name contains the balance that staking has left: 17.91 − 5 = 12.91 SOL. Pledging 10
  // of them leaves 2.91 in the wallet.
  await press(/Solana 12.91 SOL/)
  await heading('Add Collateral')
  await field().fill('10')
  await confirm('Add Collateral')
  await sees('€750')
  await page.getByTestId('borrow-open-credit-line-button-submit').click()
  await page.getByRole('checkbox').click()
  await confirm('Confirmation')

  await press('Use Funds')
  await fill('Amount to Borrow', '250')
  await press('Borrow to Wallet')
  await confirm('Confirm Borrow')
  await sees('250 / 750 EUR')
}

async function repay({ press, fill, sees, heading, confirm }: App) {
  await press('Borrow', 'tab')
  await press(/^Repay/)
  // The tab below has a row of that name too.
  await heading('Choose Repayment Method')
  await press(/^EUR Euro/)
  // This is the whole debt, so the line returns to 0 of 750 and EUR drops out of the balances. The
  // 10 SOL stay pledged.
  await fill('Amount to Repay', '250')
  await press('Make Payment')
  await confirm('Confirm Repayment')
  await sees(/You repaid 250 EUR from your Wallet/)
  await press('Got It!')
  await sees('0 / 750 EUR')
}

async function orderCard(app: App) {
  const { page, sandbox, press, sees } = app
  const { answer, agree } = cardSteps(app, name)
  await press('Home', 'tab')
  await press('Apply')
  await answer('radio', 'Teacher')
  await answer('radio', '$12,000 to $24,000')
  await answer('checkbox', 'Everyday spending')
  await answer('radio', 'Up to $1,000')
  await page.getByRole('radio', { name: 'USDT' }).click()
  await agree()
  // The wait is set up before the press, or a quick answer could be missed. The clock may move
  // only after the application has been answered.
  await Promise.all([page.waitForResponse(/applications\/create$/), press('Submit')])
  // The clock counts in seconds, as waitDays shows with 86,400 for a day, so this is one minute.
  await sandbox('POST', 'clock', { advance: 60 })
  await sees('•••• 4243')
  await press('Back')
}

async function withdraw(app: App) {
  const { page, press, fill, sees, heading, within } = app
  const { pickAsset, mailed, totp } = transferSteps(app, user)
  await press('Withdraw')
  await pickAsset('USDT', 'Tron')
  await fill('Address', RECIPIENT)
  await fill('Amount', '100')
  // The recipient gets 1 USDT less than the amount entered, while the wallet loses the full 100:
  // 995 becomes 895.
  await within(page.getByTestId('withdrawal-figures')).sees('99 USDT')
  await press('Withdraw')
  await press('Confirm')
  await heading('Two-Factor Authentication')
  await fill('Code input', await totp())
  await heading('Please check your email')
  // Asked for only after the heading has appeared, since the lookup does not wait for a mail to
  // arrive.
  await fill('Code input', await mailed('withdrawal'))
  await sees(/^Withdrawal Submitted/)
}

/** Gives type, amount and currency of each line. */
async function downloadStatement(app: App): Promise<string[]> {
  const { page, press, alert } = app
  await press('Profile')
  await press('Statements')
  await press('Choose Period')
  await press('All Time')
  await press('Report Format')
  await press('Koinly')
  await press('Generate Statement')
  await press('Download CSV')
  // Listening starts together with the press, so the download cannot slip by before anyone waits
  // for it.
  const [download] = await Promise.all([page.waitForEvent('download'), alert('.csv', 'Share')])
  await closeSheet(app, 'statements-button-share')
  await leave(app, 'settings-statements-screen')
  await leave(app, 'settings-screen')
  // The first line holds the column names and is dropped.
  const [, ...lines] = (await readFile(await download.path(), 'utf8')).trim().split('\n')
  // Keeps the second to fourth columns, joined by blanks, as in 'Deposit 5000 USDT'. This relies
  // on no comma inside the first four fields.
  return lines.map((line) => line.split(',').slice(1, 4).join(' '))
}

// The app starts once and is never reloaded, so a balance that a step leaves stale stays stale.
journey('one customer, from the sign-up to the statement', { timeout: 480_000 }, async (app) => {
  const { holds } = balanceChecks(app, user)
  // Gives each step 45 seconds in place of the usual 30, within the 480 seconds for the whole
  // journey.
  app.page.setDefaultTimeout(45_000)

  // None of these three moves any money, so the customer must still own nothing after each.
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
    // Each row states everything the wallet holds after its step, not the change: saving 1000 of
    // 2000 USDT leaves 1000, and the SOL is repeated as it was.
    await step(app)
    await holds(balances)
  }

  // A day completes the withdrawal, and the savings earn their first interest.
  await earnSteps(app, name).waitDays(1)
  // The lines must match exactly and in the order of the steps. An exchange fills two lines, one
  // for each currency.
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
  // The day that has passed must leave the wallet as it was: no interest is paid into it.
  await holds({ USDT: '895', SOL: '2.91' })
})
