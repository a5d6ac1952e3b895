import assert from 'node:assert/strict'

import { eventually } from '../support/eventually.ts'
import { inSight, smallPhone } from '../support/inSight.ts'
import { journey, type App } from '../support/journey.ts'
import { refusal } from '../support/requestSteps.ts'
import { transferSteps } from '../support/transfers.ts'

const anna = 'anna@example.com'
const ben = 'ben@example.com'
const BITCOIN = 'bc1q686d1f62588fcd269381285ded66541d7cfd1b'
const IBAN = 'NL91ABNA0417164300'
const submitted = /^Withdrawal Submitted/

async function sendBitcoin(app: App, amount: string) {
  const { press, fill } = app
  const { choose } = transferSteps(app, anna)
  await choose('Withdraw', 'BTC', 'Bitcoin')
  await fill('Address', BITCOIN)
  await fill('Amount', amount)
  await press('Withdraw')
  await press('Confirm')
}

journey('sends an exact amount of bitcoin once, as confirmed', { signedInAs: anna }, async (app) => {
  const { page, sandbox, phone, press, fill, sees, alert, button, field, sent, refuse } = app
  const { choose, mailed, balance } = transferSteps(app, anna)
  await choose('Withdraw', 'BTC', 'Bitcoin')
  await page.getByTestId('address-scan-button').click()
  await field('QR code').waitFor()
  await phone('send', { type: 'scan', text: `bitcoin:${BITCOIN} ?amount=0.0005&label=a:b` })
  await press('Withdraw')
  await alert(/Minimum withdrawal amount is 0.001 BTC/)

  await press('Amount: BTC')
  assert.equal(await field('Amount').inputValue(), '30')
  await fill('Amount', '1000')
  await sees('0.01616667 BTC')
  assert.equal(await field('Amount').inputValue(), '1000')
  // What was typed in euros is worth as much when the app returns, though the connection takes its time.
  for (const [price, gets] of [
    ['80000', '0.012 BTC'],
    ['60000', '0.01616667 BTC'],
  ] as const) {
    await sandbox('PATCH', 'world', { assets: { BTC: { price } } })
    await phone('set', { online: false })
    await phone('send', { type: 'background' })
    await phone('send', { type: 'foreground' })
    await phone('set', { online: true })
    await sees(gets)
    assert.equal(await field('Amount').inputValue(), '1000')
  }
  await press('0.25 BTC', 'link')
  await sees('0.2495 BTC')
  assert.equal(await field('Amount').inputValue(), '15000')
  await fill('Amount', '1200')
  await page.getByTestId('withdraw-crypto-exact-amount').click()

  await refuse('finance/payments', refusal('create_withdrawal_request_process_expired'))
  await press('Withdraw')
  await press('Confirm')
  await alert(/session has expired/)
  await button('Confirm').waitFor({ state: 'detached' })

  await sandbox('DELETE', 'requests')
  await press('Withdraw')
  const rows = await page.getByTestId('withdrawal-confirmation-rows').innerText()
  assert.match(rows, /Amount\s0.0205 BTC\sWithdrawal Fee\s0.0005 BTC\sRecipient Gets\s0.02 BTC/)
  await button('Confirm').click({ trial: true })
  await button('Confirm').evaluate((element: HTMLElement) => {
    for (const delay of [0, 0, 30, 120]) setTimeout(() => element.click(), delay)
  })
  await fill('Code input', '000000')
  await alert(/valid confirmation code/)
  await fill('Code input', await mailed('withdrawal'))
  await sees(submitted)
  await sees('0.2295 BTC')

  assert.equal(await balance('BTC'), '0.2295')
  assert.deepEqual(await sent('finance/payments'), [
    {
      type: 'withdrawal',
      method: 'crypto',
      amount: '0.0205',
      currency: 'btc',
      check_fee: '0.0005',
      exact_amount: true,
      gate: 'bitcoin',
      recipient_details: { wallet_address: BITCOIN, payment_id: null },
    },
  ])
})

