import assert from 'node:assert/strict'

import { cardSteps } from '../support/card.ts'
import { journey } from '../support/journey.ts'

journey(
  'from the questionnaire to a card that appears by itself',
  { signedInAs: 'anna@example.com' },
  async (app) => {
    const { sandbox, press, sees, alert, button, sent, refuse } = app
    const { start, answer, agree } = cardSteps(app, 'anna')
    await sandbox('PATCH', 'world', { timing: { card_review: 3600 } })

    await start('/card/application/step-3')
    await sees('Which occupation best describes you?')
    assert.ok(await button('Next').isDisabled())
    await answer('radio', 'Teacher', 'Nurse')
    await answer('radio', '$12,000 to $24,000')
    await answer('checkbox', 'Travel expenses', 'Other', 'Everyday spending', 'Other')
    await answer('radio', 'Up to $1,000')

    await press(/USDT/, 'radio')
    await agree(3)
    assert.ok(await button('Submit').isDisabled())
    await agree(1)
    await refuse('applications/create')
    await press('Submit')
    await alert('Not now.')
    await sees("We couldn't create your crypto card.")
    await app.back()
    await press('Submit')
    await sees('Reviewing Your Details')

    const [refused, taken] = await sent('applications/create')
    assert.match(String(taken?.operation_id), /^[0-9a-f-]{36}$/)
    assert.deepEqual(taken, {
      operation_id: refused?.operation_id,
      occupation: '29-1141',
      annual_salary: '12k-to-22k',
      account_purpose: 'travel-expenses,everyday-spending',
      expected_monthly_volume: 'up-to-1k',
      card_intent: { type: 'VIRTUAL', name: 'Virtual Card', wallet_assets: ['USDT'] },
    })

    await sandbox('POST', 'clock', { advance: 3606 })
    await sees('•••• 4243')
    await sees('1,495 USDT')
  },
)

journey(
  'an application that is taken after the user has gone back ends on the card home too',
  { signedInAs: 'anna@example.com' },
  async (app) => {
    const { page, press, sees, back } = app
    const { apply } = cardSteps(app, 'anna')
    await apply()

    await page.route(/applications\/create$/, async (route) => {
      await back()
      await page.waitForURL(/step-4/)
      await route.continue()
    })
    await press('Submit')
    await sees('Reviewing Your Details')
  },
)

journey(
  'the cards are polled only for a pending application in front',
  { signedInAs: 'anna@example.com' },
  async (app) => {
    const { page, phone, press, sees, alert } = app
    const { start, change } = cardSteps(app, 'anna')
    let asked = 0
    page.on('request', (request) => void (request.url().endsWith('cards/list') && asked++))
    const pollsInAMinute = async () => {
      await page.clock.runFor(1000)
      const before = asked
      await page.clock.fastForward(60_000)
      await page.clock.runFor(500)
      await app.sandbox('GET', 'clock')
      return asked - before
    }

    await page.clock.install()
    await change({ card_application: { status: 'ACTION_REQUIRED' } })
    await start('/card')
    await press('Go to Verification')
    await app.sandbox('POST', 'pages/card-application', { user: 'anna@example.com' })
    await change({ card_application: { substatus: 'MANUAL_REVIEW' } })
    await alert(/./, 'Close')
    await sees('Card Issuance')
    await Promise.all([page.waitForRequest(/cards\/list$/), page.clock.fastForward(5000)])

    await phone('send', { type: 'background' })
    assert.equal(await pollsInAMinute(), 0)
    await change({ card_application: { status: 'FAILED' } })
    await phone('send', { type: 'foreground' })
    await sees('We couldn’t create your card')
    assert.equal(await pollsInAMinute(), 0)
  },
)

