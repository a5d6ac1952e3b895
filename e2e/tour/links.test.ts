/*
 * Sends links and push messages to the app and checks which screen each one ends on. The tables
 * become start events, which a journey hands over one after another, to a running app or to one
 * being started. After an event it waits for the expected mark, looks for faults and goes back
 * before the next. A plain test holds the keys against the source of the link table, and a last
 * journey follows paths while features are switched off.
 */
import assert from 'node:assert/strict'
import { readFileSync } from 'node:fs'
import { test } from 'node:test'

import { guide } from './guide.ts'
import { emailOf, type Mark, type Visitor } from './screen.ts'
import type { StartEvent } from '../../src/device/preview/types.ts'
import { journey, type App } from '../support/journey.ts'

/**
 * `key` is what follows `/go/` in the address, query included; `says` is a text that must stand
 * somewhere on the screen.
 */
type Links = [key: string, leadsTo: Mark, says?: string][]

const signedIn: Links = [
  ['referrals', 'refer-a-friend-screen'],
  ['withdrawcrypto?currencyCode=btc', 'withdraw-crypto-button-submit'],
  ['withdrawfiat?currencyCode=eur', 'withdraw-fiat-screen', 'Withdrawal Fee'],
  ['deposit?currencyCode=btc', 'deposit-screen', 'bc1q'],
  ['history', 'wallet-history-screen'],
  ['changePassword', 'settings-change-password-screen'],
  ['tfa', 'settings-tfa-disable-screen'],
  ['settings', 'settings-screen'],
  ['search', 'search-currencies-list-screen'],
  ['depositList', 'wallet-currencies-list-screen', 'Deposit'],
  ['withdrawalList', 'wallet-currencies-list-screen', 'Withdraw'],
  ['wallets', 'wallet-screen'],
  ['borrow', 'borrow-screen'],
  ['borrowEstimate?asset=EUR', 'borrow-estimate-screen'],
  ['earn', 'earn-screen'],
  ['earnDetails?id=flex-usdt', 'earn-details-screen', '200 USDT'],
  ['staking', 'earn-screen', '10 SOL'],
  ['card', { text: 'tabs.card' }],
]

const signedOut: Links = [
  ['ref?referrer=IRIS', 'sign-up-screen'],
  ['signup', 'sign-up-screen'],
  ['signin', 'sign-in-screen'],
  ['reset', 'reset-password-screen'],
  ['start', 'start-screen'],
]

const pushes: [data: Record<string, string>, leadsTo: Mark][] = [
  [{ link: '/wallet' }, 'wallet-screen'],
  [{ link: '/card/transactions' }, { text: 'card.transactions.title' }],
  [{ linkData: '{"name":"asset","id":"btc"}' }, 'asset-detail-screen'],
  [{ link: '/nowhere' }, 'home-screen'],
]

const tap = (key: string): StartEvent => ({ type: 'link', url: `https://links.velmo.test/go/${key}` })
const byLink = (links: Links) => links.map(([key, leadsTo, says]) => ({ event: tap(key), leadsTo, says }))
const byPush = pushes.map(([data, leadsTo]) => ({
  event: { type: 'tap', message: { data } } satisfies StartEvent,
  leadsTo,
}))

test('every key of a link is followed here', () => {
  // Queries are cut off, so `withdrawfiat?currencyCode=eur` counts as `withdrawfiat`.
  // `verification` is added by hand below, because it has no mark to wait for and is followed
  // apart from the tables.
  const followed = [...signedIn, ...signedOut].map(([key]) => key.split('?')[0])
  // The table is read as text: a key counts where it stands unquoted right before `: '/`. Both
  // lists are compared whole, so a key followed twice fails as much as one left out.
  const table = readFileSync(new URL('../../src/shell/links/linkTable.ts', import.meta.url), 'utf8')
  assert.deepEqual([...followed, 'verification'].sort(), table.match(/\w+(?=: '\/)/g)?.sort())
})

const arrivals = {
  /** Deep in the stack of a feature, where there is one. */
  async warm({ phone }: App, tour: ReturnType<typeof guide>, user: Visitor, event: StartEvent) {
    if (user !== 'nobody') {
      await tour.follow('/earn/how-it-works')
      await tour.find('earn-how-it-works-screen').waitFor()
      await tour.follow('/earn/staking-how-it-works')
      await tour.find('earn-staking-how-it-works-screen').waitFor()
    }
    await phone('send', event)
  },

  /** No balance has been kept from the last run, and the link is quicker than the fresh ones. */
  async cold({ page, phone, sandbox }: App, _: unknown, user: Visitor, event: StartEvent) {
    // The delay has to be set before the start, or the summary could be answered at once.
    if (user !== 'nobody') await sandbox('POST', 'answers', { path: 'wallet/summary', delay: 400 })
    await page.evaluate(() => localStorage.removeItem('data'))
    await phone('start', event)
  },
}

for (const [manner, arrive] of Object.entries(arrivals)) {
  for (const user of ['gina', 'nobody'] as const) {
    const ways: { event: StartEvent; leadsTo: Mark; says?: string }[] =
      user === 'gina' ? [...byLink(signedIn), ...byPush] : byLink(signedOut)

    journey(
      `links and push messages lead ${user} to their screens and back, ${manner}`,
      { signedInAs: emailOf(user), timeout: 600_000 },
      async (app) => {
        const tour = guide(app, user)
        await tour.start()

        for (const { event, leadsTo, says = '' } of ways) {
          await tour.note(JSON.stringify(event), async () => {
            await arrive(app, tour, user, event)
            await tour.find(leadsTo).waitFor()
            // The mark was there a moment ago, but a late redirect can still take it away, so it
            // is looked for again. A `grounds` of 2 means that the tabs or the start screen lie in
            // the document twice.
            await tour.expect(async ({ texts, grounds }) => [
              ...((await tour.find(leadsTo).isVisible()) ? [] : ['it has left']),
              ...(texts.some((text) => text.includes(says)) ? [] : [`no "${says}"`]),
              ...(grounds === 1 ? [] : [`${grounds} times the tabs or the start screen`]),
            ])
          })
          await tour.goBack()
        }

        if (user === 'gina') {
          await tour.note('verification', async () => {
            // The wait is set up before the event is sent; the other way round a quick request
            // could be missed.
            await Promise.all([
              app.page.waitForRequest(/sumsub/),
              arrive(app, tour, user, tap('verification')),
            ])
          })
        }
        tour.end()
      },
    )
  }
}

journey(
  'no link opens a page of a feature that is switched off',
  { signedInAs: 'ben@example.com' },
  async (app) => {
    const off = {
      featureEarn: 'false',
      featureEarnStaking: 'false',
      featureCreditLine: 'false',
      featureCard: 'false',
    }
    await app.sandbox('PATCH', 'remote-configuration', off)
    const tour = guide(app, 'ben')
    await tour.start()
    // The tab goes once the configuration has taken effect; paths followed earlier could still
    // find the features on.
    await tour.find('tab-earn').waitFor({ state: 'hidden' })

    for (const path of [
      '/earn/how-it-works',
      '/borrow/how-it-works',
      '/card/transactions',
      '/earn',
      '/borrow',
    ]) {
      // Starting from the wallet makes the arrival at home count: a path that did nothing would
      // leave the wallet in front.
      await tour.find('tab-wallet').click()
      await tour.find('wallet-screen').waitFor()
      await tour.follow(path)
      await tour.note(path, () => tour.find('home-screen').waitFor())
    }
    tour.end()
  },
)
