import assert from 'node:assert/strict'

import { eventually } from '../support/eventually.ts'
import { journey } from '../support/journey.ts'
import { readQrCode } from '../support/readQrCode.ts'
import { refusal } from '../support/requestSteps.ts'
import { transferSteps } from '../support/transfers.ts'

const anna = 'anna@example.com'
const emil = 'emil@example.com'

journey(
  'shows the address of the chosen network and no other, and the deposit arrives',
  { signedInAs: anna },
  async (app) => {
    const { page, sandbox, phone, press, sees, button, text } = app
    const { choose } = transferSteps(app, anna)
    await choose('Deposit', 'USDT', 'Tron')
    await sees('Send only USDT on the Tron (TRC-20) network.')
    await sees('20 Network Confirmations')
    assert.equal(await readQrCode(page.getByTestId('deposit-qr-code')), await text(/^T\w{33}$/).innerText())

    await page.evaluate(() =>
      new MutationObserver(() => {
        const shown = document.querySelector('[data-testid=deposit-screen]')?.textContent ?? ''
        if (/Ethereum.*AddressT\w{33}/.test(shown)) document.body.dataset.mixed = shown
      }).observe(document.body, { subtree: true, childList: true, characterData: true }),
    )
    const release = await app.hold('deposit/ethereum/usdt')
    await page.getByTestId('deposit-network').click()
    await press(/Ethereum \(ERC-20\).*blocks/)
    await button(/Share/).waitFor({ state: 'detached' })
    release()
    const address = await text(/^0x\w{40}$/).innerText()
    assert.equal(await page.locator('body').getAttribute('data-mixed'), null)
    assert.deepEqual(await phone('dialogs'), [])

    await press(/Share/)
    await page.getByRole('alertdialog').waitFor()
    assert.equal((await phone('dialogs'))[0]?.message, `Asset: USDT\nNetwork: ERC-20\nAddress: ${address}`)
    await phone('answer', 'Dismiss')

    await sandbox('POST', 'payments', { user: anna, currency: 'usdt', amount: '25', confirmation: 12 })
    await press('Back')
    await sees('1,525 USDT')
  },
)

journey(
  'warns of the tag, and names the only network when another was asked for',
  { signedInAs: anna },
  async (app) => {
    const { sees, alert } = app
    const { choose } = transferSteps(app, anna)
    await choose('Deposit', 'XRP', 'XRP Ledger')
    await alert(/Specify Destination Tag/, 'Got it')
    await sees('100101')
    await sees('Send only XRP to this deposit address.')

    const closed = { deposit: { enabled: false } }
    await app.sandbox('PATCH', 'world', { assets: { USDT: { gates: { ethereum: closed, bsc: closed } } } })
    await choose('Deposit', 'USDT', 'Ethereum')
    await sees('Send only USDT on the Tron (TRC-20) network.')
    assert.deepEqual(await app.phone('dialogs'), [])
  },
)

journey(
  'waits for the registration and for the bank details, one request at a time',
  { signedInAs: emil },
  async (app) => {
    const { page, sandbox, press, sees, requests } = app
    const { choose } = transferSteps(app, emil)
    const decide = (subject: string, id?: string) =>
      sandbox('POST', 'decisions', { user: emil, subject, id, approve: true })
    await sandbox('PATCH', 'world', { timing: { bank_details: null } })
    await sandbox('PATCH', `users/${emil}`, { bank: { registration: 'review' }, balances: { BTC: '1' } })
    let asked = 0
    page.on('request', (request) => void (request.url().includes('fps/deposit/gbp') && asked++))
    await choose('Deposit', 'GBP')
    await sees(/^Securely verifying/)
    await decide('bank-registration')
    await sees('Setting up your GBP account details')
    await eventually(async () => {
      const [first = NaN, second = NaN] = (await requests('fps/deposit/gbp')).map(({ at }) => Date.parse(at))
      assert.ok(second - first >= 1000)
    })

    await press('Back')
    await page.getByTestId('deposit-details-screen').waitFor({ state: 'detached' })
    const whenLeft = asked
    await page.waitForTimeout(1500)
    assert.equal(asked, whenLeft)

    await decide('bank-details', 'fps')
    await choose('Deposit', 'GBP')
    await sees('FPS Details')
    await sees('31100105')
    await sees('60-16-13')
  },
)

journey('a late failure leads back from its own screen alone', { signedInAs: anna }, async (app) => {
  const { page, phone, hold, alert, back, refuse } = app
  const { openWallet, choose } = transferSteps(app, anna)
  await openWallet()
  const release = await hold('registration_status')
  await refuse('registration_status', refusal('service_temporary_unavailable_error'))
  await choose('Deposit', 'EUR')
  await page.getByTestId('deposit-screen').waitFor()
  await phone('send', { type: 'link', url: 'velmo://settings/language' })
  const linked = page.getByTestId('settings-language-screen')
  await linked.waitFor()
  release()
  await alert(/temporarily unavailable/)
  await page.waitForTimeout(500)
  assert.equal(await linked.isVisible(), true)
  await back()
  await page.getByTestId('deposit-screen').waitFor({ state: 'detached' })
})

journey(
  'asks for the amount first where that is switched on, and says why a bank is closed',
  { signedInAs: anna },
  async (app) => {
    const { sandbox, press, fill, sees, alert } = app
    const { choose } = transferSteps(app, anna)
    await sandbox('PATCH', 'remote-configuration', { featureDepositFiatEnableAmountForm: 'true' })
    await choose('Deposit', 'EUR')
    await fill('Amount', '9.99')
    await press('Continue')
    await alert(/Minimum deposit amount is 10 EUR/)
    await fill('Amount', '75')
    await press('Continue')
    await sees('LT461000000000100101')

    await press('Back')
    await sandbox('PATCH', `users/${anna}`, { bank: { registration: 'documents' } })
    await fill('Amount', '75')
    await press('Continue')
    await sees(/^To enable SEPA deposits/)
  },
)
