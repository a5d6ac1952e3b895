import assert from 'node:assert/strict'

import { agree, anna, pledge, start } from '../support/borrow.ts'
import { type App, journey } from '../support/journey.ts'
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

/** The answer to the confirmation is lost, and so is that to the question what became of it. */
async function loseConfirmation({ sandbox, press, alert }: App) {
  await sandbox('POST', 'answers', { path: '/confirm', act: true, status: 500 })
  await sandbox('POST', 'answers', { path: 'financing/one', status: 500 })
  await press('Confirm')
  await alert(/Something went wrong/)
}

journey(
  'an opening whose answer was lost is sent again as the same one, and one at a time',
  anna,
  async (app) => {
    const { page, press, sees, back, sent } = app
    const submit = page.getByTestId('borrow-open-credit-line-button-submit')
    await start(app, anna, '/borrow/open-credit-line?asset=eur')
    await pledge(app, /Bitcoin 0.25 BTC/, '0.1')

    await agree(app)
    await loseConfirmation(app)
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

journey('an opening whose answer was lost is found, and no second line opened', anna, async (app) => {
  const { page, sandbox, press, sees, sent } = app
  await start(app, anna, '/borrow/open-credit-line?asset=eur')
  await pledge(app, /Bitcoin 0.25 BTC/, '0.1')
  await agree(app)
  await sandbox('POST', 'answers', { path: '/confirm', act: true, status: 500 })
  await press('Confirm')
  await press('Got It!')

  await press('Open Credit Line')
  await press('EUR', 'radio')
  await press('Confirm')
  await pledge(app, /Bitcoin 0.15 BTC/, '0.05')
  await agree(app)
  await loseConfirmation(app)
  await press('Cancel')
  await page.getByRole('checkbox').waitFor({ state: 'detached' })
  await pledge(app, /Ethereum 2 ETH/, '0.5')
  await page.getByTestId('borrow-open-credit-line-button-submit').click()
  await sees('0 / 1,950 EUR')
  assert.equal((await sent('/confirm')).length, 2)
})

journey('a confirmation left open shows, and opens, what the pledge is worth now', anna, async (app) => {
  const { page, sandbox, phone, press, sees, sent } = app
  await start(app, anna, '/borrow/open-credit-line?asset=eur')
  await pledge(app, /Bitcoin 0.25 BTC/, '0.1')
  await agree(app)
  await phone('send', { type: 'background' })
  await sandbox('PATCH', 'world', { assets: { BTC: { price: '30000' } } })
  await phone('set', { online: false })
  await phone('send', { type: 'foreground' })
  await page.getByRole('button', { name: 'Confirm', disabled: true }).waitFor()
  await phone('set', { online: true })
  await page.getByTestId('sheet').getByText('€1,950').waitFor()
  await press('Confirm')
  await sees('Credit Line Activated')
  assert.equal((await sent('/confirm'))[0]?.operation_id, (await sent('initiate'))[1]?.operation_id)
})
