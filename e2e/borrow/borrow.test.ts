import assert from 'node:assert/strict'

import { agree, anna, balances, FIRST, hugo, pledge, start } from '../support/borrow.ts'
import { journey } from '../support/journey.ts'

journey('the whole life of a credit line', anna, async (app) => {
  const { page, hold, press, fill, sees, confirm, back, button, field, text, sent } = app
  await start(app, anna, '/borrow')
  await sees('On-Demand Capital')
  await press('Open Credit Line')
  await press('EUR', 'radio')
  await press('Confirm')

  for (const [row, amount, limit] of [
    [/Bitcoin 0.25 BTC/, '0.02', '€780'],
    [/Bitcoin 0.23 BTC/, '0.03', '€1,950'],
    [/Bitcoin 0.05 BTC/, '0.1', '€3,900'],
    [/Ethereum 2 ETH/, '0.5', '€4,800'],
  ] as const) {
    await pledge(app, row, amount)
    await sees(limit)
  }
  await press(/Ethereum 0.5 ETH/)
  await press('Reset Collateral')
  await sees('€3,900')

  await agree(app)
  await confirm('Confirmation')
  await press('Use Funds')
  const [[initiation], [confirmation]] = [await sent('initiate'), await sent('/confirm')]
  assert.deepEqual(initiation?.collateral, { wallet: [{ asset: 'BTC', amount: '0.1' }] })
  assert.equal(confirmation?.operation_id, initiation?.operation_id)

  await fill('Amount to Borrow', '3000')
  await press('Borrow to Wallet')
  await confirm('Confirm Borrow')
  await text('3,000 / 3,900 EUR').click()

  // The second change is accepted only with the version that the first has left.
  await press('Manage Collateral')
  await press('Add Collateral: ETH')
  await press('50%')
  await sees('33.33%')
  await press('Confirm')
  await confirm('Confirm Add Collateral')
  await press('Withdraw Collateral: BTC')
  await field().fill('0.01')
  await press('Confirm')
  await sees('0.09 BTC')
  await confirm('Confirm Withdrawal')
  await sees('8,400 EUR')
  const releaseList = await hold('financing/list')
  await back()

  const repay = async (amount: string, taken: string, close: () => Promise<unknown>) => {
    await press(/^Repay/)
    await press(/^EUR Euro €[\d,.]+$/)
    await fill('Amount to Repay', amount)
    await press('Make Payment')
    await confirm('Confirm Repayment')
    await sees(new RegExp(`^You repaid ${taken} from your Wallet`))
    assert.equal(await page.getByText('Insufficient funds in your Wallet').count(), 0)
    await close()
  }
  await repay('1000', '1,000 EUR', () => press('Got It!'))
  await sees('2,000.49 / 5,310 EUR')
  releaseList()
  await repay('2100', '2,000.81 EUR', back)

  await text('0 / 5,310 EUR').click()
  await press('Close Credit Line')
  await button('Keep Open').waitFor()
  await press('Close Credit Line')
  await sees('2 assets')
  await confirm('Confirmation')

  await sees('Multi-Collateral Credit')
  await press('History')
  await page.getByTestId('borrow-history-archive-button').click()
  await sees('Closed Date')
  const { EUR, BTC, ETH } = await balances(app, anna)
  assert.deepEqual({ EUR, BTC, ETH }, { EUR: '249.19', BTC: '0.25', ETH: '2' })
})

journey('the lines follow the market, and tell their history', hugo, async (app) => {
  const { page, sandbox, phone, press, sees, button, sent } = app
  await start(app, hugo, '/borrow?id=..%2Fsettings')
  const gauges = page.getByTestId('borrow-screen').getByTestId('ltv-gauge')
  await gauges.getByText('30%').waitFor()
  await phone('send', { type: 'background' })
  await sandbox('PATCH', 'world', { assets: { BTC: { price: '25000' }, ETH: { price: '2000' } } })
  await phone('send', { type: 'foreground' })
  await gauges.getByText('72%').waitFor()
  await gauges.getByText('74%').waitFor({ state: 'hidden' })
  await button(/^Add Collateral/).waitFor()

  await page.goto(new URL(`/borrow?id=${FIRST}`, page.url()).href)
  await press('View all', 'link')
  const history = page.getByTestId('borrow-history-screen')
  await history.getByText('Partial Repayment').hover()
  while (!(await history.getByText('Full Repayment').isVisible())) await page.mouse.wheel(0, 600)
  const pages = (await sent('operations/list')).filter(({ limit }) => limit === 30)
  assert.deepEqual(
    pages.map(({ offset }) => offset),
    [0, 30],
  )
  await history.getByText('Collateral Released').click()
  await sees('-0.1 BTC')
})
