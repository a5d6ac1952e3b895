/*
 * Drives the wallet's asset pages in a browser against a sandbox backend, whose answers and prices
 * a journey can change. Screen texts show what the user gets, and the recorded requests show how
 * it was fetched. Steps within a journey build on each other, since later checks count all
 * requests made so far.
 */
import assert from 'node:assert/strict'

import { journey } from '../support/journey.ts'

journey(
  'finds an asset, and follows it through its history down to one transfer',
  { signedInAs: 'ben@example.com' },
  async ({ page, open, press, sees, back, text, requests }) => {
    await open('/wallet')
    await page.getByTestId('wallet-button-search').click()

    // A ticker ranks above a name, however much more that asset is worth.
    const search = page.getByTestId('search-currencies-list-screen')
    await search.getByText('Bitcoin').waitFor()
    // The spaces around the term must not matter. "in" occurs in the names Chainlink and Bitcoin,
    // but only Chainlink has it in its ticker, LINK; Ethereum has it nowhere and drops out.
    await page.locator('input:focus').pressSequentially(' in ')
    await search.getByText('Ethereum').waitFor({ state: 'hidden' })
    // A missing row gives NaN, and any comparison with NaN is false, so the assertion fails
    // instead of passing by accident.
    const top = async (name: string) => (await search.getByText(name).boundingBox())?.y ?? NaN
    assert.ok((await top('Chainlink')) < (await top('Bitcoin')))
    await search.getByText('Bitcoin').click()

    await sees('BTC Wallet Details')
    // 0.52 BTC at €60,000 is €31,200. A rise of 2% to that value is 31,200 - 31,200 / 1.02 =
    // €611.76.
    for (const shown of ['€31,200', '+€611.76', '1 BTC = €60,000', 'Market Cap']) await sees(shown)

    await text('View all').click()
    const history = page.getByTestId('wallet-history-screen')
    await history.getByText('-0.08 BTC').first().click()
    await sees('Debit')
    await sees('ID')
    await text('View Transfer Details').click()
    await page.getByTestId('wallet-payment-details-screen').getByText('0.0005 BTC').waitFor()
    await press(/Address$/)
    await sees('Copied to Clipboard')

    // The asset page asks for 5 entries and the full history for 30, both from the start and both
    // for this currency alone.
    assert.deepEqual(
      (await requests('wallet/transactions')).map(({ body }) => body),
      [5, 30].map((limit) => ({ offset: 0, limit, currency: 'btc' })),
    )
    assert.equal((await requests('payments/history'))[0]?.query.currency, 'btc')

    // The search has left the stack.
    for (const screen of ['wallet-transaction-details', 'wallet-history', 'asset-detail', 'wallet']) {
      await back()
      await page.getByTestId(`${screen}-screen`).waitFor()
    }
  },
)

journey(
  'pages the history to its end and no further',
  { signedInAs: 'ben@example.com' },
  async ({ page, open, press, sees, requests }) => {
    await open('/wallet/history')
    await page.getByText('+19.9 XRP').first().waitFor()
    await page.mouse.move(200, 500)
    // The first deposit is the last of the transactions, and of the transfers.
    const oldest = page.getByText('May 4, 2026')
    // Both lists must reach their end: three pages requested, and the oldest date shown once in
    // each.
    while ((await requests('wallet/transactions')).length < 3 || (await oldest.count()) < 2) {
      await page.mouse.wheel(0, 800)
    }
    // One more scroll at the end tempts the list to ask for a fourth page, which the comparison of
    // offsets below would reveal.
    await page.mouse.wheel(0, 800)

    await press('Transfers', 'tab')
    await page.getByText('+300 GBP').last().click()
    await sees('Method')
    assert.equal(await page.getByText('TXID').count(), 0)
    assert.deepEqual(
      (await requests('wallet/transactions')).map(({ body }) => body),
      [0, 30, 60].map((offset) => ({ offset, limit: 30 })),
    )
  },
)

journey(
  'claims no price that has not arrived, and survives links to nothing',
  { signedInAs: 'ben@example.com', expectedErrors: /Failed to fetch quotes/ },
  async ({ page, sandbox, phone, open, press, sees }) => {
    await sandbox('POST', 'answers', {
      path: 'assets/quotes',
      status: 500,
      body: { error: { code: 'internal_error' } },
    })
    await open('/asset/eth')
    await sees('N/A')
    await press('1W', 'radio')
    await sees('1 ETH = €3,000')

    // The app reads prices again on its return to the front: 4.2 ETH at €2,000 is €8,400.
    await sandbox('PATCH', 'world', { assets: { ETH: { price: '2000' } } })
    await phone('send', { type: 'background' })
    await phone('send', { type: 'foreground' })
    for (const shown of ['€8,400', '1 ETH = €2,000']) await sees(shown)

    await open('/asset/nothing')
    await page.getByTestId('wallet-screen').waitFor()
    await open('/wallet/history/transaction-details?transaction={"amount":1}')
    await sees(/Something went wrong/)
    // Joined to a path as it stands, this id would climb to another endpoint.
    await open('/wallet/history/payment-details?paymentId=../../account')
    await sees(/Something went wrong/)
  },
)
