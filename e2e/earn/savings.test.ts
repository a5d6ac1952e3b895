import assert from 'node:assert/strict'

import { earnSteps } from '../support/earn.ts'
import { inSight, smallPhone } from '../support/inSight.ts'
import { journey } from '../support/journey.ts'

const anna = { signedInAs: 'anna@example.com' }
const gina = { signedInAs: 'gina@example.com' }

journey(
  'a first saver deposits, earns a day of interest and takes it all out',
  { ...anna, ...smallPhone },
  async (app) => {
    const { page, sandbox, phone, press, fill, sees, alert, back, field, within, sent, refuse } = app
    const { start, wallet, waitDays } = earnSteps(app, 'anna')
    await start()
    await press('Start Saving')
    await press(/USDT.*Up to 8.2%/)
    await press('Flexible', 'tab')
    await fill('Enter Amount', '1500.01')
    await field('Enter Amount').blur()
    await sees('Insufficient funds in your Wallet')
    await sandbox('PATCH', 'users/anna@example.com', { balances: { USDT: '1500.01' } })
    await phone('send', { type: 'background' })
    await phone('send', { type: 'foreground' })
    await page.getByText('Insufficient funds in your Wallet').waitFor({ state: 'detached' })
    // Typed before the field has glided into sight, a text would stop it halfway.
    await field('Enter Amount').click()
    await inSight(field('Enter Amount'))
    await fill('Enter Amount', '1000.')
    await inSight(page.getByTestId('earn-deposit-button-submit'))
    await press('Deposit')

    await refuse('flex/deposit')
    await press('Confirm')
    await alert('Not now.')
    await press('Confirm')
    await sees(/Added 1,000 USDT to Flexible Savings.\s+Balance: 1,000 USDT./)
    assert.deepEqual((await sent('flex/deposit'))[1], {
      tariff_id: 'flex-usdt',
      amount: { asset: 'usdt', amount: '1000' },
    })
    assert.equal(await wallet('USDT'), '500.01')
    await press('Got it')

    // The form that it leaves has a tab of that name too.
    await within(page.getByTestId('earn-screen')).press('Flexible', 'tab')
    await within(page.getByTestId('earn-totals')).sees('€900')
    await waitDays(1)
    const card = page.getByTestId('earn-card-flex-usdt')
    await within(card).press('Withdraw')
    await sees('1,000.14 USDT')
    await press('100%')
    await press('Withdraw')
    // A reload that fails must not look like a failed withdrawal.
    await refuse('flex/get')
    await press('Confirm')
    await sees(/Moved 1,000.14 USDT from Flexible Savings to your Wallet.\s+Savings balance: 0 USDT./)
    assert.equal(await wallet('USDT'), '1500.15')

    // Only the success button leads back to the tab.
    await back()
    await page.getByText('Withdrawal Successful').waitFor({ state: 'detached' })
    assert.equal(await field('Enter Amount').inputValue(), '')
    await back()
    await within(card).sees('+0.14 USDT')
  },
)

journey(
  'a special offer is fixed as previewed, and comes back at maturity unless it renews',
  gina,
  async (app) => {
    const { page, sandbox, phone, press, fill, sees, alert, button, within, sent, refuse } = app
    const { start, openCard, wallet, waitDays } = earnSteps(app, 'gina')
    await start()
    await press('Create Fixed Account')
    await press(/USDT.*Up to/)
    await page.getByTestId('earn-special-offer-ind-usdt-m3').click()
    assert.equal(await page.getByRole('radio', { checked: true }).count(), 1)
    await press('25%')
    await sees('Minimum deposit amount is 500 USDT.')
    await fill('Enter Amount', '600')
    await sandbox('POST', 'answers', { path: 'deposit/preview', merge: { result: { apr: '8.9' } } })
    await press('Deposit')
    await sees('8.9% APR')
    await sees('05 Dec 2026')
    assert.ok(await button('Create').isDisabled())
    await page.getByRole('checkbox').click()
    await refuse('fixed/deposit')
    await press('Create')
    await alert('Not now.')

    await sandbox('POST', 'answers', { path: 'deposit/preview', merge: { result: { apr: '8.9' } } })
    await waitDays(1)
    await phone('send', { type: 'background' })
    await phone('set', { online: false })
    await phone('send', { type: 'foreground' })
    await page.getByRole('button', { name: 'Create', disabled: true }).waitFor()
    await phone('set', { online: true })
    await sees('06 Dec 2026')

    // Carried out, but the answer is lost: the retry must not make a second deposit, nor be another request.
    await refuse('fixed/deposit', { act: true, status: 500 })
    await press('Create')
    await alert(/./)
    await sees('900.25 USDT')
    assert.ok(await page.getByRole('switch', { name: 'Auto-Renewal' }).isDisabled())
    await press('Create')
    await press('Got it')
    const [, first, retry] = await sent('fixed/deposit')
    assert.deepEqual(retry, first)
    assert.deepEqual([first?.tariff_id, first?.apr, first?.auto_renew], ['ind-usdt-m3', '8.9', true])
    assert.equal(await wallet('USDT'), '900.25')

    await openCard(page.getByTestId('earn-screen').getByRole('link').filter({ hasText: '600 USDT' }))
    await sees('13.5 USDT')
    const renewal = (checked: boolean) =>
      page.getByRole('switch', { name: 'Auto-Renewal', checked, disabled: false })
    // Slowly, or the next press would count as a double tap.
    await refuse('toggle-auto-renew', { delay: 500 })
    await renewal(true).click()
    await alert('Not now.')
    await refuse('toggle-auto-renew', { delay: 500, act: true, status: 500 })
    await renewal(true).click()
    await alert(/./)
    await renewal(false).waitFor()

    await waitDays(92)
    await phone('send', { type: 'refresh' })
    await within(page.getByTestId('earn-fixed-details-screen')).sees('FINISHED')
    assert.equal(await wallet('USDT'), '1513.75')
  },
)

