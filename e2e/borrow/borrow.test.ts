import assert from 'node:assert/strict'

import type { Locator, Page } from 'playwright-core'

import { inSight, smallPhone } from '../support/inSight.ts'
import { type App, journey } from '../support/journey.ts'

const FIRST = '7f3c1a52-9b0e-4d6a-8c21-5e2f6d7a9b10'
const anna = { signedInAs: 'anna@example.com' }
const hugo = { signedInAs: 'hugo@example.com' }

// Pages under the one in front stay in the document, and a sheet comes after all of them.
const inFront = (found: Locator) => found.filter({ visible: true }).last()
const button = (page: Page, name: string | RegExp) => inFront(page.getByRole('button', { name, exact: true }))
const text = (page: Page, words: string | RegExp) => inFront(page.getByText(words, { exact: true }))
const field = (page: Page) => inFront(page.getByRole('textbox'))

/** With the authenticator on, nothing asks for it in the middle of the journey. */
async function start({ sandbox, open }: App, user: { signedInAs: string }, path: string) {
  await sandbox('PATCH', `users/${user.signedInAs}`, { tfa: 'totp' })
  await open(path)
}

async function sent({ sandbox }: App, endpoint: string) {
  const { requests } = await sandbox<{ requests: { path: string; body: Record<string, unknown> }[] }>(
    'GET',
    'requests?path=secured-financing',
  )
  return requests.filter(({ path }) => path.endsWith(`secured-financing/${endpoint}`)).map(({ body }) => body)
}

const balances = async ({ sandbox }: App, user: { signedInAs: string }) =>
  (await sandbox<{ balances: Record<string, string> }>('GET', `users/${user.signedInAs}`)).balances

/** As from another phone. */
async function changeElsewhere({ sandbox }: App, change: object) {
  const { credit_lines } = await sandbox<{ credit_lines: { id: string }[] }>('GET', 'users/hugo@example.com')
  await sandbox('PATCH', 'users/hugo@example.com', {
    credit_lines: credit_lines.map((line) => (line.id === FIRST ? { ...line, ...change } : line)),
  })
}

const refusal = (code: string, message: string) => ({ status: 400, body: { error: { code, message } } })

async function readAlert(page: Page, words: RegExp) {
  const alert = page.getByRole('alertdialog')
  await alert.getByText(words).waitFor()
  await alert.getByRole('button').click()
}

/** Presses Confirm in the sheet with that title, and waits until it has gone. */
async function confirm(page: Page, title: string) {
  const heading = page.getByRole('heading', { name: title, exact: true })
  await heading.waitFor()
  await button(page, 'Confirm').click()
  await heading.waitFor({ state: 'hidden' })
}

