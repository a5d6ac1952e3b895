import assert from 'node:assert/strict'

import { inSight, smallPhone } from '../support/inSight.ts'
import { journey } from '../support/journey.ts'
import { refusal } from '../support/requestSteps.ts'

const user = 'gina@example.com'
/** Or the app would ask her to set one up. */
const withAuthenticator = { tfa: 'totp' }

journey(
  'converts once, at the newest quote on the sheet',
  { signedInAs: user },
  async ({ page, sandbox, open, press, fill, sees, button, field, sent }) => {
    await sandbox('PATCH', `users/${user}`, withAuthenticator)
    await page.clock.install()
    await open('/portfolio')
    await sees('1 USDC = 0.0003 ETH')

    await fill('You Pay', '2')
    await sees('Amount is below the allowed minimum')
    await fill('You Pay', '2500.01')
    await sees('Insufficient funds')
    assert.ok(await button('Exchange').isDisabled())
    await fill('You Receive', '0.25')
    await sees('0.00125628 ETH')
    assert.equal(await field('You Pay').inputValue(), '837.53')

    await fill('You Pay', '800.0')
    await press('Exchange')
    await sees('0.2388 ETH')
    await sandbox('PATCH', 'world', { assets: { ETH: { price: '2400' } } })
    await page.clock.runFor(30_000)
    await sees('0.2985 ETH')

    await sandbox('POST', 'answers', { path: 'exchange/execute', delay: 300 })
    await button('Confirm').dblclick()
    await sees('Exchange completed successfully')
    await sees('1,700 USDC')
    await sees('1.4985 ETH')
    assert.deepEqual([await field('You Pay').inputValue(), await field('You Receive').inputValue()], ['', ''])
    assert.equal((await sent('exchange/execute')).length, 1)
  },
)

journey(
  'takes the pair of a link once, and keeps the amount of a refused exchange',
  { signedInAs: user, ...smallPhone },
  async ({ page, sandbox, open, press, fill, sees, alert, button, field, text }) => {
    await sandbox('PATCH', `users/${user}`, withAuthenticator)
    await open('/exchange?from=eur&to=btc')
    await sees('1 EUR = 0.0003333333333 ETH')
    assert.equal(new URL(page.url()).searchParams.get('from'), null)

    await text('Ethereum').click()
    await sees('Bitcoin')
    assert.equal(await text('Pound Sterling').count(), 0)
    await page.getByPlaceholder('Search Asset').fill('sol')
    await text('Solana').click()
    await page.getByPlaceholder('Search Asset').waitFor({ state: 'detached' })

    await sandbox('POST', 'answers', { path: 'exchange/estimate', ...refusal('NO') })
    await fill('You Pay', '15')
    await inSight(text('Not now.'))
    await field('You Receive').click()
    for (const control of [field('You Pay'), field('You Receive'), button('Exchange')]) await inSight(control)
    await fill('You Pay', '150')
    await press('Exchange')
    await sees('0.995 SOL')
    const body = { error: { code: 'exchange_throttle_error' } }
    await sandbox('POST', 'answers', { path: 'exchange/execute', status: 400, body })
    await press('Confirm')
    await alert('Please wait one minute')
    await text('Confirmation').waitFor({ state: 'hidden' })
    await sees('0.005 SOL')
    assert.equal(await field('You Pay').inputValue(), '150')
  },
)

journey(
  'sends the same exchange again after a lost answer, and tells its success although the reload fails',
  { signedInAs: user },
  async ({ sandbox, phone, open, press, fill, sees, alert, button, sent }) => {
    const confirm = button('Confirm')
    const loseAnswer = () => sandbox('POST', 'answers', { path: 'exchange/execute', act: true, status: 500 })
    await sandbox('PATCH', `users/${user}`, withAuthenticator)
    await open('/portfolio')
    await fill('You Pay', '800')
    await press('Exchange')
    await loseAnswer()
    await confirm.click()
    await alert(/./)
    await sees('1,700 USDC')

    await sandbox('POST', 'answers', { path: 'wallet/summary', status: 500 })
    await confirm.dblclick()
    await sees('Exchange completed successfully')
    await confirm.waitFor({ state: 'detached' })
    assert.deepEqual(await phone('dialogs'), [])
    const [lost, repeated, ...more] = await sent('exchange/execute')
    assert.deepEqual([repeated, more], [lost, []])

    // Whoever gives up begins anew, with the new balance in sight.
    await fill('You Pay', '100')
    await press('Exchange')
    await loseAnswer()
    await confirm.click()
    await alert(/./)
    await press('Cancel')
    await sees('1,600 USDC')
    await press('Exchange')
    await confirm.click()
    await sees('1,500 USDC')
  },
)

journey(
  'offers no exchange by the balances of the last run, which may have ended in the middle of one',
  { signedInAs: user },
  async ({ sandbox, phone, hold, open, press, fill, sees, button, field }) => {
    await sandbox('PATCH', `users/${user}`, withAuthenticator)
    await open('/portfolio')
    await sees('2,500 USDC')
    const answer = await hold('wallet/summary')
    await phone('start')
    await press('Exchange', 'tab')
    await sees('2,500 USDC')
    await sandbox('PATCH', `users/${user}`, { balances: { USDC: '1500' } })
    await fill('You Pay', '1000')
    await sees('0.0015 ETH')
    assert.ok(await button('Exchange').isDisabled())
    answer()
    await sees('1,500 USDC')
    await press('Exchange')
    await button('Confirm').click({ trial: true })
    assert.equal(await field('You Pay').inputValue(), '1000')
  },
)

journey(
  'leaves neither its confirmation nor its picker standing when something else takes over',
  { signedInAs: user },
  async ({ page, sandbox, phone, open, press, fill, sees, refuse, button, field, text }) => {
    const confirmation = page.getByText('Confirmation')
    await sandbox('PATCH', `users/${user}`, withAuthenticator)
    await page.clock.install()
    await open('/portfolio')

    await fill('You Pay', '100')
    await press('Exchange')
    await button('Confirm').click({ trial: true })
    // For the exchange and the first look whether it is over: any other request would meet it before the confirmation.
    const maintenance = { status: 503, body: { maintenance: true, status: 'maintenance' } }
    for (const path of ['exchange/execute', 'next/initialize']) await refuse(path, maintenance)
    await press('Confirm')
    await field('You Pay').waitFor({ state: 'hidden' })
    await page.clock.runFor(30_000)
    await field('You Pay').waitFor()
    await confirmation.waitFor({ state: 'detached' })

    await press('Exchange')
    await confirmation.waitFor()
    await phone('send', { type: 'link', url: 'velmo://portfolio?from=eur&to=sol' })
    await confirmation.waitFor({ state: 'detached' })

    await text('Solana').click()
    await sees('Bitcoin')
    await phone('send', { type: 'link', url: 'velmo://wallet/history' })
    await page.getByPlaceholder('Search Asset').waitFor({ state: 'detached' })
  },
)
