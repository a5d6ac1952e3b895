/*
 * Fetches a user's figures over the app's own API and from the sandbox, then waits until the home
 * and wallet tabs show them. The caller names the expected holdings; the euro values come from the
 * server's answers, so only their display is checked. The app must be open and the user signed in,
 * because the calls borrow the page's address and the user's session.
 */
import assert from 'node:assert/strict'

import type { App } from './journey.ts'

type Totals = Record<'total' | 'wallet' | 'earn' | 'collateral', string>
interface Summary {
  total: { amount_eq: string }
  by_asset: { asset: string; amount: string; amount_eq: string }[]
}

/** Written out here, so that a fault in the app's own formatting cannot hide behind itself. */
const grouped = (amount: string) => amount.replace(/^\d+/, (whole) => BigInt(whole).toLocaleString('en-US'))
/**
 * The pattern takes just the leading digits, so '1234.50' becomes '€1,234.50' with its decimals
 * untouched.
 */
const euros = (amount: string) => `€${grouped(amount)}`

/** Compares what home and the wallet show with what the sandbox keeps for a user who counts in euros. */
export function balanceChecks({ page, sandbox, press, sees, button, within }: App, user: string) {
  // page.request shares the cookies of the page, so the call lands in the world of this journey.
  // The first session listed for the user signs it.
  async function ask<Result>(path: string, data: object): Promise<Result> {
    const { sessions } = await sandbox<{ sessions: { id: string }[] }>('GET', `sessions?user=${user}`)
    const answer = await page.request.post(new URL(`/api/product/application/${path}`, page.url()).href, {
      headers: { 'x-vl-sid': sessions[0]?.id ?? '' },
      data,
    })
    assert.ok(answer.ok(), `${path}: ${answer.status()}`)
    return ((await answer.json()) as { result: Result }).result
  }

  async function openTab(name: 'Home' | 'Wallet') {
    await press(name, 'tab')
    await page.waitForURL(({ pathname }) => pathname === `/${name.toLowerCase()}`)
  }

  const shows = (testID: string, amount: string) => within(page.getByTestId(testID)).sees(euros(amount))

  async function checkHome() {
    const { total, wallet, earn, collateral } = await ask<Totals>('stats/v1/home/total-balance', {})

    await openTab('Home')
    // With nothing owned, home offers one of these buttons and the rows are not checked.
    if (total === '0') return button(/^(Verify Now|Make Deposit)$/).waitFor()
    await shows('home-total', total)
    await shows('home-row-wallet', wallet)
    await shows('home-row-earn', earn)
    // Without collateral the borrow row must be gone, not show a zero.
    if (collateral === '0') await page.getByTestId('home-row-borrow').waitFor({ state: 'detached' })
    else await shows('home-row-borrow', collateral)
  }

  async function checkWallet(codes: string[]) {
    const { total, by_asset } = await ask<Summary>('wallets/v1/wallet/summary', { period: '24H' })

    await openTab('Wallet')
    if (total.amount_eq === '0') return sees('Deposit Funds')
    await shows('wallet-total', total.amount_eq)
    // Assets outside the expected codes are skipped here; holds has already compared the full list
    // of balances.
    for (const { asset, amount, amount_eq } of by_asset.filter(({ asset }) => codes.includes(asset))) {
      const row = page
        .getByRole('button')
        .filter({ has: page.getByText(`${grouped(amount)} ${asset}`, { exact: true }) })
      await within(row).sees(`≈${euros(amount_eq)}`)
    }
  }

  return {
    /** The sandbox holds just these assets, and both tabs say what it says. Ends on the wallet. */
    async holds(expected: Record<string, string>) {
      const { balances } = await sandbox<{ balances: Record<string, string> }>('GET', `users/${user}`)
      // An asset that was used up may stay in the sandbox as '0'. It counts as not held, like EUR
      // once a loan is repaid.
      const held = Object.entries(balances).filter(([, amount]) => amount !== '0')
      assert.deepEqual(Object.fromEntries(held), expected)
      await checkHome()
      await checkWallet(Object.keys(expected))
    },
  }
}