journey('the whole life of a credit line', { ...anna, timeout: 180_000 }, async (app) => {
  const { page } = app
  await start(app, anna, '/borrow')
  await text(page, 'On-Demand Capital').waitFor()
  await button(page, 'Open Credit Line').click()
  await page.getByRole('radio', { name: 'EUR' }).click()
  await button(page, 'Confirm').click()

  const pledge = async (row: RegExp, amount: string, limit: string) => {
    await button(page, row).click()
    await field(page).fill(amount)
    await confirm(page, 'Add Collateral')
    await text(page, limit).waitFor()
  }
  await pledge(/Bitcoin 0.25 BTC/, '0.02', '€780')
  await pledge(/Bitcoin 0.23 BTC/, '0.03', '€1,950')
  await pledge(/Bitcoin 0.05 BTC/, '0.1', '€3,900')
  await pledge(/Ethereum 2 ETH/, '0.5', '€4,800')
  await button(page, /Ethereum 0.5 ETH/).click()
  await button(page, 'Reset Collateral').click()
  await text(page, '€3,900').waitFor()

  await page.getByTestId('borrow-open-credit-line-button-submit').click()
  await page.getByRole('checkbox').click()
  await confirm(page, 'Confirmation')
  await button(page, 'Use Funds').click()
  const [[initiation], [confirmation]] = [await sent(app, 'initiate'), await sent(app, 'confirm')]
  assert.deepEqual(initiation?.collateral, { wallet: [{ asset: 'BTC', amount: '0.1' }] })
  assert.equal(confirmation?.operation_id, initiation?.operation_id)

  await page.getByRole('textbox', { name: 'Amount to Borrow' }).fill('3000')
  await button(page, 'Borrow to Wallet').click()
  await confirm(page, 'Confirm Borrow')
  await text(page, '3,000 / 3,900 EUR').click()

  // The second change is accepted only with the version that the first has left.
  await button(page, 'Manage Collateral').click()
  await button(page, 'Add Collateral: ETH').click()
  await button(page, '50%').click()
  await text(page, '33.33%').waitFor()
  await button(page, 'Confirm').click()
  await confirm(page, 'Confirm Add Collateral')
  await button(page, 'Withdraw Collateral: BTC').click()
  await field(page).fill('0.01')
  await button(page, 'Confirm').click()
  await text(page, '0.09 BTC').waitFor()
  await confirm(page, 'Confirm Withdrawal')
  await text(page, '8,400 EUR').waitFor()
  await app.phone('send', { type: 'back' })

  const repay = async (amount: string, taken: string) => {
    await button(page, 'Repay').click()
    await button(page, /^EUR Euro €[\d,.]+$/).click()
    await page.getByRole('textbox', { name: 'Amount to Repay' }).fill(amount)
    await button(page, 'Make Payment').click()
    await confirm(page, 'Confirm Repayment')
    await page.getByText(`You repaid ${taken} from your Wallet.`).waitFor()
    await button(page, 'Got It!').click()
  }
  await repay('1000', '1,000 EUR')
  await text(page, '2,000.49 / 5,310 EUR').waitFor()
  await repay('2100', '2,000.81 EUR')

  await text(page, '0 / 5,310 EUR').click()
  await button(page, 'Close Credit Line').click()
  await button(page, 'Keep Open').waitFor()
  await button(page, 'Close Credit Line').click()
  await text(page, '2 assets').waitFor()
  await confirm(page, 'Confirmation')

  await text(page, 'Multi-Collateral Credit').waitFor()
  await button(page, 'History').click()
  await page.getByTestId('borrow-history-archive-button').click()
  await text(page, 'Closed Date').waitFor()
  const { EUR, BTC, ETH } = await balances(app, anna)
  assert.deepEqual({ EUR, BTC, ETH }, { EUR: '249.19', BTC: '0.25', ETH: '2' })
})

journey('a late price of one pledge leaves the sheet of the next one open', anna, async (app) => {
  const { page, phone } = app
  await start(app, anna, '/borrow/open-credit-line?asset=eur')
  await button(page, /Bitcoin 0.25 BTC/).click()
  await field(page).fill('0.1')
  const price = Promise.withResolvers<void>()
  await page.route('**/preview', (route) => price.promise.then(() => route.continue()))
  await button(page, 'Confirm').click()
  await phone('send', { type: 'back' })
  await page.getByRole('textbox').waitFor({ state: 'hidden' })

  await button(page, /Ethereum 2 ETH/).click()
  await field(page).fill('0.5')
  price.resolve()
  await text(page, '€3,900').waitFor()
  await confirm(page, 'Add Collateral')
  await text(page, '€4,800').waitFor()
})

journey('a price that arrives under the confirmation leaves the opening as it was', anna, async (app) => {
  const { page, phone } = app
  await start(app, anna, '/borrow/open-credit-line?asset=eur')
  await button(page, /Bitcoin 0.25 BTC/).click()
  await field(page).fill('0.1')
  await confirm(page, 'Add Collateral')

  const price = Promise.withResolvers<void>()
  await page.route('**/preview', (route) => price.promise.then(() => route.continue()))
  await button(page, /Ethereum 2 ETH/).click()
  await field(page).fill('1')
  await button(page, 'Confirm').click()
  await phone('send', { type: 'back' })
  await page.getByTestId('borrow-open-credit-line-button-submit').click()
  await page.getByRole('checkbox').click()
  price.resolve()
  await text(page, '€5,700').waitFor()
  await confirm(page, 'Confirmation')
  await text(page, 'Credit Line Activated').waitFor()
})

