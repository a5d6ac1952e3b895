import assert from 'node:assert/strict'

import {
  balances,
  button,
  changeElsewhere,
  confirm,
  field,
  FIRST,
  hugo,
  readAlert,
  sent,
  start,
  text,
} from '../support/borrow.ts'
import { inSight, smallPhone } from '../support/inSight.ts'
import { journey } from '../support/journey.ts'
import { refusal } from '../support/requestSteps.ts'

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
  await button(page, 'Confirm').dblclick()
  await text(page, '11,000 / 19,500 EUR').waitFor()

  const [refused, carriedOut, ...more] = await sent(app, 'use')
  assert.notEqual(carriedOut?.operation_id, refused?.operation_id)
  assert.deepEqual(more, [])
})

const changes = [
  {
    endpoint: 'use',
    page: 'use-credit-line',
    amount: '2000',
    submit: 'Borrow to Wallet',
    told: /2,000 EUR added to your Wallet/,
    leaves: { EUR: '14000', ETH: '10' },
  },
  {
    endpoint: 'repayment/partial',
    page: 'repayment',
    choice: /^EUR Euro/,
    amount: '3000',
    submit: 'Make Payment',
    told: /You repaid 3,000 EUR from your Wallet/,
    leaves: { EUR: '9000', ETH: '10' },
  },
  {
    endpoint: 'collateral/add',
    page: 'edit-collateral',
    choice: 'Add Collateral: ETH',
    inSheet: true,
    amount: '1',
    submit: 'Confirm',
    told: /\+1 ETH added to your credit line/,
    leaves: { EUR: '12000', ETH: '9' },
  },
]

for (const { endpoint, choice, inSheet, amount, submit, told, leaves, ...change } of changes) {
  journey(
    `${endpoint}: the same again after a lost answer, and nothing else meanwhile`,
    hugo,
    async (app) => {
      const { page, sandbox, phone } = app
      await start(app, hugo, `/borrow/${change.page}?id=${FIRST}`)
      if (choice) await button(page, choice).click()
      await field(page).fill(amount)
      await button(page, submit).click()
      await page.getByText('→').first().waitFor()

      await sandbox('POST', 'answers', { path: endpoint, act: true, status: 500 })
      await button(page, 'Confirm').click()
      await readAlert(page, /Something went wrong/)
      const release = await app.hold(endpoint)
      await button(page, 'Confirm').click()
      await phone('send', { type: 'back' })
      await page.getByText('→').first().waitFor({ state: 'hidden' })

      if (inSheet && choice) {
        await button(page, choice).click()
        await field(page).fill(amount)
      }
      await button(page, submit).and(page.locator('[aria-busy=true]')).dispatchEvent('click')
      release()
      await page.getByText(told).first().waitFor()

      const [lost, repeated, ...more] = await sent(app, endpoint)
      assert.deepEqual([repeated, more], [lost, []])
      const { EUR, ETH } = await balances(app, hugo)
      assert.deepEqual({ EUR, ETH }, leaves)
    },
  )
}

journey('a draw and a closing catch up with a line that has changed elsewhere', hugo, async (app) => {
  const { page, open } = app
  await start(app, hugo, `/borrow/use-credit-line?id=${FIRST}`)
  await field(page).fill('3000')
  await changeElsewhere(app, { version: 11, used: '6000' })
  await button(page, 'Borrow to Wallet').click()
  await readAlert(page, /has changed/)
  await text(page, '13,500 EUR').waitFor()
  await field(page).fill('3000')
  await button(page, 'Borrow to Wallet').click()
  await page.getByText('20%→30%').waitFor()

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
  await button(page, 'Confirm').click({ trial: true })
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

  await changeElsewhere(app, { version: 4, used: '15000' })
  await button(page, '10%').click()
  await readAlert(page, /has changed/)
  await text(page, '15,000 EUR').waitFor()
  await field(page).fill('3000')
  await button(page, 'Make Payment').click()
  await page.getByText('50%→44.48%').waitFor()

  await changeElsewhere(app, { version: 5, used: '12000' })
  await button(page, 'Confirm').click()
  await readAlert(page, /has changed/)
  await page.getByText('40%→33.35%').waitFor()
  await confirm(page, 'Confirm Repayment')

  const paid = (await sent(app, 'repayment/partial')).at(-1)
  assert.deepEqual(paid?.source, { type: 'COLLATERAL', amount: { asset: 'BTC', amount: '0.05025' } })
  assert.equal(paid.secured_financing_version, 5)
  await page.getByText('You repaid 3,000 EUR.').waitFor()
})

