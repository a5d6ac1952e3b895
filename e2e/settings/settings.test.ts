import assert from 'node:assert/strict'
import { readFile } from 'node:fs/promises'

import { journey } from '../support/journey.ts'
import { settingsSteps } from '../support/settings.ts'

journey(
  'ends a session, invites a friend, and changes currency and theme',
  { signedInAs: 'iris@example.com' },
  async (app) => {
    const { page, sandbox, phone, press, alert, back, button, requests, sent, refuse } = app
    const { openSettings } = settingsSteps(app)
    await sandbox('PATCH', 'users/iris@example.com', { tfa: 'totp' })
    await refuse('active-sessions')

    await openSettings()
    await press('Sessions')
    await alert('Not now.')
    await press('Try Again')
    await press('Terminate Session: Windows 11, Firefox')
    await button('Confirm').dblclick()
    await page.getByText('Other Sessions', { exact: true }).waitFor({ state: 'detached' })
    await button('Confirm').waitFor({ state: 'detached' })
    assert.equal((await sent('active-sessions/terminate')).length, 1)
    await back()

    await press('Refer a Friend')
    await press('Share Invitation')
    await alert('/ref?referrer=IRIS109', 'Share')
    await back()
    await press('Referral History')
    await page.locator('[data-replay="amp-mask"]', { hasText: 'friend31@example.com' }).waitFor()
    await back()
    assert.equal((await requests('referral-program')).length, 1)

    await press(/^Display Currency/)
    await press(/Pound Sterling/, 'radio')
    await page.getByRole('radio', { name: 'Pound Sterling', checked: true }).waitFor()
    await back()
    await button('Display Currency GBP').waitFor()

    await press(/^Theme/)
    await page.getByRole('radio', { name: 'Dark' }).press('Space')
    await page.getByRole('radio', { name: 'Dark', checked: true }).waitFor()
    await phone('start')
    await press('Profile')
    await button('Theme Dark').waitFor()
    const ground = await button(/^Theme/).evaluate((row) => getComputedStyle(row).backgroundColor)
    assert.equal(ground, 'rgb(0, 0, 0)')
  },
)

journey(
  'leads an unverified user from an invitation link to the settings',
  { signedInAs: 'dora@example.com' },
  async (app) => {
    const { back, button, requests } = app
    await app.open()
    await button('Profile').waitFor()
    await app.phone('send', { type: 'link', url: 'https://links.velmo.test/go/referrals' })
    await button('Go to Verification').waitFor()
    await back()
    await button('Profile').waitFor()
    assert.deepEqual(await requests('referrals'), [])
  },
)

journey(
  'saves statements whole, one at a time, and never a broken one',
  { signedInAs: 'ben@example.com' },
  async (app) => {
    const { page, sandbox, phone, press, alert, back, button, sent } = app
    const { openSettings } = settingsSteps(app)
    const files = async () => Object.keys((await phone('state')).files)
    const queue = (more: object) => sandbox('POST', 'answers', { path: 'report/koinly', ...more })
    const csv = (body: string) => ({ body, headers: { 'Content-Type': 'text/csv' } })

    async function save(how: 'Download CSV' | 'Share Statement') {
      await press('Generate Statement')
      await press(how)
      const saving = page.waitForEvent('download')
      await alert('.csv', 'Share')
      const download = await saving
      await back()
      await button('Share Statement').waitFor({ state: 'detached' })
      return { name: download.suggestedFilename(), bytes: await readFile(await download.path()) }
    }

    await openSettings()
    await press('Statements')
    await press('Choose Period')
    await press('All Time')
    await press('Report Format')
    await press('Koinly')
    const real = await save('Download CSV')
    assert.equal(real.name, 'koinly_all_time.csv')
    assert.match(real.bytes.toString(), /^Date,Type,Amount.*\n2026-05-04T09:00:00Z,Deposit,3000,EUR/)

    const large = '2026-04-01T09:00:00Z,Überweisung,120,€,入金\r\n'.repeat(150_000)
    await queue(csv(large))
    assert.ok((await save('Share Statement')).bytes.equals(Buffer.from(large)))
    assert.equal((await files()).length, 1)

    await queue(csv('Date,Type\nREPORT_ERROR\n'))
    await press('Generate Statement')
    await alert('Something went wrong')
    assert.deepEqual(await files(), [])

    await queue({ delay: 20_000 })
    const asking = page.waitForRequest('**/report/koinly')
    await press('Generate Statement')
    await asking
    const givenUp = page.waitForEvent('requestfailed', (request) => request.url().endsWith('report/koinly'))
    await back()
    await givenUp
    assert.deepEqual([await phone('dialogs'), await files()], [[], []])
    assert.deepEqual((await sent('report/koinly'))[0], {})
  },
)
