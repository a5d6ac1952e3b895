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
    const { page, phone } = app
    const { start, press, sees, field, segment, wallet, sent, refuse, closeAlert, waitDays } = earnSteps(
      app,
      'anna',
    )
    await start()
    await press('Start Saving')
    await page.getByRole('button', { name: /USDT.*Up to 8.2%/ }).click()
    await page.getByTestId('earn-deposit-screen').getByRole('tab', { name: 'Flexible' }).click()
    await field('deposit').fill('1500.01')
    await field('deposit').blur()
    await sees('Insufficient funds in your Wallet')
    // Typed before the field has glided into sight, a text would stop it halfway.
    await field('deposit').click()
    await inSight(field('deposit'))
    await field('deposit').fill('1000.')
    await inSight(page.getByTestId('earn-deposit-button-submit'))
    await press('Deposit')

    await refuse('flex/deposit')
    await press('Confirm')
    await closeAlert()
    await press('Confirm')
    await sees(/Added 1,000 USDT to Flexible Savings.\s+Balance: 1,000 USDT./)
    assert.deepEqual((await sent('flex/deposit'))[1], {
      tariff_id: 'flex-usdt',
      amount: { asset: 'usdt', amount: '1000' },
    })
    assert.equal(await wallet('USDT'), '500')
    await press('Got it')

    await segment('Flexible').click()
    await sees('€900', page.getByTestId('earn-totals'))
    await waitDays(1)
    const card = page.getByTestId('earn-card-flex-usdt')
    await press('Withdraw', card)
    await sees('1,000.14 USDT')
    await press('100%')
    await press('Withdraw')
    // A reload that fails must not look like a failed withdrawal.
    await refuse('flex/get')
    await press('Confirm')
    await sees(/Moved 1,000.14 USDT from Flexible Savings to your Wallet.\s+Savings balance: 0 USDT./)
    assert.equal(await wallet('USDT'), '1500.14')

    // Only the success button leads back to the tab.
    await phone('send', { type: 'back' })
    await page.getByText('Withdrawal Successful').waitFor({ state: 'detached' })
    assert.equal(await field('withdraw').inputValue(), '')
    await phone('send', { type: 'back' })
    await sees('+0.14 USDT', card)
  },
)

journey(
  'a special offer is fixed as previewed, and comes back at maturity unless it renews',
  gina,
  async (app) => {
    const { page, phone, sandbox } = app
    const { start, press, button, sees, field, openCard, wallet, sent, refuse, closeAlert, waitDays } =
      earnSteps(app, 'gina')
    await start()
    await press('Create Fixed Account')
    await page.getByRole('button', { name: /USDT.*Up to/ }).click()
    await page.getByTestId('earn-special-offer-ind-usdt-m3').click()
    assert.equal(await page.getByRole('radio', { checked: true }).count(), 1)
    await press('25%')
    await sees('Minimum deposit amount is 500 USDT.')
    await field('deposit').fill('600')
    await sandbox('POST', 'answers', { path: 'deposit/preview', merge: { result: { apr: '8.9' } } })
    await press('Deposit')
    await sees('8.9% APR')
    await sees('05 Dec 2026')
    await sandbox('POST', 'answers', { path: 'deposit/preview', merge: { result: { apr: '8.9' } } })
    await waitDays(1)
    await phone('send', { type: 'background' })
    await phone('send', { type: 'foreground' })
    await sees('06 Dec 2026')
    assert.ok(await button('Create').isDisabled())
    await page.getByRole('checkbox').click()

    // Carried out, but the answer is lost: the retry must not make a second deposit, nor be another request.
    await refuse('fixed/deposit', { act: true, status: 500 })
    await press('Create')
    await closeAlert()
    await sees('900.25 USDT')
    assert.ok(await page.getByRole('switch', { name: 'Auto-Renewal' }).isDisabled())
    await press('Create')
    await press('Got it')
    const [first, retry] = await sent('fixed/deposit')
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
    await closeAlert()
    await refuse('toggle-auto-renew', { delay: 500, act: true, status: 500 })
    await renewal(true).click()
    await closeAlert()
    await renewal(false).waitFor()

    await waitDays(92)
    await phone('send', { type: 'refresh' })
    await sees('FINISHED', page.getByTestId('earn-fixed-details-screen'))
    assert.equal(await wallet('USDT'), '1513.75')
  },
)