journey('a withdrawal of collateral catches up with a line that has changed elsewhere', hugo, async (app) => {
  const { page } = app
  await start(app, hugo, `/borrow/edit-collateral?id=${FIRST}`)
  await button(page, 'Withdraw Collateral: BTC').click()
  await text(page, '0.26923076 BTC').waitFor()

  await changeElsewhere(app, { version: 11, used: '3900' })
  await button(page, '10%').click()
  await readAlert(page, /has changed/)
  await text(page, '0.4 BTC').waitFor()
  await field(page).fill('0.1')
  await button(page, 'Confirm').click()
  await page.getByText('13%→16.25%').waitFor()

  await changeElsewhere(app, { version: 12, collateral: [{ asset: 'BTC', amount: '0.3' }] })
  await button(page, 'Confirm').click()
  await readAlert(page, /has changed/)
  await page.getByText('21.66%→32.5%').waitFor()
  await text(page, '0.2 BTC').waitFor()
  await confirm(page, 'Confirm Withdrawal')
  await text(page, '12,000 EUR').waitFor()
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

journey('what is answered after the user has moved on leaves them where they are', hugo, async (app) => {
  const { page, phone, open } = app
  await start(app, hugo, `/borrow/edit-collateral?id=${FIRST}`)
  await button(page, 'Add Collateral: ETH').click()
  await field(page).fill('1')
  await button(page, 'Confirm').click()
  await page.getByText('30%→27.27%').waitFor()
  const releaseAddition = await app.hold('collateral/add')
  await button(page, 'Confirm').click()
  await phone('send', { type: 'back' })
  await page.getByText('Confirm Add Collateral').waitFor({ state: 'hidden' })
  await button(page, 'Withdraw Collateral: BTC').click()
  await field(page).fill('0.05')
  releaseAddition()
  await text(page, 'Collateral updated: +1 ETH added to your credit line.').waitFor()
  await button(page, 'Confirm').click()
  await confirm(page, 'Confirm Withdrawal')

  await open(`/borrow/use-credit-line?id=${FIRST}`)
  await field(page).fill('2000')
  await button(page, 'Borrow to Wallet').click()
  await text(page, 'Confirm Borrow').waitFor()
  const releaseDraw = await app.hold('/use')
  await button(page, 'Confirm').click()
  await phone('send', { type: 'link', url: 'https://links.velmo.test/go/withdrawfiat?currencyCode=eur' })
  await page.getByTestId('withdraw-fiat-screen').waitFor()
  releaseDraw()
  const told = page.locator('#root').getByText('2,000 EUR added to your Wallet')
  await told.waitFor()
  await told.waitFor({ state: 'hidden' })
  await page.getByTestId('withdraw-fiat-screen').waitFor()

  await open(`/borrow/use-credit-line?id=${FIRST}`)
  await field(page).fill('1000')
  await button(page, 'Borrow to Wallet').click()
  const releaseSecond = await app.hold('/use')
  await button(page, 'Confirm').click()
  await phone('send', { type: 'link', url: 'velmo://borrow' })
  await text(page, /^11,000 \/ /).waitFor()
  releaseSecond()
  await text(page, /^12,000 \/ /).waitFor()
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