journey('an asset with fixed terms only needs no flexible account', anna, async (app) => {
  const { page, press, fill, sees, within, sent } = app
  const { start, wallet } = earnSteps(app, 'anna')
  await start()
  await press('Start Saving')
  await press(/ETH.*Up to 4%/)
  await fill('Enter Amount', '0.5')
  await press('Deposit')
  await page.getByRole('switch', { name: 'Auto-Renewal' }).click()
  await page.getByRole('checkbox').click()
  await press('Create')
  await press('Got it')
  await within(page.getByTestId('earn-totals')).sees('€1,500')
  assert.equal((await sent('fixed/deposit'))[0]?.auto_renew, false)
  assert.equal(await wallet('ETH'), '1.5')

  // Nor does a link to it, which comes before the list that says so.
  await app.open('/earn/deposit?tariffId=fix-eth-m6')
  await sees('1.5 ETH')
  assert.deepEqual(await sent('flex/get'), [])
})

journey('a page that could not load offers to try again', gina, async (app) => {
  const { phone, press, sees, alert, back, refuse } = app
  const { start } = earnSteps(app, 'gina')
  const pages = [
    ['details?id=flex-usdt', 'flex/get', '200 USDT'],
    ['withdraw?tariffId=flex-usdt', 'flex/get', '200 USDT'],
    ['deposit?tariffId=flex-btc', 'flex/get', '0.05 BTC'],
    ['fixed-details?id=5f0c2a9e-7b1d-4e6a-9c33-0a1b2c3d4e5f', 'fixed/get', '1,000 USDT'],
  ] as const
  await start()
  for (const [path, endpoint, content] of pages) {
    await refuse(endpoint)
    await phone('send', { type: 'link', url: `velmo://earn/${path}` })
    await alert('Not now.')
    await press('Try Again')
    await sees(content)
    await back()
  }
})

journey(
  'a screen shows its own account or none, and the history leaves the latest five alone',
  gina,
  async (app) => {
    const { page, press, sees, back, within } = app
    const { start, openCard } = earnSteps(app, 'gina')
    await start()
    await press('Flexible', 'tab')
    const usdt = page.getByTestId('earn-card-flex-usdt')
    await within(page.getByTestId('earn-card-flex-btc')).press('Deposit')
    await sees('0.05 BTC')
    await back()

    await openCard(usdt)
    await press('View all', 'link')
    await sees('+70 USDT')
    await page.mouse.move(200, 500)
    const oldest = page.getByText('+360 USDT')
    while ((await oldest.count()) === 0) await page.mouse.wheel(0, 600)
    await back()
    await sees('Latest Transactions')
    assert.equal(
      await page
        .getByTestId('earn-details-screen')
        .getByText(/^Sep \d, 2026/)
        .count(),
      5,
    )
  },
)

journey('an account that a link opens over another leaves each its own transactions', gina, async (app) => {
  const { page, phone, press, alert, back, within, refuse } = app
  const { start, openCard } = earnSteps(app, 'gina')
  const details = page.getByTestId('earn-details-screen')
  const follow = async (id: string) => {
    await phone('send', { type: 'link', url: `velmo://earn/details?id=${id}` })
    await within(details.nth(1)).button('Deposit').waitFor()
  }
  const returnToOwn = async () => {
    await back()
    await details.nth(1).waitFor({ state: 'detached' })
    await within(details).sees('200 USDT')
    await within(details).sees('-231.5 USDT')
  }
  await start()
  await press('Flexible', 'tab')
  await openCard(page.getByTestId('earn-card-flex-usdt'))
  await within(details).sees('-231.5 USDT')

  await refuse('transactions/flex/list')
  await follow('flex-btc')
  await alert('Not now.')
  assert.equal(await details.nth(1).getByText('USDT').count(), 0)
  await returnToOwn()

  await follow('flex-usdt')
  await returnToOwn()
})

journey('a sheet that is closed over its request leaves no way to send it again', gina, async (app) => {
  const { page, hold, press, fill, sees, busy, back, field, within, sent } = app
  const { start, openCard, wallet } = earnSteps(app, 'gina')
  const usdt = page.getByTestId('earn-card-flex-usdt')
  const confirmAndClose = async (label: string) => {
    await press(label)
    await busy(label)
    await back()
    await page.getByText('Cancel').waitFor({ state: 'detached' })
  }
  const leave = async (form: string) => {
    await back()
    await field('Enter Amount').waitFor({ state: 'detached' })
  }
  await start()
  await press('Flexible', 'tab')

  await within(usdt).press('Withdraw')
  await fill('Enter Amount', '20')
  await press('Withdraw')
  const withdrawal = await hold('flex/withdraw')
  await confirmAndClose('Confirm')
  await busy('Withdraw')
  await leave('withdraw')
  await within(usdt).press('Withdraw')
  await busy('Withdraw')
  withdrawal()
  await sees('Withdrawal Successful')
  await leave('withdraw')

  await within(usdt).press('Deposit')
  await fill('Enter Amount', '50')
  await press('Deposit')
  const deposit = await hold('flex/deposit')
  await confirmAndClose('Confirm')
  await busy('Deposit')

  // The late success is told, and leaves the account that is open by then on the screen.
  await leave('deposit')
  await openCard(page.getByTestId('earn-card-flex-btc'))
  await sees('BTC Savings')
  deposit()
  await sees('Deposit Successful')
  await sees('BTC Savings')
  assert.equal((await sent('flex/get')).at(-1)?.tariff_id, 'flex-btc')
  assert.equal(await wallet('USDT'), '1470.25')
})