journey(
  'goes by balance, limit and fee as they are when the app returns',
  { signedInAs: anna },
  async (app) => {
    const { page, sandbox, phone, hold, press, fill, sees, button, field } = app
    const { choose } = transferSteps(app, anna)
    const comeBack = async (fee_base: string) => {
      const gates = { bitcoin: { withdraw: { fee_base } } }
      await sandbox('PATCH', 'world', { assets: { BTC: { gates } } })
      // The connection takes its time.
      await phone('set', { online: false })
      await phone('send', { type: 'background' })
      await phone('send', { type: 'foreground' })
      await phone('set', { online: true })
    }
    await sandbox('PATCH', `users/${anna}`, { withdrawals: { max: '1000', used: '1000' } })
    await choose('Withdraw', 'BTC', 'Bitcoin')
    await fill('Address', BITCOIN)
    await eventually(async () => assert.ok(!(await field('Amount').isEditable())))

    await sandbox('PATCH', `users/${anna}`, { balances: { BTC: '0.3' }, withdrawals: { used: '0' } })
    await comeBack('0.002')
    await sees('0.3 BTC')
    await sees('0.002 BTC')
    await fill('Amount', '0.01')
    await press('Withdraw')
    await sees('0.008 BTC')

    const fee = await hold('user-withdrawal-fee/btc')
    await comeBack('0.003')
    await eventually(async () => assert.ok(await button('Confirm').isDisabled()))
    fee()
    await button('Confirm').waitFor({ state: 'detached' })
    await press('Withdraw')
    const rows = await page.getByTestId('withdrawal-confirmation-rows').innerText()
    assert.match(rows, /Withdrawal Fee\s0.003 BTC\sRecipient Gets\s0.007 BTC/)
  },
)

journey('takes a saved address with its tag, and both codes', { signedInAs: ben }, async (app) => {
  const { page, sandbox, phone, press, fill, sees, alert, button, field, within } = app
  const { choose, mailed, totp, balance } = transferSteps(app, ben)
  // An entry may lack its network where the asset has only one.
  const { address_book: entries } = await sandbox<{ address_book: { label: string }[] }>(
    'GET',
    `users/${ben}`,
  )
  const unnamed = entries.map((entry) => (entry.label === 'Family' ? { ...entry, gate: null } : entry))
  await sandbox('PATCH', `users/${ben}`, { address_book: unnamed })
  const pickFamily = async () => {
    await page.getByTestId('address-book-button').click()
    await press(/^Family/)
    await page.getByTestId('address-reset-button').waitFor()
  }
  await choose('Withdraw', 'XRP', 'XRP Ledger')
  await alert(/specify Destination Tag/, 'Got it')
  // Whoever goes on to another field by themselves stays there.
  await field('Amount').click()
  await page.waitForTimeout(600)
  assert.ok(await field('Amount').evaluate((element) => element === document.activeElement))
  await pickFamily()
  assert.equal(await field('Tag').inputValue(), '77120')
  await page.getByTestId('address-reset-button').click()
  assert.equal(await field('Tag').inputValue(), '')

  await fill('Address', 'r317ea4612bf871712b32b3631d3cd7e1a')
  await fill('Amount', '100')
  await press('Withdraw')
  await alert(/Destination Tag field is empty/, 'Cancel')
  assert.equal(await button('Confirm').count(), 0)

  // The fee may change while the warning is read.
  await press('Withdraw')
  await page.getByRole('alertdialog').waitFor()
  const gates = { ripple: { withdraw: { fee_base: '2' } } }
  await sandbox('PATCH', 'world', { assets: { XRP: { gates } } })
  await phone('send', { type: 'background' })
  await phone('send', { type: 'foreground' })
  await sees('2 XRP')
  await alert(/Destination Tag field is empty/, 'Confirm')
  await within(page.getByTestId('withdrawal-confirmation-rows')).sees('98 XRP')
  await press('Cancel')

  await fill('Tag', '9001')
  await page.getByTestId('address-scan-button').click()
  await field('QR code').waitFor()
  await phone('send', { type: 'scan', text: 'r1d16abbcec51c818624f97e7437fa2c1b' })
  await field('QR code').waitFor({ state: 'detached' })
  assert.equal(await field('Tag').inputValue(), '')

  await pickFamily()
  await press('Withdraw')
  await sees('77120')
  await press('Confirm')
  await sandbox('POST', 'answers', { path: 'totp-auth', act: true, status: 500 })
  const code = await totp()
  await fill('Code input', code)
  await alert(/Something went wrong/)
  await fill('Code input', code)
  await sees('Please check your email')
  // Accepted, but answered as a refusal.
  const body = { error: { code: 'prepare_withdrawal' } }
  await sandbox('POST', 'answers', { path: 'email-auth', act: true, status: 400, body })
  await fill('Code input', await mailed('withdrawal'))
  await sees(submitted)
  assert.equal(await balance('XRP'), '900')
})

