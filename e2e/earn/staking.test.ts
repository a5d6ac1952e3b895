import assert from 'node:assert/strict'

import { earnSteps } from '../support/earn.ts'
import { inSight, smallPhone } from '../support/inSight.ts'
import { journey } from '../support/journey.ts'

const gina = { signedInAs: 'gina@example.com' }

journey('stakes under one operation id for each opening', { ...gina, ...smallPhone }, async (app) => {
  const { page, phone, hold } = app
  const { start, press, button, busy, sees, field, segment, wallet, sent, refuse, closeAlert } = earnSteps(
    app,
    'gina',
  )
  await start()
  await segment('Staking').click()
  const card = page.getByTestId('earn-staking-card-SOL')

  await press('Stake More', card)
  await field('stake').fill('1.5')
  await inSight(field('stake'))
  await inSight(button('Continue'))
  await press('Continue')
  await refuse('positions/deposit', { times: 2 })
  for (let tries = 0; tries < 2; tries++) {
    await press('Confirm')
    await closeAlert()
  }
  await press('Cancel')
  await page.getByText('Confirm Staking').waitFor({ state: 'detached' })

  await press('Stake More', card)
  await press('100%')
  assert.equal(await field('stake').inputValue(), '3.123456')
  await press('Continue')
  const release = await hold('positions/deposit')
  await press('Confirm')

  // While that request is under way, a new opening leads to no second one.
  await busy('Confirm')
  await phone('send', { type: 'back' })
  await page.getByText('Confirm Staking').waitFor({ state: 'detached' })
  await press('Stake More', card)
  await busy('Continue')
  release()
  await sees(/Your total staked is now 13.123456 SOL.*~2–3 days/)
  await sees('13.123456 SOL', card)
  await press('Got it')

  const [first, retry, reopened] = (await sent('positions/deposit')).map(({ operation_id }) => operation_id)
  assert.equal(retry, first)
  assert.notEqual(reopened, first)
  assert.equal(await wallet('SOL'), '0.000000789')
})

journey('claims, unstakes, and has it back after the unbonding', gina, async (app) => {
  const { page, phone } = app
  const { start, press, button, sees, field, segment, inView, openCard, wallet, waitDays } = earnSteps(
    app,
    'gina',
  )
  await page.clock.install()
  await start()
  await segment('Staking').click()
  const card = page.getByTestId('earn-staking-card-SOL')
  const details = page.getByTestId('earn-staking-details-screen')

  // An explanation takes its presses itself.
  await press('Average APY', card)
  await page.getByText(/average Annual Percentage Yield/).click()
  await press('Got it')
  await openCard(card)

  await press('Claim Rewards')
  await field('claim').fill('0.2')
  // The second tap lands where Confirm has appeared, and must not count. The clock keeps the two close.
  await button('Continue').hover()
  await page.clock.pauseAt(Date.now() + 60_000)
  for (let tap = 0; tap < 2; tap++) {
    await page.mouse.down()
    await page.mouse.up()
    await page.clock.runFor(60)
  }
  await page.clock.resume()
  await press('Confirm')
  await sees(/You claimed 0.2 SOL to your Wallet.\s+Your remaining claimable rewards are 0.3 SOL./)
  await press('Got it')
  await sees('-0.2 SOL', details)

  await press('Unstake')
  await field('unstake').fill('10')
  assert.equal(await field('unstake').inputValue(), '9')
  await press('Continue')
  await press('Confirm')
  await press('Got it')
  await sees('Unstake Request', details)
  await press('Stake More', details)
  await sees('3.323456789 SOL')
  await press('Cancel')
  await page.getByText('Stake SOL').waitFor({ state: 'detached' })

  await phone('send', { type: 'back' })
  await inView('earn-staking-card-SOL')
  await sees('Pending Unstake', card)
  await waitDays(3)
  await phone('send', { type: 'refresh' })
  await card.getByText('Pending Unstake').waitFor({ state: 'detached' })
  assert.equal(await wallet('SOL'), '12.323456789')
})
