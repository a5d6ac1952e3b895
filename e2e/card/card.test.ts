import assert from 'node:assert/strict'
import { setTimeout } from 'node:timers/promises'

import { cardSteps } from '../support/card.ts'
import { eventually } from '../support/eventually.ts'
import { inSight, smallPhone } from '../support/inSight.ts'
import { journey } from '../support/journey.ts'

const iris = { signedInAs: 'iris@example.com' }
const NUMBER = '4111 1111 1111 4242'

journey('the number of a card is shown on request, and to nobody else', iris, async (app) => {
  const { page, sandbox, phone, press, sees, alert, back, sent } = app
  const { start, account, change } = cardSteps(app, 'iris')
  const sheetClosed = () => page.getByText('Card Details').waitFor({ state: 'detached' })

  await start('/card')
  await press('View Details')
  for (const text of ['Iris Keller', NUMBER, '08/29', '123', 'Puerto Rico']) await sees(text)
  assert.deepEqual((await phone('state')).captureBlocked, ['card-reveal'])
  assert.equal(await page.locator('[data-replay]').getByText(NUMBER).count(), 1)
  assert.doesNotMatch(JSON.stringify(await phone('calls')), /4111/)

  await press(/: Card Number/)
  await sees('Copied to Clipboard')
  await back()
  await sheetClosed()
  assert.deepEqual((await phone('state')).captureBlocked, [])
  assert.deepEqual((await phone('calls', { operation: 'setStringAsync' }))[0]?.arguments, [
    '4111111111114242',
    { ttlSeconds: 60, localOnly: true, isSensitive: true },
  ])
  assert.equal((await phone('settings')).clipboard, '4111111111114242')

  const damaged = { encrypted_cvc: { data: Buffer.alloc(19).toString('base64') } }
  await sandbox('POST', 'answers', { path: 'cards/reveal', merge: { result: damaged } })
  await press('View Details')
  await page.getByRole('alertdialog').waitFor()
  assert.equal(await page.getByText(NUMBER).count(), 0)
  await alert('Something went wrong')
  await sheetClosed()

  await change({ cards: (await account()).cards.map((card) => ({ ...card, reveal: 'page' })) })
  await press('View Details')
  await page.frameLocator('iframe').frameLocator('#card-data-iframe').getByText('4111111111114242').waitFor()
  assert.equal(new Set((await sent('cards/reveal')).map(({ session_id }) => session_id)).size, 3)
})

journey(
  'a build without the public key asks for nothing',
  { ...iris, phone: { build: { app: { cardPublicKey: '' } } } },
  async (app) => {
    const { press, alert, sent } = app
    const { start } = cardSteps(app, 'iris')
    await start('/card')
    await press('View Details')
    await alert('Something went wrong')
    assert.deepEqual(await sent('cards/reveal'), [])
  },
)

journey(
  'a PIN is entered twice and reaches the service encrypted',
  { ...iris, ...smallPhone },
  async (app) => {
    const { page, phone, press, sees, alert, button, sent, refuse } = app
    const { start, account } = cardSteps(app, 'iris')
    const field = app.field('PIN input')
    const enter = async (first: string, second: string) => {
      await field.fill(first)
      await sees('Confirm your PIN code for security.')
      await field.fill(second)
    }

    await start('/card/set-pin')
    await field.fill('258')
    await inSight(button('Set PIN'))
    assert.deepEqual((await phone('state')).captureBlocked, ['card-set-pin'])
    await press('Set PIN')
    await alert('Please enter all 4 digits.')
    await field.fill('4567')
    await alert('PIN is too simple.')

    await enter('2580', '2581')
    await sees("PINs don't match. Please try again.")
    await refuse('pin/set')
    await enter('2580', '2580')
    await alert('Not now.')
    await enter('2580', '2580')
    await press('Got it')
    await sees('•••• 4242')

    assert.equal((await account()).cards[0]?.pin, '2580')
    const [refused, taken, ...more] = await sent('pin/set')
    assert.notEqual(refused?.session_id, taken?.session_id)
    assert.notDeepEqual(refused?.encrypted_pin, taken?.encrypted_pin)
    assert.deepEqual([more, (await phone('state')).captureBlocked], [[], []])

    // With the app lock on, the owner is asked for once more.
    await phone('set', { biometrics: 'fingerprint' })
    await page.evaluate(() => localStorage.setItem('secure.use-biometric', 'true'))
    await press('More')
    await press('Set PIN')
    await alert('Biometric Authentication', 'Fail')
    await sees('•••• 4242')
    assert.equal(await field.count(), 0)
  },
)

