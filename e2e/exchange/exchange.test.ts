import assert from 'node:assert/strict'

import type { Page } from 'playwright-core'

import { inSight, smallPhone } from '../support/inSight.ts'
import { journey } from '../support/journey.ts'
import { refusal, requestSteps } from '../support/requestSteps.ts'

const user = 'gina@example.com'
/** Or the app would ask her to set one up. */
const withAuthenticator = { tfa: 'totp' }

function formOf(page: Page) {
  const field = (name: string) => page.getByRole('textbox', { name })
  return {
    pay: field('You Pay'),
    receive: field('You Receive'),
    submit: page.getByTestId('exchange-button-submit'),
    text: (content: string) => page.getByText(content, { exact: true }).filter({ visible: true }),
  }
}

journey(
  'converts once, at the newest quote on the sheet',
  { signedInAs: user },
  async ({ page, open, sandbox }) => {
    const { pay, receive, submit, text } = formOf(page)
    await sandbox('PATCH', `users/${user}`, withAuthenticator)
    await page.clock.install()
    await open('/portfolio')
    await text('1 USDC = 0.0003 ETH').waitFor()

    await pay.fill('2')
    await text('Amount is below the allowed minimum').waitFor()
    await pay.fill('2500.01')
    await text('Insufficient funds').waitFor()
    assert.ok(await submit.isDisabled())
    await receive.fill('0.25')
    await text('0.00125628 ETH').waitFor()
    assert.equal(await pay.inputValue(), '837.53')

    await pay.fill('800.0')
    await submit.click()
    await text('0.2388 ETH').waitFor()
    await sandbox('PATCH', 'world', { assets: { ETH: { price: '2400' } } })
    await page.clock.runFor(30_000)
    await text('0.2985 ETH').waitFor()

    await sandbox('POST', 'answers', { path: 'exchange/execute', delay: 300 })
    await page.getByRole('button', { name: 'Confirm' }).dblclick()
    await text('Exchange completed successfully').first().waitFor()
    await text('1,700 USDC').waitFor()
    await text('1.4985 ETH').waitFor()
    assert.deepEqual([await pay.inputValue(), await receive.inputValue()], ['', ''])
    assert.equal((await requestSteps(sandbox).sent('exchange/execute')).length, 1)
  },
)

journey(
  'takes the pair of a link once, and keeps the amount of a refused exchange',
  { signedInAs: user, ...smallPhone },
  async ({ page, open, phone, sandbox }) => {
    const { pay, receive, submit, text } = formOf(page)
    await sandbox('PATCH', `users/${user}`, withAuthenticator)
    await open('/exchange?from=eur&to=btc')
    await text('1 EUR = 0.0003333333333 ETH').waitFor()
    assert.equal(new URL(page.url()).searchParams.get('from'), null)

    await text('Ethereum').click()
    await text('Bitcoin').waitFor()
    assert.equal(await text('Pound Sterling').count(), 0)
    await page.getByPlaceholder('Search Asset').fill('sol')
    await text('Solana').click()
    await page.getByPlaceholder('Search Asset').waitFor({ state: 'detached' })

    await sandbox('POST', 'answers', { path: 'exchange/estimate', ...refusal('NO') })
    await pay.fill('15')
    await inSight(text('Not now.'))
    await receive.click()
    for (const control of [pay, receive, submit]) await inSight(control)
    await pay.fill('150')
    await submit.click()
    await text('0.995 SOL').waitFor()
    const body = { error: { code: 'exchange_throttle_error' } }
    await sandbox('POST', 'answers', { path: 'exchange/execute', status: 400, body })
    await page.getByRole('button', { name: 'Confirm' }).click()
    await page.getByText('Please wait one minute').waitFor()
    await phone('answer', 'OK')
    await text('Confirmation').waitFor({ state: 'hidden' })
    await text('0.005 SOL').waitFor()
    assert.equal(await pay.inputValue(), '150')
  },
)

journey(
  'sends the same exchange again after a lost answer, and tells its success although the reload fails',
  { signedInAs: user },
  async ({ page, open, phone, sandbox }) => {
    const { pay, submit, text } = formOf(page)
    const confirm = page.getByRole('button', { name: 'Confirm' })
    const loseAnswer = () => sandbox('POST', 'answers', { path: 'exchange/execute', act: true, status: 500 })
    await sandbox('PATCH', `users/${user}`, withAuthenticator)
    await open('/portfolio')
    await pay.fill('800')
    await submit.click()
    await loseAnswer()
    await confirm.click()
    await phone('answer', 'OK')
    await text('1,700 USDC').waitFor()

    await sandbox('POST', 'answers', { path: 'wallet/summary', status: 500 })
    await confirm.dblclick()
    await text('Exchange completed successfully').first().waitFor()
    await confirm.waitFor({ state: 'detached' })
    assert.deepEqual(await phone('dialogs'), [])
    const [lost, repeated, ...more] = await requestSteps(sandbox).sent('exchange/execute')
    assert.deepEqual([repeated, more], [lost, []])

    // Whoever gives up begins anew, with the new balance in sight.
    await pay.fill('100')
    await submit.click()
    await loseAnswer()
    await confirm.click()
    await phone('answer', 'OK')
    await page.getByRole('button', { name: 'Cancel' }).click()
    await text('1,600 USDC').waitFor()
    await submit.click()
    await confirm.click()
    await text('1,500 USDC').waitFor()
  },
)

journey(
  'leaves neither its confirmation nor its picker standing when something else takes over',
  { signedInAs: user },
  async ({ page, open, phone, sandbox }) => {
    const { pay, submit, text } = formOf(page)
    const confirmation = page.getByText('Confirmation')
    await sandbox('PATCH', `users/${user}`, withAuthenticator)
    await page.clock.install()
    await open('/portfolio')

    await pay.fill('100')
    await submit.click()
    await page.getByRole('button', { name: 'Confirm' }).click({ trial: true })
    await sandbox('PUT', 'maintenance', {})
    await page.getByRole('button', { name: 'Confirm' }).click()
    await pay.waitFor({ state: 'hidden' })
    await sandbox('DELETE', 'maintenance')
    await page.clock.runFor(60_000)
    await pay.waitFor()
    await confirmation.waitFor({ state: 'detached' })

    await submit.click()
    await confirmation.waitFor()
    await phone('send', { type: 'link', url: 'velmo://portfolio?from=eur&to=sol' })
    await confirmation.waitFor({ state: 'detached' })

    await text('Solana').click()
    await text('Bitcoin').waitFor()
    await phone('send', { type: 'link', url: 'velmo://wallet/history' })
    await page.getByPlaceholder('Search Asset').waitFor({ state: 'detached' })
  },
)