journey('a draw is priced for its own amount and is carried out once', hugo, async (app) => {
  const { page, sandbox } = app
  await start(app, hugo, `/borrow/use-credit-line?id=${FIRST}`)
  await button(page, '10%').click()
  await text(page, '33.5%').waitFor()

  await field(page).fill('')
  await field(page).pressSequentially('2000')
  assert.equal((await sent(app, 'use/impact')).length, 1)

  // A press that takes the focus off the field as it comes down.
  await sandbox('POST', 'answers', { path: 'use/impact', delay: 500 })
  await button(page, 'Borrow to Wallet').hover()
  await page.mouse.down()
  await field(page).blur()
  await page.mouse.up()
  await page.getByText('30%→36.66%').waitFor()
  assert.equal((await sent(app, 'use/impact')).length, 2)

  await sandbox('POST', 'answers', { path: '/use', ...refusal('PAUSED', 'Not just now.') })
  await button(page, 'Confirm').click()
  await readAlert(page, /Not just now/)
  await sandbox('POST', 'answers', { path: '/use', status: 502, body: 'Bad gateway', act: true })
  await button(page, 'Confirm').click()
  await readAlert(page, /Something went wrong/)
  await button(page, 'Confirm').dblclick()
  await text(page, '11,000 / 19,500 EUR').waitFor()

  const [refused, lost, repeated, ...more] = await sent(app, 'use')
  assert.notEqual(lost?.operation_id, refused?.operation_id)
  assert.deepEqual([repeated, more], [lost, []])
  assert.equal((await balances(app, hugo)).EUR, '14000')
})

journey('a draw and a closing catch up with a line that has changed elsewhere', hugo, async (app) => {
  const { page, open } = app
  await start(app, hugo, `/borrow/use-credit-line?id=${FIRST}`)
  await field(page).fill('3000')
  await changeElsewhere(app, { version: 11 })
  await button(page, 'Borrow to Wallet').click()
  await readAlert(page, /has changed/)
  await field(page).fill('3000')
  await button(page, 'Borrow to Wallet').click()
  await page.getByText('30%→40%').waitFor()

  await changeElsewhere(app, { version: 12, used: '12000' })
  await button(page, 'Confirm').click()
  await readAlert(page, /has changed/)
  await page.getByText('40%→50%').waitFor()
  await confirm(page, 'Confirm Borrow')
  await text(page, '15,000 / 19,500 EUR').waitFor()

  await changeElsewhere(app, { version: 21, used: '0' })
  await open(`/borrow/${FIRST}`)
  await button(page, 'Close Credit Line').click()
  await button(page, 'Keep Open').waitFor()
  await button(page, 'Close Credit Line').click()
  await changeElsewhere(app, { version: 22, collateral: [{ asset: 'BTC', amount: '0.3' }] })
  await button(page, 'Confirm').click()
  await readAlert(page, /has changed/)
  await text(page, '0.3 BTC').waitFor()
  await confirm(page, 'Confirmation')
  assert.equal((await sent(app, 'close')).at(-1)?.secured_financing_version, 22)
})

