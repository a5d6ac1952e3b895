import assert from 'node:assert/strict'

import { eventually } from '../support/eventually.ts'
import { journey, type App } from '../support/journey.ts'
import { settingsSteps } from '../support/settings.ts'

const as = (name: string) => ({ signedInAs: `${name}@example.com` })

/** With an authenticator, or the app would ask for one first. */
async function openHome({ page, sandbox, open }: App, name: string) {
  await sandbox('PATCH', `users/${name}@example.com`, { tfa: 'totp' })
  await open()
  await page.getByTestId('home-exchange').getByRole('button', { name: 'Exchange Now' }).waitFor()
}

const lines = async ({ page }: App, id: string) =>
  (await page.getByTestId(id).getByRole('link').allInnerTexts()).map((text) => text.replace(/\s+/g, ' '))

journey('from home into each product and back', as('gina'), async (app) => {
  const { page, sandbox, phone, press, back, within, requests } = app
  const home = page.getByTestId('home-screen')
  const button = (name: string) => home.getByRole('button', { name, exact: true }).first()
  const link = (name: RegExp) => home.getByRole('link', { name }).first()
  async function backHome() {
    await back()
    await page.getByRole('tab', { name: 'Home', selected: true }).waitFor()
    await page.waitForURL(/\/home$/)
  }
  await openHome(app, 'gina')

  assert.equal(await page.getByTestId('home-total').innerText(), '€20,248.75')
  await eventually(async () => {
    assert.deepEqual((await lines(app, 'home-earn-deposits')).slice(1), [
      'SOL Staking 6.3% APY 10 SOL ≈€1,500',
      'USDT Fixed 7% APR 1,000 USDT ≈€900',
      'USDT Flexible 5.2% APY 200 USDT ≈€180',
    ])
  })
  await eventually(async () => {
    const rates = await requests('exchange/rate')
    const pairs = rates.map(({ body }) => `${body.from_asset}/${body.to_asset}`)
    assert.deepEqual(pairs.sort(), ['BTC/EUR', 'BTC/USDT', 'ETH/USDC'])
  })

  for (const [control, address] of [
    [page.getByTestId('home-row-wallet'), /\/wallet$/],
    [page.getByTestId('home-row-earn'), /\/earn\b/],
    [button('Deposit'), /\/wallet-currencies-list\?type=deposit$/],
    [button('Create Saving'), /\/earn\/choose-asset$/],
    [link(/ETH\/USDC/), /\/portfolio\b/],
    [link(/Staking/), /\/earn\/staking-details\?asset=SOL$/],
    [link(/Fixed/), /\/earn\/fixed-details\?id=/],
    [link(/^Credit Line/), /\/borrow$/],
  ] as const) {
    await control.click()
    await page.waitForURL(address)
    await backHome()
  }
  // The order lies over the card's own page.
  await button('Apply').click()
  await page.getByText('Review Card Setup').waitFor()
  await back()
  await page.getByText('Review Card Setup').waitFor({ state: 'detached' })
  await backHome()

  await sandbox('PATCH', 'users/gina@example.com', { balances: { EUR: '5100' } })
  await press('Wallet', 'tab')
  await page.waitForURL(/\/wallet$/)
  await press('Home', 'tab')
  await home.getByText('€20,348.75').waitFor()

  await sandbox('PATCH', 'users/gina@example.com', { balances: { EUR: '5200' } })
  await phone('send', { type: 'background' })
  await phone('send', { type: 'foreground' })
  await home.getByText('€20,448.75').waitFor()

  await home.getByRole('switch').click()
  await within(page.getByTestId('home-total')).sees('************')
  assert.doesNotMatch(await home.innerText(), /€|10 SOL/)
})

journey('a stake from an offer moves the rows and takes the place of the offers', as('ben'), async (app) => {
  const { page, sandbox, press, fill, back, within } = app
  await sandbox('PATCH', 'users/ben@example.com', { balances: { SOL: '4' } })
  await openHome(app, 'ben')

  await page.getByTestId('home-offer-staking-SOL').getByRole('button').click()
  await fill('Enter Amount', '2')
  await press('Continue')
  await press('Confirm')
  await within(page.getByTestId('home-row-earn')).sees('€300')
  await press('Got it')
  await page.waitForURL(/staking-details\?asset=SOL$/)
  await back()
  await within(page.getByTestId('home-earn-deposits')).sees('2 SOL')
  await within(page.getByTestId('home-total')).sees('€49,110')
})