journey('waits for the new balance after a code without an answer', { signedInAs: anna }, async (app) => {
  const { page, sandbox, fill, sees, heading, alert, back, refuse } = app
  const { mailed } = transferSteps(app, anna)
  await sendBitcoin(app, '0.02')
  await heading('Please check your email')

  // As where the connection goes: neither the withdrawal nor the balance can be read.
  await refuse('email-auth', { act: true, status: 500 })
  for (const path of ['wallet/summary', 'payments/history/p100101-9'])
    await refuse(path, { status: 500, times: 0 })
  await fill('Code input', await mailed('withdrawal'))
  await alert(/./)
  await back()
  const submit = page.getByTestId('withdraw-crypto-button-submit')
  await submit.and(page.locator('[aria-busy=true]')).waitFor()
  await sandbox('DELETE', 'answers')
  await sees('0.23 BTC')
  await submit.and(page.locator('[aria-busy=true]')).waitFor({ state: 'detached' })
})

journey('keeps fee and address to their network', { signedInAs: ben }, async (app) => {
  const { page, sandbox, press, fill, sees, alert, button, text, within, refuse } = app
  const { choose } = transferSteps(app, ben)
  const figures = page.getByTestId('withdrawal-figures')
  const switchTo = async (network: string) => {
    await page.getByTestId('withdraw-crypto-network').click()
    await press(new RegExp(`${network}.*Confirmation Time`))
    await text('Select Network').waitFor({ state: 'detached' })
  }
  await sandbox('POST', 'answers', {
    path: 'user-withdrawal-fee/usdt',
    match: { gate: 'ethereum' },
    delay: 20_000,
  })
  await choose('Withdraw', 'USDT', 'Ethereum')
  await fill('Amount', '50')
  await page.getByTestId('address-book-button').click()
  await press(/^Trading desk/)
  await within(figures).sees('49 USDT')

  await refuse('user-withdrawal-fee/usdt', refusal('payment_temporary_error'))
  await switchTo('BNB')
  await page.getByRole('alertdialog').waitFor()
  assert.doesNotMatch(await figures.innerText(), /Fee\s\d|Gets\s\d/)
  await alert(/./)
  await within(figures).sees('49.5 USDT')
  await sees(/^You have switched the network/)
  assert.equal(await button('Withdraw').isDisabled(), true)

  await switchTo('Tron')
  await press('Withdraw')
  assert.match(await page.getByTestId('withdrawal-confirmation-rows').innerText(), /49 USDT\sNetwork\sTron/)
})

journey('stays on the network that it showed when that closes', { signedInAs: ben }, async (app) => {
  const { page, sandbox, phone, hold, press, fill, sees, within } = app
  const { openWallet } = transferSteps(app, ben)
  const close = (gate: string) =>
    sandbox('PATCH', 'world', {
      assets: { USDT: { gates: { [gate]: { network: { enabled: false, default: false } } } } },
    })
  await close('tron')
  await openWallet()
  const refresh = await hold('config/usdt')
  await phone('send', { type: 'link', url: 'velmo://withdraw/crypto?currencyCode=usdt' })
  await within(page.getByTestId('withdraw-crypto-network')).sees(/^Ethereum/)
  await fill('Address', '0x9c7ff33f3a631764e2fa44e19886fb1ffb77376d')
  await fill('Amount', '50')
  await close('ethereum')
  refresh()
  await page.getByTestId('withdraw-crypto-network').waitFor({ state: 'detached' })
  await press('Withdraw')
  await sees('Ethereum (ERC-20)')
})