journey('repaying with collateral, while the line changes elsewhere', hugo, async (app) => {
  const { page } = app
  await start(app, hugo, `/borrow/repayment/repay?id=${FIRST}`)
  await button(page, /Bitcoin/).click()
  await field(page).fill('9000')
  await field(page).blur()
  await text(page, 'BTC ≈ 0.15077463 BTC').waitFor()
  assert.equal(await field(page).inputValue(), '9001.47')

  await field(page).fill('3000')
  await button(page, 'Make Payment').click()
  await page.getByText('30%→22.24%').waitFor()

  await changeElsewhere(app, { version: 4, used: '12000' })
  await button(page, 'Confirm').click()
  await readAlert(page, /has changed/)
  await page.getByText('40%→33.35%').waitFor()
  await confirm(page, 'Confirm Repayment')

  const paid = (await sent(app, 'repayment/partial')).at(-1)
  assert.deepEqual(paid?.source, { type: 'COLLATERAL', amount: { asset: 'BTC', amount: '0.05025' } })
  assert.equal(paid.secured_financing_version, 4)
})

journey('a change of the collateral looks made although the reload fails', hugo, async (app) => {
  const { page, sandbox } = app
  await start(app, hugo, `/borrow/edit-collateral?id=${FIRST}`)
  await button(page, 'Add Collateral: ETH').click()
  await field(page).fill('1')
  await button(page, 'Confirm').click()
  await page.getByText('30%→27.27%').waitFor()

  await sandbox('POST', 'answers', { path: 'financing/one', status: 500 })
  await button(page, 'Confirm').click()
  await text(page, 'Collateral updated: +1 ETH added to your credit line.').waitFor()
  await page.getByText('Confirm Add Collateral').waitFor({ state: 'hidden' })
})

journey('the lines follow the market, and tell their history', hugo, async (app) => {
  const { page, sandbox, phone } = app
  await start(app, hugo, '/borrow?id=..%2Fsettings')
  const gauges = page.getByTestId('borrow-screen').getByTestId('ltv-gauge')
  await gauges.getByText('30%').waitFor()
  await phone('send', { type: 'background' })
  await sandbox('PATCH', 'world', { assets: { BTC: { price: '25000' }, ETH: { price: '2000' } } })
  await phone('send', { type: 'foreground' })
  await gauges.getByText('72%').waitFor()
  await gauges.getByText('74%').waitFor({ state: 'hidden' })
  await button(page, 'Add Collateral').waitFor()

  await page.goto(new URL(`/borrow?id=${FIRST}`, page.url()).href)
  await page.getByRole('link', { name: 'View all' }).click()
  const history = page.getByTestId('borrow-history-screen')
  await history.getByText('Partial Repayment').hover()
  while (!(await history.getByText('Full Repayment').isVisible())) await page.mouse.wheel(0, 600)
  const pages = (await sent(app, 'operations/list')).filter(({ limit }) => limit === 30)
  assert.deepEqual(
    pages.map(({ offset }) => offset),
    [0, 30],
  )
  await history.getByText('Collateral Released').click()
  await text(page, '-0.1 BTC').waitFor()
})

journey('a closing that the server refuses leads to the repayment', hugo, async (app) => {
  const { page, sandbox } = app
  const repaid = { result: { secured_financing: { repayment: { amount: '0' } } } }
  await sandbox('POST', 'answers', { path: 'financing/one', times: 0, merge: repaid })
  await start(app, hugo, `/borrow/${FIRST}`)
  await button(page, 'Close Credit Line').click()
  await button(page, 'Keep Open').waitFor()
  await button(page, 'Close Credit Line').click()
  await confirm(page, 'Confirmation')
  await text(page, 'Balance Remaining').waitFor()
  await button(page, 'Repay').click()
  await text(page, 'Repay from Wallet').waitFor()
})

journey(
  'the keyboard covers no amount and no button on a small phone',
  { ...hugo, ...smallPhone },
  async (app) => {
    const { page, open } = app
    await start(app, hugo, `/borrow/use-credit-line?id=${FIRST}`)
    await field(page).fill('100')
    await inSight(field(page))
    await inSight(button(page, 'Borrow to Wallet'))

    await open(`/borrow/edit-collateral?id=${FIRST}`)
    await button(page, 'Add Collateral: ETH').click()
    await field(page).fill('1')
    await inSight(field(page))
    await inSight(button(page, 'Confirm'))
  },
)
