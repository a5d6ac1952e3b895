import assert from 'node:assert/strict'

import { earnSteps } from '../support/earn.ts'
import { journey } from '../support/journey.ts'

journey(
  'follows a link to a segment each time, and a new display currency',
  { signedInAs: 'gina@example.com' },
  async (app) => {
    const { page, sandbox, phone, press, sees } = app
    const { start, inView } = earnSteps(app, 'gina')
    const followLink = async () => {
      await phone('send', { type: 'link', url: 'velmo://earn?tab=staking' })
      await page.getByRole('tab', { name: 'Staking', selected: true }).waitFor()
      await inView('earn-staking-card-SOL')
    }
    const showFlexible = async () => {
      await press('Flexible', 'tab')
      await inView('earn-card-flex-usdt')
    }
    await start()
    await showFlexible()
    await followLink()
    await showFlexible()

    await sandbox('PATCH', 'users/gina@example.com', { display_currency: 'GBP' })
    await press('Wallet', 'tab')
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
  const { page, sandbox, press, sees, back } = app
  const { start, inView } = earnSteps(app, 'anna')
  await sandbox('PATCH', 'remote-configuration', {
    featureEarnStaking: 'false',
    featureEarnStakingAllowedAccounts: '[100101]',
  })
  await start()
  await press('Staking', 'tab')
  await press('How It Works')
  await sees('Choose TRX or SOL')
  await back()
  await press('Start Staking')
  await inView('earn-staking-card-SOL')
  assert.equal(await page.getByTestId('earn-totals').count(), 0)
})

journey(
  'a total that arrives without a value stands over the savings as "N/A"',
  { signedInAs: 'gina@example.com' },
  async (app) => {
    const { sandbox, press, sees } = app
    const { start, inView } = earnSteps(app, 'gina')
    await sandbox('POST', 'answers', {
      path: 'earn/total-balance',
      times: 0,
      merge: { result: { total_balance: null } },
    })
    await start()
    await sees('N/A')
    await press('Flexible', 'tab')
    await inView('earn-card-flex-usdt')
  },
)

journey('a failed total can be asked for again', { signedInAs: 'anna@example.com' }, async (app) => {
  const { sandbox, press, sees, alert, button, refuse } = app
  const { start } = earnSteps(app, 'anna')
  await sandbox('PATCH', 'remote-configuration', { featureEarnStaking: 'false' })
  await refuse('earn/total-balance', { times: 2 })
  await start()
  await alert('Not now.')
  await press('Try Again')
  await sees('Start Saving')
  assert.equal(await button('Start Staking').count(), 0)
})

journey(
  'totals and what they sum up are of one moment, for days',
  { signedInAs: 'gina@example.com' },
  async (app) => {
    const { page, sandbox, phone, press, sees, within } = app
    const { start, waitDays } = earnSteps(app, 'gina')
    const comeBack = async (days: number, price: string) => {
      await waitDays(days)
      await sandbox('PATCH', 'world', { assets: { SOL: { price } } })
      await phone('send', { type: 'background' })
      await phone('send', { type: 'foreground' })
    }
    await start()
    await press('Home', 'tab')
    const deposits = page.getByTestId('home-earn-deposits')
    await within(deposits).sees('≈€1,500')
    await comeBack(1, '200')
    await within(deposits).sees('≈€2,000')

    await press('Earn', 'tab')
    await sees('Mar 5, 2027')
    await comeBack(200, '100')
    await sees('Sep 5, 2027')

    await press('Staking', 'tab')
    const card = page.getByTestId('earn-staking-card-SOL')
    await within(card).sees('≈€1,000')
    await within(card).press('Claim')
    await press('100%')
    await press('Continue')
    await waitDays(1)
    await press('Confirm')
    await sees(/remaining claimable rewards are 0.0017\d* SOL/)
  },
)