journey('sends euros to a typed IBAN on a small phone', { signedInAs: anna, ...smallPhone }, async (app) => {
  const { sandbox, phone, press, fill, sees, alert, button, field, sent, refuse } = app
  const { choose, balance } = transferSteps(app, anna)
  await sandbox('PATCH', 'remote-configuration', { featureAddressBookForFiat: 'false' })
  await sandbox('PATCH', `users/${anna}`, { name: 'Anna Müller', withdrawals: { steps: [] } })
  await refuse('user-withdrawal-fee/eur', refusal('payment_temporary_error'))
  await choose('Withdraw', 'EUR')
  await alert(/./)

  await phone('set', { clipboard: 'NL91 ABNA 0417 1643 00' })
  await press('Paste', 'link')
  await fill('Amount', '100.5')
  await inSight(field('Amount'))
  await inSight(button('Withdraw'))
  await press('Withdraw')
  await sees(IBAN)
  await press('Confirm')
  await sees(submitted)

  assert.equal(await balance('EUR'), '149.5')
  const [request] = await sent('finance/payments')
  assert.deepEqual([request?.check_fee, request?.recipient_details], ['1', { account_number: IBAN }])
})

journey('lets go of the user while requests keep failing', { signedInAs: ben }, async (app) => {
  const { page, sandbox, phone, press, fill, sees, alert } = app
  const { choose } = transferSteps(app, ben)
  await sandbox('PATCH', `users/${ben}`, { bank: { registration: 'review' } })
  await choose('Withdraw', 'EUR')
  await sees(/^Securely verifying/)
  await sandbox('POST', 'answers', { path: 'registration_status', drop: true, times: 0 })
  await alert(/Connection failed/)
  for (let more = 2; more > 0; more--) await page.waitForEvent('requestfailed')
  assert.deepEqual(await phone('dialogs'), [])

  await sandbox('DELETE', 'answers')
  await sandbox('POST', 'answers', { path: 'user-withdrawal-fee/eur', drop: true, times: 0 })
  await sandbox('PATCH', `users/${ben}`, { bank: { registration: 'active' } })
  await alert(/Connection failed/)
  await alert(/Connection failed/, 'Cancel')
  await fill('Amount', '50')
  await sandbox('DELETE', 'answers')
  await press('Try Again', 'link')
  await sees('49 EUR')
})

journey('sends pounds only to an account that is active', { signedInAs: ben }, async (app) => {
  const { sandbox, press, fill, sees, alert, button, refuse } = app
  const { choose, totp, balance } = transferSteps(app, ben)
  await sandbox('PATCH', `users/${ben}`, { withdrawals: { steps: ['totp'] } })
  await choose('Withdraw', 'GBP')
  await press('Sort Code')
  await press(/^Savings bank/)
  await alert(/must undergo verification/)
  await press(/^Everyday bank/)

  await refuse('finance/payments', refusal('swift_country_blocked'))
  await fill('Amount', '40.')
  await press('Withdraw')
  await sees('40 GBP')
  await press('Confirm')
  await alert(/virtual Account number/)
  await button('Confirm').waitFor({ state: 'detached' })
  await press('Withdraw')
  await sees('20-00-52')
  await press('Confirm')
  await fill('Code input', await totp())
  await sees(submitted)
  assert.equal(await balance('GBP'), '260')
})

