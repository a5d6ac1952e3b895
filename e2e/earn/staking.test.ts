import assert from 'node:assert/strict'

import { earnSteps } from '../support/earn.ts'
import { inSight, smallPhone } from '../support/inSight.ts'
import { journey } from '../support/journey.ts'

const gina = { signedInAs: 'gina@example.com' }

journey('stakes under one operation id for each opening', { ...gina, ...smallPhone }, async (app) => {
  const { page, hold, press, fill, sees, busy, alert, back, button, field, within, sent, refuse } = app
  const { start, wallet } = earnSteps(app, 'gina')
  await start()
  await press('Staking', 'tab')
  const card = page.getByTestId('earn-staking-card-SOL')

  await within(card).press('Stake More')
  await fill('Enter Amount', '1.5')
  await inSight(field('Enter Amount'))
  await inSight(button('Continue'))
  await press('Continue')
  await refuse('positions/deposit', { times: 2 })
  for (let tries = 0; tries < 2; tries++) {
    await press('Confirm')
    await alert('Not now.')
  }
  await press('Cancel')
  await page.getByText('Confirm Staking').waitFor({ state: 'detached' })

  await within(card).press('Stake More')
  await press('100%')
  assert.equal(await field('Enter Amount').inputValue(), '3.123456')
  await press('Continue')
  const release = await hold('positions/deposit')
  await press('Confirm')

  // While that request is under way, a new opening leads to no second one.
  await busy('Confirm')
  await back()
  await page.getByText('Confirm Staking').waitFor({ state: 'detached' })
  await within(card).press('Stake More')
  await busy('Continue')
  release()
  await sees('Stake Successful')
  await within(card).sees('13.123456 SOL')
  await press('Cancel')

  const [first, retry, reopened] = (await sent('positions/deposit')).map(({ operation_id }) => operation_id)
  assert.equal(retry, first)
  assert.notEqual(reopened, first)
  assert.equal(await wallet('SOL'), '0.000000789')
})

journey('claims, unstakes, and has it back after the unbonding', gina, async (app) => {
  const { page, phone, hold, press, fill, sees, back, button, field, within } = app
  const { start, inView, openCard, wallet, waitDays } = earnSteps(app, 'gina')
  await page.clock.install()
  await start()
  await press('Staking', 'tab')
  const card = page.getByTestId('earn-staking-card-SOL')
  const details = page.getByTestId('earn-staking-details-screen')

  // An explanation takes its presses itself.
  await within(card).press('Average APY')
  await page.getByText(/average Annual Percentage Yield/).click()
  await press('Got it')
  await openCard(card)

  // A reward that has come since is part of what is left.
  await within(details).sees('0.5 SOL')
  await waitDays(1)
  await press('Claim Rewards')
  await sees('0.50155342 SOL')
  await fill('Enter Amount', '0.2')
  // The second tap lands where Confirm has appeared, and must not count. The clock keeps the two close.
  await button('Continue').hover()
  // A jump, but a short one: requests under way must not run out of time.
  await page.clock.pauseAt(Date.now() + 10_000)
  for (let tap = 0; tap < 2; tap++) {
    await page.mouse.down()
    await page.mouse.up()
    await page.clock.runFor(60)
  }
  await page.clock.resume()
  const release = await hold('positions/list')
  await press('Confirm')
  await sees(/You claimed 0.2 SOL to your Wallet.\s+Your remaining claimable rewards are 0.30155342 SOL./)
  release()
  await press('Got it')
  await within(details).sees('-0.2 SOL')

  await press('Unstake')
  await fill('Enter Amount', '10')
  assert.equal(await field('Enter Amount').inputValue(), '9')
  await press('Continue')
  await press('Confirm')
  await press('Got it')
  await within(details).sees('Unstake Request')
  await within(details).press('Stake More')
  await sees('3.323456789 SOL')
  await press('Cancel')
  await page.getByText('Stake SOL').waitFor({ state: 'detached' })

  await back()
  await inView('earn-staking-card-SOL')
  await within(card).sees('Pending Unstake')
  await waitDays(3)
  await phone('send', { type: 'refresh' })
  await card.getByText('Pending Unstake').waitFor({ state: 'detached' })
  assert.equal(await wallet('SOL'), '12.323456789')
})

journey('waits for the new figures after a lost answer', gina, async (app) => {
  const { page, sandbox, press, fill, busy, sees, refuse, alert, back, within } = app
  await earnSteps(app, 'gina').start()
  await press('Staking', 'tab')
  const card = page.getByTestId('earn-staking-card-SOL')

  await within(card).press('Stake More')
  await fill('Enter Amount', '3')
  await press('Continue')
  await refuse('positions/deposit', { act: true, status: 500 })
  await refuse('wallet/summary', { status: 500, times: 0 })
  await refuse('positions/list', { status: 500, times: 0 })
  await press('Confirm')
  await alert(/./)
  await press('Cancel')
  await page.getByText('Confirm Staking').waitFor({ state: 'detached' })

  await within(card).press('Stake More')
  await fill('Enter Amount', '3')
  await busy('Continue')
  await press('Cancel')
  await page.getByText('Stake SOL').waitFor({ state: 'detached' })

  // What another form has read does not stand for the figures of this one.
  await sandbox('DELETE', 'answers')
  await refuse('positions/list', { status: 500, times: 0 })
  await press('Flexible', 'tab')
  await within(page.getByTestId('earn-card-flex-usdt')).press('Deposit')
  await page.locator('[data-testid=earn-deposit-button-submit]:not([aria-busy=true])').waitFor()
  await back()
  await press('Staking', 'tab')
  await within(card).press('Stake More')
  await busy('Continue')
  await sandbox('DELETE', 'answers')
  await sees('0.123456789 SOL')
  await press('100%')
  await press('Continue')
  await sees('0.123456 SOL')
})