journey(
  'direct orders, each at the fee of its wallet, up to three cards',
  { signedInAs: 'ben@example.com' },
  async (app) => {
    const { sandbox, press, sees, alert, button, sent, refuse } = app
    const { start, agree, account } = cardSteps(app, 'ben')
    const chooseTether = () => press(/USDT/, 'radio')
    const confirm = async (card: string) => {
      await sees('5 USDT')
      await button('Issue Card').dblclick()
      await press('Continue')
      await sees(card)
    }

    await start('/wallet')
    await press('Open Crypto Card')
    await sees('5 USDC')
    await agree()
    await press('Issue Card')
    await alert('Not enough USDC for the card fee.')

    // Without a fee for the wallet that is chosen now, nothing is ordered.
    await refuse('create/preview')
    await chooseTether()
    await sees('-')
    await press('Issue Card')
    assert.equal((await sent('cards/create')).length, 1)

    await sandbox('POST', 'answers', {
      path: 'create/preview',
      match: { wallet_assets: ['USDC'] },
      delay: 500,
    })
    await press(/USDC/, 'radio')
    await chooseTether()
    await confirm('•••• 4243')

    for (const card of ['•••• 4244', '•••• 4245']) {
      await press('More')
      await press('New Virtual Card')
      await chooseTether()
      await agree()
      await confirm(card)
    }
    await sees('1,485 USDT')

    // The new card is the selected one, until its neighbour is brought into view.
    await button('Card 4244').click({ position: { x: 330, y: 60 } })
    await button('Card 4245').waitFor()
    await press('More')
    await button('Terminate Card').waitFor()
    assert.equal(await button('New Virtual Card').count(), 0)
    await press('Terminate Card')
    await press('Confirm')
    await button('Confirm').waitFor({ state: 'detached' })
    assert.deepEqual(
      (await account()).cards.map(({ status }) => status),
      ['ACTIVE', 'DELETED', 'ACTIVE'],
    )
    await button('Card 4245').waitFor()
    assert.equal(await button('Card 4243').count(), 0)
  },
)

journey(
  'an unverified user passes the identity check first',
  { signedInAs: 'dora@example.com' },
  async (app) => {
    const { press, sees, alert, sent } = app
    const { start } = cardSteps(app, 'dora')
    await start('/card')
    await press('Issue Card')
    await press('Complete KYC')
    await app.page.getByRole('alertdialog').waitFor()
    assert.deepEqual(await sent('create/preview'), [])
    await alert(/Token/, 'Approve')
    await sees('Which occupation best describes you?')
  },
)

journey(
  'cards are offered by flag or by account, and not in every country',
  { signedInAs: 'fred@example.com' },
  async (app) => {
    const { page, sandbox, press, alert, sent } = app
    const { start } = cardSteps(app, 'fred')
    const allow = (account: string) =>
      sandbox('PATCH', 'remote-configuration', {
        featureCard: 'false',
        featureCardAllowedAccounts: `["${account}"]`,
      })

    await allow('Fred@example.com')
    await start('/card/create')
    await page.waitForURL(/\/home/)
    assert.deepEqual(await sent('cards/list'), [])

    await allow('fred@example.com')
    await start('/card')
    await press('Issue Card')
    await alert('Service not available in your region.')
  },
)

journey(
  'a slow order or termination reaches one card, and takes no link away',
  { signedInAs: 'iris@example.com' },
  async (app) => {
    const { page, phone, hold, press, sees, back, button, sent } = app
    const { start, agree, account } = cardSteps(app, 'iris')
    async function choose(entry: string) {
      await press('More')
      await press(entry)
      await button('Spending Limit').waitFor({ state: 'detached' })
    }
    async function leave(from: string) {
      await back()
      await button(from).waitFor({ state: 'detached' })
    }

    await start('/card')
    await choose('New Virtual Card')
    await sees('5 USDC')
    await agree()
    const create = await hold('cards/create')
    await Promise.all([page.waitForRequest(/cards\/create$/), press('Issue Card')])
    await leave('Issue Card')
    await choose('New Virtual Card')
    assert.equal(await button('Issue Card').getAttribute('aria-busy'), 'true')
    create()
    await sees('Your Card Is Ready')
    await sees('5 USDC')

    await agree()
    await press('Issue Card')
    await sees('Your Card Is Ready')
    await phone('send', { type: 'link', url: 'velmo://settings/theme' })
    await button('Continue').waitFor({ state: 'detached' })
    await page.getByTestId('theme-dark').click()
    await back()
    await sees('•••• 4244')

    const terminate = await hold('cards/terminate')
    for (let confirmed = 0; confirmed < 2; confirmed++) {
      await choose('Terminate Card')
      await press('Confirm')
      await leave('Confirm')
    }
    await press('More')
    await button('Terminate Card').waitFor()
    terminate()
    await button('Terminate Card').waitFor({ state: 'detached' })
    assert.equal((await sent('cards/terminate')).length, 1)
    assert.deepEqual(
      (await account()).cards.map(({ status }) => status),
      ['ACTIVE', 'ACTIVE', 'DELETED'],
    )
  },
)

journey(
  'whose cards could not be read is offered no second one',
  { signedInAs: 'iris@example.com' },
  async (app) => {
    const { open, press, sees, refuse } = app
    await refuse('cards/list', { status: 500, times: 2 })
    await open()
    await press('Apply')
    await press('Try Again')
    await sees('•••• 4242')
  },
)
