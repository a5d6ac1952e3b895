/*
 * Launches the app against failing back-end answers and checks that it still shows something
 * usable and then recovers. One journey is made for each path in the table of wrong types, and it
 * goes through five rounds: four general faults, then that path's own malformed body. Two further
 * journeys count the account and balance requests of a launch and follow the app out of
 * maintenance. Rounds share one app, so a round has to withdraw its fault and clear the cached
 * data before the next one starts.
 */
import assert from 'node:assert/strict'

import { eventually } from '../support/eventually.ts'
import { journey, type App } from '../support/journey.ts'
import { requestSteps } from '../support/requestSteps.ts'

const ben = { signedInAs: 'ben@example.com' }
/**
 * Expected wherever the account's total is shown correctly; the maintenance journey ends on a
 * different figure because it changes a balance.
 */
const total = '€48,510'

/**
 * Each entry is spread into the body of the POST to answers, so its keys have to be ones that
 * request takes. The name ends up as the assertion message and tells which round failed.
 */
const faults = {
  'status 500': { status: 500 },
  'dropped connection': { drop: true },
  'web page': { body: '<html><body>Welcome to our network</body></html>' },
  'empty answer': { body: {} },
}

/**
 * Stands in for a money figure: every field is present, but as a number, an object, a list or a
 * word that is no number.
 */
const junk = { eq_asset: 7, amount_eq: {}, amount_change_eq: [], amount_change_percent_eq: 'much' }
const payment = { public_id: 'p1', type: 'withdrawal', currency: 'btc', created_at: '2026-09-05T14:00:00Z' }

/** The requests of a launch, each with an answer of the right shape and the wrong types. */
const wrongTypes = {
  'next/initialize': { id: '100102', email: {}, name: 7, tfa: [], verification: 1, registered: 'then' },
  'finance/config': { currencies: { btc: { gates: [null, { network: 7 }] }, eth: null }, gates_common: 7 },
  'wallet/summary': {
    result: {
      total: junk,
      by_asset: [null, { asset: 'BTC', amount: {}, eq_asset: 'EUR', amount_eq: '31200' }],
    },
  },
  'assets/info/list': {
    result: {
      list: [null, { asset: 7 }, { asset: 'BTC', asset_name: { en: 'Bitcoin' }, logos: 1 }],
      count: {},
    },
  },
  'prices/batch': {
    result: { list: [{ asset: { asset: 7 } }, { asset: { asset: 'BTC' }, current_price: {}, changes: [] }] },
  },
  'mobile-info': [7],
  'remote-configuration': { featureAssetPriceInWallet: {}, featureCardAllowedAccounts: 7 },
  'payments/pending': {
    records: [null, { ...payment, amount: null }, { ...payment, amount: '1', status: {} }],
  },
}

async function sent(path: string, { sandbox }: App) {
  return (await requestSteps(sandbox).requests(path)).length
}

/** Placeholders and spinners are the only things that move for ever. */
const cameToRest = ({ page }: App) =>
  page.waitForFunction(() =>
    document.getAnimations().every(({ effect }) => effect?.getTiming().iterations !== Infinity),
  )

for (const [path, body] of Object.entries(wrongTypes)) {
  journey(`a launch gets over every failure of ${path}`, { ...ben, withoutSwitches: true }, async (app) => {
    const { page, sandbox, phone, open } = app
    const somewhere = page.getByTestId(/^(wallet-total|start-screen|connection-error)$/).first()
    const prices = page.getByText('€60,000').first()

    // The path's own body joins the general faults under one more name, so all of them take the
    // same steps.
    for (const [name, fault] of Object.entries({ ...faults, 'wrong types': { body } })) {
      await sandbox('POST', 'answers', { path, times: 0, ...fault })
      // Counted before the launch. The later inequality shows that this launch really asked for
      // the path; otherwise a round could pass without meeting its fault.
      const before = await sent(path, app)
      await open('/wallet')
      await somewhere.waitFor()
      await eventually(async () => assert.notEqual(await sent(path, app), before, name))
      await cameToRest(app)
      const shown = await page.locator('body').innerText()
      // With the m flag the last alternative matches a whole line reading 0 BTC, so a real 0.52
      // BTC passes while a balance made up from a failed answer does not.
      assert.doesNotMatch(shown, /NaN|null|undefined|\[object|^0 BTC$/im, name)
      if (await page.getByTestId('wallet-total').count()) {
        // A total may be right or openly missing. A partial sum, such as one without the BTC
        // share, fails here.
        assert.match(await page.getByTestId('wallet-total').innerText(), /^(€48,510|N\/A)$/, name)
      }

      await sandbox('DELETE', 'answers')
      // For these two paths recovery is checked by a new launch; for the others a refresh within
      // the running app has to be enough.
      if (['next/initialize', 'remote-configuration'].includes(path)) await open('/wallet')
      else await phone('send', { type: 'refresh' })
      for (const figure of [page.getByText(total), page.getByText('0.52 BTC'), prices])
        await figure.first().waitFor()
      // The next launch finds nothing cached to hide behind.
      await page.waitForFunction(() => localStorage.getItem('data')?.includes('"total_value":{'))
      await page.evaluate(() => localStorage.removeItem('data'))
    }
  })
}

journey(
  'a launch asks once for the account, and for balances only where none are cached',
  ben,
  async (app) => {
    const { page, open } = app
    const counts = async () => [await sent('next/initialize', app), await sent('wallet/summary', app)]
    // The history itself has no use for balances.
    await open('/wallet/history')
    await page.waitForFunction(() => localStorage.getItem('data')?.includes('"total_value"'))
    // The order is account, then balances. Nothing was cached at this first launch, so one of each
    // is expected; the wallet launch below adds one to both and gives 2 and 2.
    await eventually(async () => assert.deepEqual(await counts(), [1, 1]))
    // The wallet brings up to date what the launch has restored.
    await open('/wallet')
    await page.getByText('€60,000').first().waitFor()
    await eventually(async () => assert.deepEqual(await counts(), [2, 2]))
  },
)

journey('the end of maintenance loads what it has refused', ben, async (app) => {
  const { page, sandbox, phone, open } = app
  // The clock is replaced before the app loads, so that timers the app sets can be moved on by the
  // jump of 30 seconds below.
  await page.clock.install()
  await open('/wallet')
  await page.getByText('€60,000').first().waitFor()
  await sandbox('PUT', 'maintenance', {})
  // Waiting starts before the refresh is sent, or a quick answer could slip by unseen.
  const probe = page.waitForResponse(/next\/initialize/)
  await phone('send', { type: 'refresh' })
  await probe

  // The balance changes while the back end still refuses. The total of €48,610, 100 above the old
  // one, can therefore come only from a load made after maintenance, not from the cache.
  await sandbox('PATCH', `users/${ben.signedInAs}`, { balances: { EUR: '2600' } })
  await sandbox('DELETE', 'maintenance')
  await page.clock.fastForward(30_000)
  await page.getByText('€48,610').waitFor({ timeout: 20_000 })
})