journey(
  'what is closed stays closed after a restart, and until the user signs out',
  as('ben'),
  async (app) => {
    const { page, open, press, button } = app
    const close = (id: string) => page.getByTestId(id).getByRole('button', { name: 'Close' }).click()
    await openHome(app, 'ben')
    await close('home-recommended')
    await press('Wallet', 'tab')
    await close('promo-savings')
    await page.waitForFunction(() => localStorage.getItem('dismissedPromoBanners') === '["savings"]')

    // The products page is not part of this build.
    await open('/products')
    await page.getByTestId('home-exchange').waitFor()
    assert.equal(await page.getByTestId('home-recommended').count(), 0)
    await press('Wallet', 'tab')
    await page.getByTestId('promo-exchange').waitFor()
    assert.equal(await page.getByTestId('promo-savings').count(), 0)
    await page.getByTestId('promo-exchange').getByRole('link').click()
    await page.waitForURL(/\/portfolio$/)

    const { signInAgain } = settingsSteps(app)
    await press('Profile')
    await signInAgain('emil@example.com', 'Secret-pass-1')
    await page.getByTestId('home-recommended').waitFor()
    await button('Make Deposit').waitFor()
  },
)

journey('the total is asked for first, and failing sections leave it alone', as('hugo'), async (app) => {
  const { page, sandbox, within, requests } = app
  const failing = ['exchange/rate', 'accounts/flex/list', 'wallet/summary']
  for (const path of failing) await sandbox('POST', 'answers', { path, times: 0, status: 500 })
  await openHome(app, 'hugo')

  assert.equal(await page.getByTestId('home-total').innerText(), '€166,654.52')
  await within(page.getByTestId('home-row-borrow')).sees('€49,500')
  await page.getByTestId('borrow-card').first().waitFor()
  await eventually(async () => {
    assert.deepEqual(
      (await lines(app, 'home-exchange')).slice(1).map((line) => line.split(' ', 2).join(' ')),
      ['BTC/EUR —', 'EUR/USDC —', 'EUR/USDT —'],
    )
  })
  const [total] = await requests('home/total-balance')
  for (const path of ['accounts/flex/list', 'payments/pending', 'referrals']) {
    assert.ok(total && (await requests(path)).every(({ number }) => number > total.number), path)
  }
})

journey('a total that cannot be loaded is unknown until it is asked for again', as('ben'), async (app) => {
  const { page, sandbox, within } = app
  const home = page.getByTestId('home-screen')
  await sandbox('POST', 'answers', { path: 'home/total-balance', times: 0, status: 500 })
  await openHome(app, 'ben')

  await within(page.getByTestId('home-total')).sees('N/A')
  assert.equal(
    await home
      .getByTestId(/^home-row-/)
      .getByText('N/A')
      .count(),
    2,
  )
  assert.equal(await home.getByText(/Deposit now/).count(), 0)

  await sandbox('DELETE', 'answers')
  await home.getByRole('button', { name: 'Try Again' }).click()
  await within(page.getByTestId('home-total')).sees('€48,510')
  assert.equal(await home.getByTestId('failure-notice').count(), 0)
})

journey('a newcomer is led to verification, then to a first deposit', as('dora'), async (app) => {
  const { page, sandbox, press, button } = app
  const off = ['featureEarn', 'featureEarnStaking', 'featureCard', 'featureCreditLine']
  await sandbox('PATCH', 'remote-configuration', Object.fromEntries(off.map((flag) => [flag, 'false'])))
  await openHome(app, 'dora')
  await page.getByTestId('tab-earn').waitFor({ state: 'detached' })
  await eventually(async () => {
    assert.deepEqual(await page.getByTestId('home-recommended').getByRole('button').allInnerTexts(), [
      '',
      'Copy Invite Link',
    ])
  })

  await sandbox('PATCH', 'users/dora@example.com', { verification: 'verified' })
  await press('Verify Now')
  await button('Make Deposit').waitFor()
  await page.getByText('Refer a friend. Get 20 USDT.').waitFor()
  assert.equal(await page.getByTestId('home-credit-line').count(), 0)
  assert.equal(await page.getByText('Virtual Visa Card').count(), 0)
  await press('Make Deposit')
  await page.waitForURL(/type=deposit$/)
})
