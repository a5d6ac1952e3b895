import type { App } from './journey.ts'

/** What the card's journeys do again and again, as this user. */
export function cardSteps({ page, sandbox, open, press }: App, name: string) {
  const user = `users/${name}@example.com`

  /** With the authenticator on, so that the offer of it does not come in between. */
  async function start(path: string) {
    await sandbox('PATCH', user, { tfa: 'totp' })
    await open(path)
  }

  /** One step of the questionnaire. */
  async function answer(role: 'radio' | 'checkbox', ...names: string[]) {
    for (const name of names) await press(name, role)
    await press('Next')
  }

  async function agree(count = 4) {
    const boxes = page.getByRole('checkbox', { checked: false })
    for (let ticked = 0; ticked < count; ticked++) await boxes.first().click({ position: { x: 12, y: 18 } })
  }

  return {
    start,
    answer,
    agree,
    account: () => sandbox<{ cards: { status: string; pin: string | null; wallet: string }[] }>('GET', user),
    change: (change: object) => sandbox('PATCH', user, change),

    /** Fills in an application, up to its last button. */
    async apply() {
      await start('/card/application/step-1')
      await answer('radio', 'Nurse')
      await answer('radio', 'Up to $12,000')
      await answer('checkbox', 'Investment')
      await answer('radio', 'Up to $1,000')
      await press(/USDT/, 'radio')
      await agree()
    },
  }
}
