import type { App } from './journey.ts'

/** The steps that the journeys of deposits, withdrawals and the address book share. */
export function transferSteps({ page, open, sandbox, press, sees, within }: App, user: string) {
  /** Starts the app. A user without an authenticator is soon offered one, whatever is on screen by then. */
  async function openWallet() {
    await open('/wallet')
    const { tfa } = await sandbox<{ tfa: string }>('GET', `users/${user}`)
    if (tfa === 'disabled') await page.getByTestId('tfa-required-screen-button-cancel').click()
    await sees('Bitcoin')
  }

  /** In the list of assets, and in the sheet of networks where there is one. */
  async function pickAsset(ticker: string, network?: string) {
    await within(page.getByTestId('wallet-currencies-list-screen')).text(ticker).click()
    if (network) await press(new RegExp(`${network}.*Confirmation Time`))
  }

  return {
    openWallet,
    pickAsset,

    /** From the wallet to the page of that transfer. */
    async choose(action: 'Deposit' | 'Withdraw', ticker: string, network?: string) {
      if (!page.url().endsWith('/wallet')) await openWallet()
      await press(action)
      await pickAsset(ticker, network)
    },

    async mailed(kind: string): Promise<string> {
      const { mail } = await sandbox<{ mail: { code: string }[] }>('GET', `mail?to=${user}&kind=${kind}`)
      return mail[0]?.code ?? ''
    },

    totp: async () => (await sandbox<{ code: string }>('GET', `users/${user}/totp`)).code,

    balance: async (asset: string) =>
      (await sandbox<{ balances: Record<string, string> }>('GET', `users/${user}`)).balances[asset],
  }
}