journey('an asset with fixed terms only needs no flexible account', anna, async (app) => {
  const { page } = app
  const { start, press, sees, field, wallet, sent } = earnSteps(app, 'anna')
  await start()
  await press('Start Saving')
  await page.getByRole('button', { name: /ETH.*Up to 4%/ }).click()
  await field('deposit').fill('0.5')
  await press('Deposit')
  await page.getByRole('switch', { name: 'Auto-Renewal' }).click()
  await page.getByRole('checkbox').click()
  await press('Create')
  await press('Got it')
  await sees('€1,500', page.getByTestId('earn-totals'))
  assert.equal((await sent('fixed/deposit'))[0]?.auto_renew, false)
  assert.equal(await wallet('ETH'), '1.5')

  // Nor does a link to it, which comes before the list that says so.
  await app.open('/earn/deposit?tariffId=fix-eth-m6')
  await sees('1.5 ETH')
  assert.deepEqual(await sent('flex/get'), [])
})

journey('a page that could not load offers to try again', gina, async (app) => {
  const { page, phone } = app
  const { start, press, sees, refuse, closeAlert } = earnSteps(app, 'gina')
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
    await closeAlert()
    await press('Try Again')
    await sees(content, page.getByTestId(`earn-${path.replace(/\?.*/, '')}-screen`))
    await phone('send', { type: 'back' })
  }
})

journey(
  'a screen shows its own account or none, and the history leaves the latest five alone',
  gina,
  async (app) => {
    const { page, phone } = app
    const { start, press, sees, segment, openCard } = earnSteps(app, 'gina')
    await start()
    await segment('Flexible').click()
    const usdt = page.getByTestId('earn-card-flex-usdt')
    await press('Deposit', page.getByTestId('earn-card-flex-btc'))
    await sees('0.05 BTC')
    await phone('send', { type: 'back' })

    await openCard(usdt)
    await page.getByRole('link', { name: 'View all' }).click()
    await sees('+70 USDT')
    await page.mouse.move(200, 500)
    const oldest = page.getByText('+360 USDT')
    while ((await oldest.count()) === 0) await page.mouse.wheel(0, 600)
    await phone('send', { type: 'back' })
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
  const { page, phone } = app
  const { start, button, sees, segment, openCard, refuse, closeAlert } = earnSteps(app, 'gina')
  const details = page.getByTestId('earn-details-screen')
  const follow = async (id: string) => {
    await phone('send', { type: 'link', url: `velmo://earn/details?id=${id}` })
    await button('Deposit', details.nth(1)).waitFor()
  }
  const returnToOwn = async () => {
    await phone('send', { type: 'back' })
    await details.nth(1).waitFor({ state: 'detached' })
    await sees('200 USDT', details)
    await sees('-231.5 USDT', details)
  }
  await start()
  await segment('Flexible').click()
  await openCard(page.getByTestId('earn-card-flex-usdt'))
  await sees('-231.5 USDT', details)

  await refuse('transactions/flex/list')
  await follow('flex-btc')
  await closeAlert()
  assert.equal(await details.nth(1).getByText('USDT').count(), 0)
  await returnToOwn()

  await follow('flex-usdt')
  await returnToOwn()
})

journey('a sheet that is closed over its request leaves no way to send it again', gina, async (app) => {
  const { page, phone, hold } = app
  const { start, press, sees, busy, field, segment, openCard, wallet, sent } = earnSteps(app, 'gina')
  const usdt = page.getByTestId('earn-card-flex-usdt')
  const confirmAndClose = async (label: string) => {
    await press(label)
    await busy(label)
    await phone('send', { type: 'back' })
    await page.getByText('Cancel').waitFor({ state: 'detached' })
  }
  const leave = async (form: string) => {
    await phone('send', { type: 'back' })
    await field(form).waitFor({ state: 'detached' })
  }
  await start()
  await segment('Flexible').click()

  await press('Withdraw', usdt)
  await field('withdraw').fill('20')
  await press('Withdraw')
  const withdrawal = await hold('flex/withdraw')
  await confirmAndClose('Confirm')
  await busy('Withdraw')
  await leave('withdraw')
  await press('Withdraw', usdt)
  await busy('Withdraw')
  withdrawal()
  await press('Got it')
  await page.getByText('Got it').waitFor({ state: 'detached' })
  await leave('withdraw')

  await press('Deposit', usdt)
  await field('deposit').fill('50')
  await press('Deposit')
  const deposit = await hold('flex/deposit')
  await confirmAndClose('Confirm')
  await busy('Deposit')

  // The late success is told, and leaves the account that is open by then on the screen.
  await leave('deposit')
  await openCard(page.getByTestId('earn-card-flex-btc'))
  await sees('BTC Savings')
  deposit()
  await press('Got it')
  await page.getByText('Got it').waitFor({ state: 'detached' })
  await sees('BTC Savings')
  assert.equal((await sent('flex/get')).at(-1)?.tariff_id, 'flex-btc')
  assert.equal(await wallet('USDT'), '1470.25')
})
