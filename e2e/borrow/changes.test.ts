import assert from 'node:assert/strict'

import { balances, changeElsewhere, FIRST, hugo, start } from '../support/borrow.ts'
import { inSight, smallPhone } from '../support/inSight.ts'
import { journey } from '../support/journey.ts'
import { refusal } from '../support/requestSteps.ts'

journey('a draw is priced for its own amount and is carried out once', hugo, async (app) => {
  const { page, sandbox, press, sees, alert, button, field, sent } = app
  await start(app, hugo, `/borrow/use-credit-line?id=${FIRST}`)
  await press('10%')
  await sees('33.5%')

  await field().fill('')
  await field().pressSequentially('2000')
  assert.equal((await sent('use/impact')).length, 1)

  // A press that takes the focus off the field as it comes down.
  await sandbox('POST', 'answers', { path: 'use/impact', delay: 500 })
  await button('Borrow to Wallet').hover()
  await page.mouse.down()
  await field().blur()
  await page.mouse.up()
  await sees('30%→36.66%')
  assert.equal((await sent('use/impact')).length, 2)

  await sandbox('POST', 'answers', { path: '/use', ...refusal('PAUSED', 'Not just now.') })
  await press('Confirm')
  await alert(/Not just now/)
  await button('Confirm').dblclick()
  await sees('11,000 / 19,500 EUR')

  const [refused, carriedOut, ...more] = await sent('/use')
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
    told: /Repayment Successful/,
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
      const { page, sandbox, press, sees, alert, back, button, field, sent } = app
      await start(app, hugo, `/borrow/${change.page}?id=${FIRST}`)
      if (choice) await press(choice)
      await field().fill(amount)
      await press(submit)
      await sees(/→/)

      await sandbox('POST', 'answers', { path: endpoint, act: true, status: 500 })
      await press('Confirm')
      await alert(/Something went wrong/)
      const release = await app.hold(endpoint)
      await press('Confirm')
      await back()
      await page.getByText('→').first().waitFor({ state: 'hidden' })

      if (inSheet && choice) {
        await press(choice)
        await field().fill(amount)
      }
      await button(submit).and(page.locator('[aria-busy=true]')).dispatchEvent('click')
      release()
      await sees(told)

      const [lost, repeated, ...more] = await sent(endpoint)
      assert.deepEqual([repeated, more], [lost, []])
      const { EUR, ETH } = await balances(app, hugo)
      assert.deepEqual({ EUR, ETH }, leaves)
    },
  )
}

journey('after an outage a draw waits for the new figures', hugo, async (app) => {
  const { sandbox, press, sees, alert, busy, field } = app
  await start(app, hugo, `/borrow/use-credit-line?id=${FIRST}`)
  await field().fill('2000')
  await press('Borrow to Wallet')
  await sandbox('POST', 'answers', { path: '/use', act: true, status: 502 })
  await sandbox('POST', 'answers', { path: 'financing/one', status: 502, times: 2 })
  await press('Confirm')
  await alert(/Something went wrong/)
  await press('Cancel')
  await busy('Borrow to Wallet')
  await sees('8,500 EUR')
  await press('Borrow to Wallet')
  await sees('36.66%→43.33%')
})

journey('a repayment follows wallet and debt while the app is away', hugo, async (app) => {
  const { sandbox, phone, press, sees, confirm } = app
  const away = async (happens: () => Promise<unknown>) => {
    await phone('send', { type: 'background' })
    await happens()
    await phone('send', { type: 'foreground' })
  }
  await start(app, hugo, `/borrow/repayment?id=${FIRST}`)
  await press(/^EUR Euro/)
  await sees('12,000 EUR')
  await away(() => sandbox('PATCH', 'users/hugo@example.com', { balances: { EUR: '20000' } }))
  await sees('20,000 EUR')

  await press('100%')
  await press('Make Payment')
  await sees('30%→0%')
  // The connection may come a moment after the app: the confirmation waits for it.
  await away(async () => {
    await sandbox('POST', 'clock', { advance: 30 * 86_400 })
    await sandbox('POST', 'answers', { path: 'financing/one', status: 502 })
  })
  await sees('30.14%→0%')
  await confirm('Confirm Repayment')
  await sees(/^You repaid 9,045.85 EUR/)
})

journey('a draw and a closing catch up with a line that has changed elsewhere', hugo, async (app) => {
  const { open, press, sees, confirm, alert, button, field, sent } = app
  await start(app, hugo, `/borrow/use-credit-line?id=${FIRST}`)
  await field().fill('3000')
  await changeElsewhere(app, { version: 11, used: '6000' })
  await press('Borrow to Wallet')
  await alert(/has changed/)
  await sees('13,500 EUR')
  await field().fill('3000')
  await press('Borrow to Wallet')
  await sees('20%→30%')

  await changeElsewhere(app, { version: 12, used: '12000' })
  await press('Confirm')
  await alert(/has changed/)
  await sees('40%→50%')
  await confirm('Confirm Borrow')
  await sees('15,000 / 19,500 EUR')

  await changeElsewhere(app, { version: 21, used: '0' })
  await open(`/borrow/${FIRST}`)
  await press('Close Credit Line')
  await button('Keep Open').waitFor()
  await press('Close Credit Line')
  await button('Confirm').click({ trial: true })
  await changeElsewhere(app, { version: 22, collateral: [{ asset: 'BTC', amount: '0.3' }] })
  await press('Confirm')
  await alert(/has changed/)
  await sees('0.3 BTC')
  await confirm('Confirmation')
  assert.equal((await sent('/close')).at(-1)?.secured_financing_version, 22)
})

