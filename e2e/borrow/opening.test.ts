import assert from 'node:assert/strict'

import { anna, button, confirm, field, readAlert, sent, start, text } from '../support/borrow.ts'
import { journey } from '../support/journey.ts'
import { refusal } from '../support/requestSteps.ts'

journey('a late price of one pledge leaves the sheet of the next one open', anna, async (app) => {
  const { page, phone } = app
  await start(app, anna, '/borrow/open-credit-line?asset=eur')
  await button(page, /Bitcoin 0.25 BTC/).click()
  await field(page).fill('0.1')
  const releasePrice = await app.hold('/preview')
  await button(page, 'Confirm').click()
  await phone('send', { type: 'back' })
  await page.getByRole('textbox').waitFor({ state: 'hidden' })

  await button(page, /Ethereum 2 ETH/).click()
  await field(page).fill('0.5')
  releasePrice()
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

  const releasePrice = await app.hold('/preview')
  await button(page, /Ethereum 2 ETH/).click()
  await field(page).fill('1')
  await button(page, 'Confirm').click()
  await phone('send', { type: 'back' })
  await page.getByTestId('borrow-open-credit-line-button-submit').click()
  await page.getByRole('checkbox').click()
  releasePrice()
  await text(page, '€5,700').waitFor()
  await confirm(page, 'Confirmation')
  await text(page, 'Credit Line Activated').waitFor()
})

journey('an opening keeps its own proposal under another one', anna, async (app) => {
  const { page, phone } = app
  await start(app, anna, '/borrow/open-credit-line?asset=eur')
  await button(page, /Bitcoin 0.25 BTC/).click()
  await field(page).fill('0.1')
  await confirm(page, 'Add Collateral')

  await button(page, 'How It Works').click()
  await page
    .getByTestId('borrow-how-it-works-screen')
    .getByRole('button', { name: 'Open Credit Line' })
    .click()
  await page.getByRole('radio', { name: 'USDT' }).click()
  await button(page, 'Confirm').click()
  await page.getByRole('radiogroup').waitFor({ state: 'detached' })
  await text(page, 'Choose which Wallet Assets to use as collateral for this credit line.').waitFor()
  await phone('send', { type: 'back' })
  await text(page, 'Key Points').waitFor()
  await phone('send', { type: 'back' })

  await page.getByTestId('borrow-open-credit-line-button-submit').click()
  await page.getByRole('checkbox').waitFor()
  const [initiation] = await sent(app, 'initiate')
  assert.deepEqual(initiation?.borrowing_power, { asset: 'EUR', amount: '3900' })
})

journey(
  'an opened line is not offered again, nor does a late refusal close the next sheet',
  anna,
  async (app) => {
    const { page, phone, sandbox } = app
    await start(app, anna, '/borrow/open-credit-line?asset=eur')
    await button(page, /Bitcoin 0.25 BTC/).click()
    await field(page).fill('0.1')
    await confirm(page, 'Add Collateral')

    await page.getByTestId('borrow-open-credit-line-button-submit').click()
    await page.getByRole('checkbox').click()
    await sandbox('POST', 'answers', {
      path: '/confirm',
      ...refusal('INSUFFICIENT_COLLATERAL', 'Too little.'),
    })
    const releaseRefusal = await app.hold('/confirm')
    await button(page, 'Confirm').click()
    await phone('send', { type: 'back' })
    await page.getByRole('checkbox').waitFor({ state: 'detached' })
    await button(page, /Ethereum 2 ETH/).click()
    await field(page).fill('0.5')
    releaseRefusal()
    await readAlert(page, /Too little/)
    await confirm(page, 'Add Collateral')
    await text(page, '€4,800').waitFor()

    await page.getByTestId('borrow-open-credit-line-button-submit').click()
    await page.getByRole('checkbox').click()
    await button(page, 'Confirm').click()
    await text(page, 'Credit Line Activated').waitFor()
    await phone('send', { type: 'back' })
    await button(page, /Bitcoin 0.15 BTC/).waitFor()
    await page.getByTestId('borrow-open-credit-line-button-submit').waitFor({ state: 'detached' })
  },
)

journey(
  'an opening whose answer was lost is sent again as the same one, and one at a time',
  anna,
  async (app) => {
    const { page, phone, sandbox } = app
    const submit = page.getByTestId('borrow-open-credit-line-button-submit')
    const agree = async () => {
      await submit.click()
      await page.getByRole('checkbox').click()
    }
    await start(app, anna, '/borrow/open-credit-line?asset=eur')
    await button(page, /Bitcoin 0.25 BTC/).click()
    await field(page).fill('0.1')
    await confirm(page, 'Add Collateral')

    await agree()
    await sandbox('POST', 'answers', { path: '/confirm', act: true, status: 500 })
    await button(page, 'Confirm').click()
    await readAlert(page, /Something went wrong/)
    await button(page, 'Cancel').click()
    await page.getByRole('checkbox').waitFor({ state: 'detached' })

    await agree()
    const release = await app.hold('/confirm')
    await button(page, 'Confirm').click()
    await phone('send', { type: 'back' })
    await submit.and(page.locator('[aria-busy=true]')).waitFor()
    release()
    await text(page, 'Credit Line Activated').waitFor()
    const [lost, repeated, ...more] = await sent(app, 'confirm')
    assert.deepEqual([repeated, more], [lost, []])
  },
)