journey(
  'lets no link past the identity check, also when that cannot start',
  { signedInAs: ben },
  async (app) => {
    const { page, sandbox, phone, sees, alert, sent, refuse } = app
    const { openWallet } = transferSteps(app, ben)
    await sandbox('PATCH', `users/${ben}`, { verification: 'pending' })
    await openWallet()
    for (const [path, screen] of [
      ['withdraw/crypto', 'withdraw-crypto-screen'],
      ['deposit', 'deposit-screen'],
    ] as const) {
      await refuse('sumsub/initialize', refusal('service_temporary_unavailable_error'))
      await phone('send', { type: 'link', url: `velmo://${path}?currencyCode=BTC&network=%7Bbroken` })
      await alert(/temporarily unavailable/)
      await page.getByTestId(screen).waitFor({ state: 'detached' })
    }

    await phone('set', { faults: { 'sumsub.launch': { message: 'No camera' } } })
    await phone('send', { type: 'link', url: 'velmo://withdraw/crypto?currencyCode=BTC' })
    await alert(/Something went wrong/)
    await page.getByTestId('withdraw-crypto-screen').waitFor({ state: 'detached' })

    await phone('set', { faults: {} })
    await phone('send', { type: 'link', url: 'velmo://withdraw/fiat?currencyCode=eur' })
    await alert(/./, 'Fail')
    await alert(/Something went wrong/)
    await sees('Bitcoin')
    assert.deepEqual(await sent('registration_status'), [])
  },
)

journey(
  'takes no lost answer for a refusal, which would send the money twice',
  { signedInAs: anna },
  async (app) => {
    const { page, sandbox, fill, sees, heading, alert, within } = app
    const { mailed, balance } = transferSteps(app, anna)
    await sendBitcoin(app, '0.05')
    await heading('Please check your email')
    const mail = await mailed('withdrawal')
    const id = new URL(page.url()).searchParams.get('payment_id')
    const body = { error: { code: 'internal_error', message: 'Something went wrong.' } }
    for (const path of ['email-auth', `history/${id}`])
      await sandbox('POST', 'answers', { path, status: 500, body, act: true })
    await fill('Code input', mail)
    await alert(/Something went wrong/)
    await fill('Code input', mail)
    await sees(submitted)
    assert.equal(await balance('BTC'), '0.2')

    await sandbox('PATCH', `users/${anna}`, { withdrawals: { steps: [] } })
    await sandbox('POST', 'answers', {
      path: 'finance/payments',
      status: 502,
      body: 'Bad gateway',
      act: true,
    })
    await sendBitcoin(app, '0.05')
    await alert(/Something went wrong/)
    await within(page.getByTestId('withdrawal-figures')).sees('0.15 BTC')
  },
)

journey('sees one withdrawal through, although its screens are left', { signedInAs: ben }, async (app) => {
  const { page, hold, press, fill, sees, back, field } = app
  const { choose, pickAsset, mailed, totp, balance } = transferSteps(app, ben)
  async function leave(screen: string) {
    await back()
    await page.getByTestId(screen).waitFor({ state: 'detached' })
  }

  await choose('Withdraw', 'USDT', 'Tron')
  await fill('Address', 'TJRabPrwbZy45sbavfcjinPJC18kjpRTv8')
  await fill('Amount', '100')
  const before = Number(await balance('USDT'))
  const create = await hold('finance/payments')
  await press('Withdraw')
  await press('Confirm')
  // At once: a sheet that is still on its way down must not take the press.
  await leave('withdraw-crypto-screen')
  await page.waitForURL(/\/wallet$/)

  await press('Withdraw')
  await pickAsset('USDT', 'Tron')
  assert.equal(await field('Amount').isEditable(), false)
  create()
  await fill('Code input', await totp())

  await sees('Please check your email')
  const confirm = await hold('email-auth')
  const code = await mailed('withdrawal')
  await Promise.all([page.waitForRequest(/email-auth$/), fill('Code input', code)])
  await leave('withdraw-confirmation-screen')
  confirm()
  await sees(submitted)
  await page.getByTestId('withdraw-crypto-screen').waitFor({ state: 'detached' })
  assert.equal(Number(await balance('USDT')), before - 100)
})
