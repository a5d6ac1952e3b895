import assert from 'node:assert/strict'

import { agree, anna, pledge, start } from '../support/borrow.ts'
import { journey } from '../support/journey.ts'
import { refusal } from '../support/requestSteps.ts'

journey('a late price of one pledge leaves the sheet of the next one open', anna, async (app) => {
  const { page, press, sees, confirm, back, field } = app
  await start(app, anna, '/borrow/open-credit-line?asset=eur')
  await press(/Bitcoin 0.25 BTC/)
  await field().fill('0.1')
  const releasePrice = await app.hold('/preview')
  await press('Confirm')
  await back()
  await page.getByRole('textbox').waitFor({ state: 'hidden' })

  await press(/Ethereum 2 ETH/)
  await field().fill('0.5')
  releasePrice()
  await sees('€3,900')
  await confirm('Add Collateral')
  await sees('€4,800')
})

journey('a price that arrives under the confirmation leaves the opening as it was', anna, async (app) => {
  const { press, sees, confirm, back, field } = app
  await start(app, anna, '/borrow/open-credit-line?asset=eur')
  await pledge(app, /Bitcoin 0.25 BTC/, '0.1')

  const releasePrice = await app.hold('/preview')
  await press(/Ethereum 2 ETH/)
  await field().fill('1')
  await press('Confirm')
  await back()
  await agree(app)
  releasePrice()
  await sees('€5,700')
  await confirm('Confirmation')
  await sees('Credit Line Activated')
})

journey('an opening keeps its own proposal under another one', anna, async (app) => {
  const { page, press, sees, back, sent } = app
  await start(app, anna, '/borrow/open-credit-line?asset=eur')
  await pledge(app, /Bitcoin 0.25 BTC/, '0.1')

  await press('How It Works')
  await page
    .getByTestId('borrow-how-it-works-screen')
    .getByRole('button', { name: 'Open Credit Line' })
    .click()
  await press('USDT', 'radio')
  await press('Confirm')
  await page.getByRole('radiogroup').waitFor({ state: 'detached' })
  await sees('Choose which Wallet Assets to use as collateral for this credit line.')
  await back()
  await sees('Key Points')
  await back()

  await page.getByTestId('borrow-open-credit-line-button-submit').click()
  await page.getByRole('checkbox').waitFor()
  const [initiation] = await sent('initiate')
  assert.deepEqual(initiation?.borrowing_power, { asset: 'EUR', amount: '3900' })
})

journey(
  'an opened line is not offered again, nor does a late refusal close the next sheet',
  anna,
  async (app) => {
    const { page, sandbox, press, sees, confirm, alert, back, button, field } = app
    await start(app, anna, '/borrow/open-credit-line?asset=eur')
    await pledge(app, /Bitcoin 0.25 BTC/, '0.1')

    await agree(app)
    await sandbox('POST', 'answers', {
      path: '/confirm',
      ...refusal('INSUFFICIENT_COLLATERAL', 'Too little.'),
    })
    const releaseRefusal = await app.hold('/confirm')
    await press('Confirm')
    await back()
    await page.getByRole('checkbox').waitFor({ state: 'detached' })
    await press(/Ethereum 2 ETH/)
    await field().fill('0.5')
    releaseRefusal()
    await alert(/Too little/)
    await confirm('Add Collateral')
    await sees('€4,800')

    await agree(app)
    await press('Confirm')
    await sees('Credit Line Activated')
    await back()
    await button(/Bitcoin 0.15 BTC/).waitFor()
    await page.getByTestId('borrow-open-credit-line-button-submit').waitFor({ state: 'detached' })
  },
)

journey(
  'an opening whose answer was lost is sent again as the same one, and one at a time',
  anna,
  async (app) => {
    const { page, sandbox, press, sees, alert, back, sent } = app
    const submit = page.getByTestId('borrow-open-credit-line-button-submit')
    await start(app, anna, '/borrow/open-credit-line?asset=eur')
    await pledge(app, /Bitcoin 0.25 BTC/, '0.1')

    await agree(app)
    await sandbox('POST', 'answers', { path: '/confirm', act: true, status: 500 })
    await press('Confirm')
    await alert(/Something went wrong/)
    await press('Cancel')
    await page.getByRole('checkbox').waitFor({ state: 'detached' })

    await agree(app)
    const release = await app.hold('/confirm')
    await press('Confirm')
    await back()
    await submit.and(page.locator('[aria-busy=true]')).waitFor()
    release()
    await sees('Credit Line Activated')
    const [lost, repeated, ...more] = await sent('/confirm')
    assert.deepEqual([repeated, more], [lost, []])
  },
)
