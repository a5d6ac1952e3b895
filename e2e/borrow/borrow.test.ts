import assert from 'node:assert/strict'

import { anna, balances, button, confirm, field, FIRST, hugo, sent, start, text } from '../support/borrow.ts'
import { journey } from '../support/journey.ts'

journey('the whole life of a credit line', anna, async (app) => {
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

  const repay = async (amount: string, taken: string, close: () => Promise<unknown>) => {
    await button(page, /^Repay/).click()
    await button(page, /^EUR Euro €[\d,.]+$/).click()
    await page.getByRole('textbox', { name: 'Amount to Repay' }).fill(amount)
    await button(page, 'Make Payment').click()
    await confirm(page, 'Confirm Repayment')
    await page.getByText(`You repaid ${taken} from your Wallet.`).waitFor()
    assert.equal(await page.getByText('Insufficient funds in your Wallet').count(), 0)
    await close()
  }
  await repay('1000', '1,000 EUR', () => button(page, 'Got It!').click())
  await text(page, '2,000.49 / 5,310 EUR').waitFor()
  await repay('2100', '2,000.81 EUR', () => app.phone('send', { type: 'back' }))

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
  await button(page, 'Add Collateral: EUR').waitFor()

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
