import assert from 'node:assert/strict'

import type { App } from './journey.ts'
import { requestSteps } from './requestSteps.ts'

/** The steps that the journeys of deposits, withdrawals and the address book share. */
export function transferSteps({ page, open, sandbox }: App, user: string) {
  const text = (content: string | RegExp) =>
    page.getByText(content, { exact: true }).filter({ visible: true }).first()
  const button = (name: string | RegExp) =>
    page.getByRole('button', { name, exact: true }).filter({ visible: true })
  const field = (name: string) => page.getByRole('textbox', { name, exact: true }).filter({ visible: true })
  const press = (name: string | RegExp) => button(name).last().click()

  /** Starts the app. A user without an authenticator is soon offered one, whatever is on screen by then. */
  async function openWallet() {
    await open('/wallet')
    const { tfa } = await sandbox<{ tfa: string }>('GET', `users/${user}`)
    if (tfa === 'disabled') await page.getByTestId('tfa-required-screen-button-cancel').click()
    await text('Bitcoin').waitFor()
  }

  /** In the list of assets, and in the sheet of networks where there is one. */
  async function pickAsset(ticker: string, network?: string) {
    await page.getByTestId('wallet-currencies-list-screen').getByText(ticker, { exact: true }).first().click()
    if (network)
      await button(/Confirmation Time/)
        .filter({ hasText: network })
        .click()
  }

  return {
    ...requestSteps(sandbox),
    openWallet,
    pickAsset,
    text,
    button,
    field,
    press,

    async type(name: string, content: string) {
      await field(name).click()
      await page.keyboard.press('ControlOrMeta+A')
      await page.keyboard.insertText(content)
    },

    /** From the wallet to the page of that transfer. */
    async choose(action: 'Deposit' | 'Withdraw', ticker: string, network?: string) {
      if (!page.url().endsWith('/wallet')) await openWallet()
      await press(action)
      await pickAsset(ticker, network)
    },

    /** Reads an alert and closes it. */
    async alert(message: RegExp, choice = 'OK') {
      const dialog = page.getByRole('alertdialog')
      assert.match(await dialog.innerText(), message)
      await dialog.getByRole('button', { name: choice }).click()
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