journey('repaying with collateral, while the line changes elsewhere', hugo, async (app) => {
  const { press, sees, confirm, alert, field, sent } = app
  await start(app, hugo, `/borrow/repayment/repay?id=${FIRST}`)
  await press(/Bitcoin/)
  await field().fill('9000')
  await field().blur()
  await sees('BTC ≈ 0.15077463 BTC')
  assert.equal(await field().inputValue(), '9001.47')

  await changeElsewhere(app, { version: 4, used: '15000' })
  await press('10%')
  await alert(/has changed/)
  await sees('15,000 EUR')
  await field().fill('3000')
  await press('Make Payment')
  await sees('50%→44.48%')

  await changeElsewhere(app, { version: 5, used: '12000' })
  await press('Confirm')
  await alert(/has changed/)
  await sees('40%→33.35%')
  await confirm('Confirm Repayment')

  const paid = (await sent('repayment/partial')).at(-1)
  assert.deepEqual(paid?.source, { type: 'COLLATERAL', amount: { asset: 'BTC', amount: '0.05025' } })
  assert.equal(paid.secured_financing_version, 5)
  await sees(/^You repaid 3,000 EUR\./)
})

journey('a withdrawal of collateral catches up with a line that has changed elsewhere', hugo, async (app) => {
  const { press, sees, confirm, alert, field } = app
  await start(app, hugo, `/borrow/edit-collateral?id=${FIRST}`)
  await press('Withdraw Collateral: BTC')
  await sees('0.26923076 BTC')

  await changeElsewhere(app, { version: 11, used: '3900' })
  await press('10%')
  await alert(/has changed/)
  await sees('0.4 BTC')
  await field().fill('0.1')
  await press('Confirm')
  await sees('13%→16.25%')

  await changeElsewhere(app, { version: 12, collateral: [{ asset: 'BTC', amount: '0.3' }] })
  await press('Confirm')
  await alert(/has changed/)
  await sees('21.66%→32.5%')
  await sees('0.2 BTC')
  await confirm('Confirm Withdrawal')
  await sees('12,000 EUR')
})

journey('a change of the collateral looks made although the reload fails', hugo, async (app) => {
  const { page, sandbox, press, sees, field } = app
  await start(app, hugo, `/borrow/edit-collateral?id=${FIRST}`)
  await press('Add Collateral: ETH')
  await field().fill('1')
  await press('Confirm')
  await sees('30%→27.27%')

  await sandbox('POST', 'answers', { path: 'financing/one', status: 500 })
  await press('Confirm')
  await sees('Collateral updated: +1 ETH added to your credit line.')
  await page.getByText('Confirm Add Collateral').waitFor({ state: 'hidden' })
})

journey('what is answered after the user has moved on leaves them where they are', hugo, async (app) => {
  const { page, sandbox, phone, open, press, sees, confirm, back, field } = app
  await start(app, hugo, `/borrow/edit-collateral?id=${FIRST}`)
  await press('Add Collateral: ETH')
  await field().fill('1')
  await press('Confirm')
  await sees('30%→27.27%')
  const releaseAddition = await app.hold('collateral/add')
  await press('Confirm')
  await back()
  await page.getByText('Confirm Add Collateral').waitFor({ state: 'hidden' })
  await press('Withdraw Collateral: BTC')
  await field().fill('0.05')
  // The withdrawal has to wait for what the addition has made of the line.
  await sandbox('POST', 'answers', { path: 'financing/one', delay: 1500 })
  releaseAddition()
  await sees('Collateral updated: +1 ETH added to your credit line.')
  await press('Confirm')
  await confirm('Confirm Withdrawal')

  await open(`/borrow/use-credit-line?id=${FIRST}`)
  await field().fill('2000')
  await press('Borrow to Wallet')
  await sees('Confirm Borrow')
  const releaseDraw = await app.hold('/use')
  await press('Confirm')
  await phone('send', { type: 'link', url: 'https://links.velmo.test/go/withdrawfiat?currencyCode=eur' })
  await page.getByTestId('withdraw-fiat-screen').waitFor()
  releaseDraw()
  const told = page.locator('#root').getByText('2,000 EUR added to your Wallet')
  await told.waitFor()
  await told.waitFor({ state: 'hidden' })
  await page.getByTestId('withdraw-fiat-screen').waitFor()

  await open(`/borrow/use-credit-line?id=${FIRST}`)
  await field().fill('1000')
  await press('Borrow to Wallet')
  const releaseSecond = await app.hold('/use')
  await press('Confirm')
  await phone('send', { type: 'link', url: 'velmo://borrow' })
  await sees(/^11,000 \/ /)
  releaseSecond()
  await sees(/^12,000 \/ /)
})

journey('a closing that the server refuses leads to the repayment', hugo, async (app) => {
  const { sandbox, press, sees, confirm, button } = app
  const repaid = { result: { secured_financing: { repayment: { amount: '0' } } } }
  await sandbox('POST', 'answers', { path: 'financing/one', times: 0, merge: repaid })
  await start(app, hugo, `/borrow/${FIRST}`)
  await press('Close Credit Line')
  await button('Keep Open').waitFor()
  await press('Close Credit Line')
  await confirm('Confirmation')
  await sees('Balance Remaining')
  await press('Repay')
  await sees('Repay from Wallet')
})

journey(
  'the keyboard covers no amount and no button on a small phone',
  { ...hugo, ...smallPhone },
  async (app) => {
    const { open, press, button, field } = app
    await start(app, hugo, `/borrow/use-credit-line?id=${FIRST}`)
    await field().fill('100')
    await inSight(field())
    await inSight(button('Borrow to Wallet'))

    await open(`/borrow/edit-collateral?id=${FIRST}`)
    await press('Add Collateral: ETH')
    await field().fill('1')
    await inSight(field())
    await inSight(button('Confirm'))
  },
)
