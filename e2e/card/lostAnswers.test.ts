import assert from 'node:assert/strict'

import { cardSteps } from '../support/card.ts'
import { journey, type App } from '../support/journey.ts'

type Steps = App & ReturnType<typeof cardSteps>

interface Order {
  name: string
  user: string
  endpoint: string
  /** Leads to its button. */
  open: (steps: Steps) => Promise<void>
  button: string
  /** What says that it was taken. */
  succeeds: (steps: Steps) => Promise<void>
}

const orders: Order[] = [
  {
    name: 'a card',
    user: 'iris',
    endpoint: 'cards/create',
    async open({ start, sees, agree }) {
      await start('/card/create')
      await sees('5 USDC')
      await agree()
    },
    button: 'Issue Card',
    async succeeds({ press, sees }) {
      await press('Continue')
      await sees('•••• 4243')
    },
  },
  {
    name: 'an application',
    user: 'anna',
    endpoint: 'applications/create',
    open: ({ apply }) => apply(),
    button: 'Submit',
    succeeds: ({ sees }) => sees('Reviewing Your Details'),
  },
  {
    name: 'a reissue',
    user: 'iris',
    endpoint: 'cards/reissue',
    async open({ start, sees }) {
      await start('/card/reissue')
      await sees('5 USDC')
    },
    button: 'Reissue Card',
    succeeds: ({ sees }) => sees('•••• 4243'),
  },
]

for (const { name, user, endpoint, open, button, succeeds } of orders) {
  journey(
    `${name} that is ordered without an answer is found among the cards`,
    { signedInAs: `${user}@example.com` },
    async (app) => {
      const steps = { ...app, ...cardSteps(app, user) }
      const { press, alert, sent, refuse } = app
      const lost = { act: true, status: 500 }
      await open(steps)

      // While these can't be read either, nothing is said of a card, and the same order can be sent again.
      await refuse(endpoint, lost)
      await refuse('cards/list', { status: 500 })
      await press(button)
      await alert('connection')
      await refuse(endpoint, lost)
      await press(button)
      await succeeds(steps)

      assert.equal(await app.page.getByRole('alertdialog').count(), 0)
      const [first, second, ...more] = await sent(endpoint)
      assert.deepEqual([second, more], [first, []])
    },
  )
}

journey('without any card there is no PIN to set', { signedInAs: 'ben@example.com' }, async (app) => {
  const { button } = app
  const { start } = cardSteps(app, 'ben')
  await start('/card/set-pin')
  await button('Issue Card').waitFor()
})
