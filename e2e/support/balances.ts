import assert from 'node:assert/strict'

import type { App } from './journey.ts'

type Totals = Record<'total' | 'wallet' | 'earn' | 'collateral', string>
interface Summary {
  total: { amount_eq: string }
  by_asset: { asset: string; amount: string; amount_eq: string }[]
}

/** Written out here, so that a fault in the app's own formatting cannot hide behind itself. */
const grouped = (amount: string) => amount.replace(/^\d+/, (whole) => BigInt(whole).toLocaleString('en-US'))
const euros = (amount: string) => `€${grouped(amount)}`

/** Compares what home and the wallet show with what the sandbox keeps for a user who counts in euros. */
export function balanceChecks({ page, sandbox }: App, user: string) {
  const exactly = { exact: true }

  async function ask<Result>(path: string, data: object): Promise<Result> {
    const { sessions } = await sandbox<{ sessions: { id: string }[] }>('GET', `sessions?user=${user}`)
    const answer = await page.request.post(new URL(`/api/product/application/${path}`, page.url()).href, {
      headers: { 'x-vl-sid': sessions[0]?.id ?? '' },
      data,
    })
    assert.ok(answer.ok(), `${path}: ${answer.status()}`)
    return ((await answer.json()) as { result: Result }).result
  }

  async function openTab(tab: string) {
    await page.getByTestId(`tab-${tab}`).click()
    await page.waitForURL(({ pathname }) => pathname === `/${tab}`)
  }

  async function checkHome() {
    const { total, wallet, earn, collateral } = await ask<Totals>('stats/v1/home/total-balance', {})
    const shows = (testID: string, amount: string) =>
      page.getByTestId(testID).getByText(euros(amount), exactly).waitFor()

    await openTab('home')
    if (total === '0') return page.getByRole('button', { name: /^(Verify Now|Make Deposit)$/ }).waitFor()
    await shows('home-total', total)
    await shows('home-row-wallet', wallet)
    await shows('home-row-earn', earn)
    if (collateral === '0') await page.getByTestId('home-row-borrow').waitFor({ state: 'detached' })
    else await shows('home-row-borrow', collateral)
  }

  async function checkWallet(codes: string[]) {
    const { total, by_asset } = await ask<Summary>('wallets/v1/wallet/summary', { period: '24H' })
    const screen = page.getByTestId('wallet-screen')

    await openTab('wallet')
    if (total.amount_eq === '0') return screen.getByText('Deposit Funds').waitFor()
    await page.getByTestId('wallet-total').getByText(euros(total.amount_eq), exactly).waitFor()
    for (const { asset, amount, amount_eq } of by_asset.filter(({ asset }) => codes.includes(asset))) {
      await screen
        .getByRole('button')
        .filter({ has: page.getByText(`${grouped(amount)} ${asset}`, exactly) })
        .getByText(`≈${euros(amount_eq)}`, exactly)
        .waitFor()
    }
  }

  return {
    /** The sandbox holds just these assets, and both tabs say what it says. Ends on the wallet. */
    async holds(expected: Record<string, string>) {
      const { balances } = await sandbox<{ balances: Record<string, string> }>('GET', `users/${user}`)
      const held = Object.entries(balances).filter(([, amount]) => amount !== '0')
      assert.deepEqual(Object.fromEntries(held), expected)
      await checkHome()
      await checkWallet(Object.keys(expected))
    },
  }
}
