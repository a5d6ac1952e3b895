import assert from 'node:assert/strict'

import { journey, type App } from '../support/journey.ts'
import { requestSteps } from '../support/requestSteps.ts'

const requestsTo = (sandbox: App['sandbox'], path: string) => requestSteps(sandbox).requests(path)

journey(
  'finds an asset, and follows it through its history down to one transfer',
  { signedInAs: 'ben@example.com' },
  async ({ page, open, phone, sandbox }) => {
    const text = (content: string) => page.getByText(content, { exact: true }).filter({ visible: true })
    await open('/wallet')
    await page.getByTestId('wallet-button-search').click()

    // A ticker ranks above a name, however much more that asset is worth.
    const search = page.getByTestId('search-currencies-list-screen')
    await search.getByText('Bitcoin').waitFor()
    await page.locator('input:focus').pressSequentially(' in ')
    await search.getByText('Ethereum').waitFor({ state: 'hidden' })
    const top = async (name: string) => (await search.getByText(name).boundingBox())?.y ?? NaN
    assert.ok((await top('Chainlink')) < (await top('Bitcoin')))
    await search.getByText('Bitcoin').click()

    await text('BTC Wallet Details').waitFor()
    for (const shown of ['€31,200', '+€611.76', '1 BTC = €60,000', 'Market Cap']) await text(shown).waitFor()

    await text('View all').click()
    const history = page.getByTestId('wallet-history-screen')
    await history.getByText('-0.08 BTC').first().click()
    await text('Debit').waitFor()
    await text('ID').waitFor()
    await text('View Transfer Details').click()
    await page.getByTestId('wallet-payment-details-screen').getByText('0.0005 BTC').waitFor()
    await page.getByRole('button', { name: /Address$/ }).click()
    await text('Copied to Clipboard').first().waitFor()

    assert.deepEqual(
      (await requestsTo(sandbox, 'wallet/transactions')).map(({ body }) => body),
      [5, 30].map((limit) => ({ offset: 0, limit, currency: 'btc' })),
    )
    assert.equal((await requestsTo(sandbox, 'payments/history'))[0]?.query.currency, 'btc')

    // The search has left the stack.
    for (const screen of ['wallet-transaction-details', 'wallet-history', 'asset-detail', 'wallet']) {
      await phone('send', { type: 'back' })
      await page.getByTestId(`${screen}-screen`).waitFor()
    }
  },
)

journey(
  'pages the history to its end and no further',
  { signedInAs: 'ben@example.com' },
  async ({ page, open, sandbox }) => {
    await open('/wallet/history')
    await page.getByText('+19.9 XRP').first().waitFor()
    await page.mouse.move(200, 500)
    // The first deposit is the last of the transactions, and of the transfers.
    const oldest = page.getByText('May 4, 2026')
    while ((await requestsTo(sandbox, 'wallet/transactions')).length < 3 || (await oldest.count()) < 2) {
      await page.mouse.wheel(0, 800)
    }
    await page.mouse.wheel(0, 800)

    await page.getByRole('tab', { name: 'Transfers' }).click()
    await page.getByText('+300 GBP').last().click()
    await page.getByText('Method').waitFor()
    assert.equal(await page.getByText('TXID').count(), 0)
    assert.deepEqual(
      (await requestsTo(sandbox, 'wallet/transactions')).map(({ body }) => body),
      [0, 30, 60].map((offset) => ({ offset, limit: 30 })),
    )
  },
)

journey(
  'claims no price that has not arrived, and survives links to nothing',
  { signedInAs: 'ben@example.com', expectedErrors: /Failed to fetch quotes/ },
  async ({ page, open, phone, sandbox }) => {
    await sandbox('POST', 'answers', {
      path: 'assets/quotes',
      status: 500,
      body: { error: { code: 'internal_error' } },
    })
    await open('/asset/eth')
    await page.getByText('N/A').waitFor()
    await page.getByRole('radio', { name: '1W' }).click()
    await page.getByText('1 ETH = €3,000').waitFor()

    await sandbox('PATCH', 'world', { assets: { ETH: { price: '2000' } } })
    await phone('send', { type: 'background' })
    await phone('send', { type: 'foreground' })
    for (const shown of ['€8,400', '1 ETH = €2,000']) await page.getByText(shown, { exact: true }).waitFor()

    await open('/asset/nothing')
    await page.getByTestId('wallet-screen').waitFor()
    await open('/wallet/history/transaction-details?transaction={"amount":1}')
    await page.getByText('Something went wrong').waitFor()
    await open('/wallet/history/payment-details?paymentId=../../account')
    await page.getByText('Something went wrong').waitFor()
  },
)