journey('a PIN that is on its way does not replace a later one', iris, async (app) => {
  const { page, press, sees, back, sent } = app
  const { start, account } = cardSteps(app, 'iris')
  const field = app.field('PIN input')
  async function enter(pin: string) {
    await field.fill(pin)
    await sees('Confirm your PIN code for security.')
    await Promise.all([page.waitForRequest(/pin\/set$/), field.fill(pin)])
  }

  await start('/card/set-pin')
  const { promise: released, resolve: release } = Promise.withResolvers<void>()
  await page.route(/pin\/set$/, (route) => released.then(() => route.continue()), { times: 1 })
  await enter('2580')
  await back()
  await press('More')
  await press('Set PIN')
  const later = enter('1379').then(() => sees('PIN Code Set'))
  // Time enough to go first, if the page let it.
  await Promise.race([later, setTimeout(2000)])
  release()
  // The first one is set: that is said over the page for the next.
  await press('Got it')
  await later
  await eventually(async () => {
    assert.deepEqual([(await sent('pin/set')).length, (await account()).cards[0]?.pin], [2, '1379'])
  })
})

journey('limit, funding source, freeze and reissue', iris, async (app) => {
  const { page, sandbox, hold, press, sees, alert, button, sent, refuse } = app
  const { start } = cardSteps(app, 'iris')
  const choose = async (entry: string) => {
    await press('More')
    await press(entry)
    await button('Terminate Card').waitFor({ state: 'detached' })
  }

  await start('/card')
  await choose('Spending Limit')
  const limit = page.getByRole('textbox', { name: 'Current Daily Limit' })
  await limit.fill('2000000')
  assert.equal(await limit.inputValue(), '1000000')
  await limit.fill('007')
  await press('Save')
  await sees('Spending limit updated')
  assert.deepEqual((await sent('spend-limit/set'))[0]?.limits, [
    { amount: { asset: 'USD', amount: '7' }, frequency: 'DAILY' },
  ])

  await press('Funding Source: USDC')
  await page.getByRole('radio', { name: 'USDC', checked: true }).waitFor()
  assert.ok(await button('Change Funding Source').isDisabled())
  await press(/USDT/, 'radio')
  await refuse('cards/get')
  await press('Change Funding Source')
  await sees('Available to Spend')
  await sees('300 USDT')

  await choose('Freeze Card')
  await refuse('cards/freeze')
  await press('Confirm')
  await alert('Not now.')
  await press('Confirm')
  await sees('Card Frozen')
  await button('Confirm').waitFor({ state: 'detached' })
  assert.ok(await button('View Details').isDisabled())

  // As when the first answer is lost, and the request is sent again.
  await choose('Unfreeze Card')
  await refuse('cards/unfreeze', { act: true })
  await press('Confirm')
  await alert('Not now.')
  await page.getByText('Card Frozen').waitFor({ state: 'detached' })
  await press('Cancel')
  await button('Cancel').waitFor({ state: 'detached' })

  // The preview of an earlier opening is not the one of this.
  await choose('Reissue Card')
  await sees('5 USDT')
  await press('Back')
  await refuse('reissue/preview')
  await choose('Reissue Card')
  await sees('-')
  await alert('Not now.')

  await sandbox('PATCH', 'world', { cards: { reissue_price: '7' } })
  await choose('Reissue Card')
  await sees('Reissue •••• 4242 Card')
  await sees('7 USDT')
  const release = await hold('cards/reissue')
  await button('Reissue Card').dblclick()
  await press('Back')
  await choose('Reissue Card')
  release()
  await sees('•••• 4243')
  await sees('293 USDT')
  assert.equal((await sent('cards/reissue')).length, 1)
})

journey('payments, their second page and their details', iris, async (app) => {
  const { page, hold, press, sees, heading, alert, back, button, sent } = app
  const { start } = cardSteps(app, 'iris')

  await start('/wallet')
  await press(/Velmo Cards.*4242.*500 USDC/, 'link')
  await button(/^Refunded Corner Cafe.*\+\$10 \+9 EUR$/).waitFor()
  await press('View All', 'link')
  // The card's own page has the latest of these rows too.
  await heading('Transaction History')
  await press(/^Declined Sky Travel/)
  for (const text of ['-$900', '-810 EUR', 'Not enough money in your USDC wallet.']) await sees(text)

  for (const alreadyFrozen of [false, true]) {
    await press('Freeze Card')
    await press('Confirm')
    if (alreadyFrozen) await alert('This card is already frozen.')
    await button('Confirm').waitFor({ state: 'detached' })
  }
  await back()

  const oldest = button(/Aug 6, 2026/)
  await button(/^Declined Sky Travel/).hover()
  while (!(await oldest.isVisible())) await page.mouse.wheel(0, 600)
  const pages = (await sent('transactions/list')).filter(({ limit }) => limit === 30)
  assert.deepEqual(
    pages.map(({ offset }) => offset),
    [0, 30],
  )

  // The oldest are not the latest, not even until those have come.
  const release = await hold('transactions/list')
  await back()
  await button(/^Green Market/).waitFor()
  release()
})
