import assert from 'node:assert/strict'

import { earnSteps } from '../support/earn.ts'
import { journey } from '../support/journey.ts'

journey(
  'follows a link to a segment each time, and a new display currency',
  { signedInAs: 'gina@example.com' },
  async (app) => {
    const { page, phone, sandbox } = app
    const { start, sees, segment, inView } = earnSteps(app, 'gina')
    const followLink = async () => {
      await phone('send', { type: 'link', url: 'velmo://earn?tab=staking' })
      await segment('Staking', true).waitFor()
      await inView('earn-staking-card-SOL')
    }
    const showFlexible = async () => {
      await segment('Flexible').click()
      await inView('earn-card-flex-usdt')
    }
    await start()
    await showFlexible()
    await followLink()
    await showFlexible()

    await sandbox('PATCH', 'users/gina@example.com', { display_currency: 'GBP' })
    await page.getByTestId('tab-wallet').click()
    // Only a list that is in view can be pulled.
    await page.getByTestId('wallet-total').hover()
    await phone('send', { type: 'refresh' })
    await page.getByTestId('wallet-total').filter({ hasText: '£' }).waitFor()
    await followLink()
    await sees('≈£1,250')
    await showFlexible()
    await sees('≈£150')
    await sees('£900')
  },
)

journey('introduces staking to the accounts on its list', { signedInAs: 'anna@example.com' }, async (app) => {
  const { page, phone, sandbox } = app
  const { start, press, sees, segment, inView } = earnSteps(app, 'anna')
  await sandbox('PATCH', 'remote-configuration', {
    featureEarnStaking: 'false',
    featureEarnStakingAllowedAccounts: '[100101]',
  })
  await start()
  await segment('Staking').click()
  await press('How It Works')
  await sees('Choose TRX or SOL')
  await phone('send', { type: 'back' })
  await press('Start Staking')
  await inView('earn-staking-card-SOL')
  assert.equal(await page.getByTestId('earn-totals').count(), 0)
})

journey(
  'a total that arrives without a value stands over the savings as "N/A"',
  { signedInAs: 'gina@example.com' },
  async (app) => {
    const { sandbox } = app
    const { start, sees, segment, inView } = earnSteps(app, 'gina')
    await sandbox('POST', 'answers', {
      path: 'earn/total-balance',
      times: 0,
      merge: { result: { total_balance: null } },
    })
    await start()
    await sees('N/A')
    await segment('Flexible').click()
    await inView('earn-card-flex-usdt')
  },
)

journey(
  'a failed total shows placeholders until it arrives',
  { signedInAs: 'anna@example.com' },
  async (app) => {
    const { page, sandbox } = app
    const { start, button, sees, refuse, closeAlert } = earnSteps(app, 'anna')
    await sandbox('PATCH', 'remote-configuration', { featureEarnStaking: 'false' })
    await refuse('earn/total-balance', { times: 2 })
    await start()
    await closeAlert()
    assert.equal(await page.getByTestId('earn-screen').getByRole('progressbar').count(), 0)

    await page.getByTestId('tab-wallet').click()
    await page.getByTestId('tab-earn').click()
    await sees('Start Saving')
    assert.equal(await button('Start Staking').count(), 0)
  },
)

journey(
  'totals and what they sum up are of one moment, for days',
  { signedInAs: 'gina@example.com' },
  async (app) => {
    const { page, phone, sandbox } = app
    const { start, press, sees, segment, waitDays } = earnSteps(app, 'gina')
    const comeBack = async (days: number, price: string) => {
      await waitDays(days)
      await sandbox('PATCH', 'world', { assets: { SOL: { price } } })
      await phone('send', { type: 'background' })
      await phone('send', { type: 'foreground' })
    }
    await start()
    await page.getByTestId('tab-home').click()
    const deposits = page.getByTestId('home-earn-deposits')
    await sees('≈€1,500', deposits)
    await comeBack(1, '200')
    await sees('≈€2,000', deposits)

    await page.getByTestId('tab-earn').click()
    await sees('Mar 5, 2027')
    await comeBack(200, '100')
    await sees('Sep 5, 2027')

    await segment('Staking').click()
    const card = page.getByTestId('earn-staking-card-SOL')
    await sees('≈€1,000', card)
    await press('Claim', card)
    await press('100%')
    await press('Continue')
    await waitDays(1)
    await press('Confirm')
    await sees(/remaining claimable rewards are 0.0017\d* SOL/)
  },
)
