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
