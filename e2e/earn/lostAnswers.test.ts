import assert from 'node:assert/strict'

import { earnSteps } from '../support/earn.ts'
import { journey, type App } from '../support/journey.ts'

type Steps = App & ReturnType<typeof earnSteps>

interface Flow {
  name: string
  endpoint: string
  /** Leads from the tab to its confirmation. */
  open: (steps: Steps) => Promise<void>
  confirm: string
  /** Without an operation id a second try could move the money twice, so the sheet closes. Else it can be repeated. */
  sheet: 'closes' | 'is cancelled' | 'repeats'
  /** What its form goes by: until that has been read again, nothing else can be sent. */
  figures?: string
  /** What the success says, before the new figures have come. */
  told?: RegExp
  /** What is in sight behind the sheet, and on the tab afterwards. */
  behind: string
  onTab: string
}

const flexible = 'earn-card-flex-usdt'
const sol = 'earn-staking-card-SOL'

/** Moves money in or out of flexible savings. */
const transfer =
  (label: string, amount: string) =>
  async ({ page, press, fill, within }: Steps) => {
    await press('Flexible', 'tab')
    await within(page.getByTestId(flexible)).press(label)
    await fill('Enter Amount', amount)
    await press(label)
  }

const stake =
  (label: string, amount: string) =>
  async ({ page, openCard, press, fill, within }: Steps) => {
    await press('Staking', 'tab')
    await openCard(page.getByTestId(sol))
    await within(page.getByTestId('earn-staking-details-screen')).press(label)
    await fill('Enter Amount', amount)
    await press('Continue')
  }

const flows: Flow[] = [
  {
    name: 'a flexible deposit',
    endpoint: 'flex/deposit',
    open: transfer('Deposit', '50'),
    confirm: 'Confirm',
    sheet: 'closes',
    figures: 'wallet/summary',
    behind: '1,450.25 USDT',
    onTab: '250 USDT',
  },
  {
    name: 'a flexible withdrawal',
    endpoint: 'flex/withdraw',
    open: transfer('Withdraw', '20'),
    confirm: 'Confirm',
    sheet: 'closes',
    figures: 'accounts/flex/get',
    behind: '180 USDT',
    onTab: '180 USDT',
  },
  {
    name: 'a fixed deposit',
    endpoint: 'fixed/deposit',
    async open({ page, press, fill, within, refuse }) {
      await press('Flexible', 'tab')
      await within(page.getByTestId(flexible)).press('Deposit')
      // As without a connection: the list is read when the tab is in front again.
      await refuse('accounts/fixed/list', { status: 500 })
      await press('Fixed', 'tab')
      await fill('Enter Amount', '400')
      await press('Deposit')
      await page.getByRole('checkbox').click()
    },
    confirm: 'Create',
    sheet: 'is cancelled',
    behind: '1,100.25 USDT',
    onTab: '400 USDT',
  },
  {
    name: 'a stake',
    endpoint: 'positions/deposit',
    open: stake('Stake More', '1.5'),
    confirm: 'Confirm',
    sheet: 'repeats',
    told: /now 11.5 SOL/,
    behind: '11.5 SOL',
    onTab: '11.5 SOL',
  },
  {
    name: 'a claim',
    endpoint: 'positions/claim_rewards',
    open: stake('Claim Rewards', '0.2'),
    confirm: 'Confirm',
    sheet: 'repeats',
    told: /are 0.3 SOL/,
    behind: '0.3 SOL',
    onTab: '0.3 SOL',
  },
  {
    name: 'an unstake',
    endpoint: 'positions/withdraw',
    open: stake('Unstake', '2'),
    confirm: 'Confirm',
    sheet: 'repeats',
    behind: '8 SOL',
    onTab: '8 SOL',
  },
]

for (const { name, endpoint, open, confirm, sheet, figures, told, behind, onTab } of flows) {
  journey(
    `${name} whose answer is lost moves the money once, and shows it`,
    { signedInAs: 'gina@example.com' },
    async (app) => {
      const { page, sandbox, press, sees, alert, back, button, within, sent, refuse } = app
      const steps = { ...app, ...earnSteps(app, 'gina') }
      await steps.start()
      await open(steps)
      await refuse(endpoint, { act: true, status: 500 })
      if (figures) await refuse(figures, { status: 500, times: 0 })
      await press(confirm)
      await alert(/./)
      if (figures) {
        await page.locator('[data-testid$=button-submit][aria-busy=true]').waitFor()
        await sandbox('DELETE', 'answers')
      }
      await sees(behind)

      if (sheet === 'is cancelled') await press('Cancel')
      if (sheet === 'repeats') {
        const release = await app.hold('positions/list')
        await press(confirm)
        if (told) await sees(told)
        release()
        await press('Got it')
      }
      await button(confirm).waitFor({ state: 'detached' })
      const [first, ...repeated] = await sent(endpoint)
      assert.deepEqual(repeated, sheet === 'repeats' ? [first] : [])

      await back()
      await within(page.getByTestId('earn-screen')).sees(onTab)
    },
  )
}
