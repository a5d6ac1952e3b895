import type { Locator } from 'playwright-core'

import type { App } from './journey.ts'

/** What the journeys of savings and staking do again and again, as this user. */
export function earnSteps({ page, sandbox, open, press }: App, name: string) {
  const user = `users/${name}@example.com`

  return {
    /** By its title, away from the buttons on it. */
    openCard: (card: Locator) => card.click({ position: { x: 120, y: 24 } }),
    /** Waits until the page of the pager with that card is laid out and has come to rest on the screen. */
    inView: (card: string) =>
      page.waitForFunction((id) => {
        const box = document.querySelector(`[data-testid="${id}"]`)?.getBoundingClientRect()
        return box?.left === 8 && box.right === window.innerWidth - 8
      }, card),
    waitDays: (days: number) => sandbox('POST', 'clock', { advance: days * 86_400 }),

    async wallet(asset: string) {
      return (await sandbox<{ balances: Record<string, string> }>('GET', user)).balances[asset]
    },

    /** With the authenticator on, so that the offer of it does not come in between. */
    async start() {
      await sandbox('PATCH', user, { tfa: 'totp' })
      await open('/wallet')
      await page.getByTestId('wallet-total').waitFor()
      await press('Earn', 'tab')
    },
  }
}
