import assert from 'node:assert/strict'
import { readFile } from 'node:fs/promises'

import { journey } from '../support/journey.ts'
import { settingsSteps } from '../support/settings.ts'

journey(
  'ends a session, invites a friend, and changes currency and theme',
  { signedInAs: 'iris@example.com' },
  async (app) => {
    const { page, phone, sandbox } = app
    const { control, press, answer, back, shows, requests, sent, openSettings } = settingsSteps(app)
    await sandbox('PATCH', 'users/iris@example.com', { tfa: 'totp' })

    await openSettings()
    await press('settings-item-sessions')
    await page.getByRole('button', { name: 'Terminate Session: Windows 11, Firefox' }).click()
    await page.getByRole('button', { name: 'Confirm' }).dblclick()
    await page.getByText('Other Sessions', { exact: true }).waitFor({ state: 'detached' })
    await page.getByRole('button', { name: 'Confirm' }).waitFor({ state: 'detached' })
    assert.equal((await sent('active-sessions/terminate')).length, 1)
    await back()

    await press('profile-referral-button-refer')
    await press('refer-a-friend-button-share')
    await answer('/ref?referrer=IRIS109', 'Share')
    await back()
    await press('profile-referral-button-history')
    await page.locator('[data-replay="amp-mask"]', { hasText: 'friend31@example.com' }).waitFor()
    await back()
    assert.equal((await requests('referral-program')).length, 1)

    await press('settings-item-display-currency')
    await press('display-currency-gbp')
    await page.getByRole('radio', { name: 'Pound Sterling', checked: true }).waitFor()
    await back()
    await shows('settings-item-display-currency', 'GBP')

    await press('settings-item-theme')
    await press('theme-dark')
    await page.getByRole('radio', { name: 'Dark', checked: true }).waitFor()
    await phone('start')
    await press('profile-button')
    await shows('settings-item-theme', 'Dark')
    const ground = await control('settings-item-theme').evaluate(
      (row) => getComputedStyle(row).backgroundColor,
    )
    assert.equal(ground, 'rgb(0, 0, 0)')
  },
)

journey(
  'leads an unverified user from an invitation link to the settings',
  { signedInAs: 'dora@example.com' },
  async (app) => {
    const { control, back, requests } = settingsSteps(app)
    await app.open()
    await control('profile-button').waitFor()
    await app.phone('send', { type: 'link', url: 'https://links.velmo.test/go/referrals' })
    await control('settings-button-get-verified').waitFor()
    await back()
    await control('profile-button').waitFor()
    assert.deepEqual(await requests('referrals'), [])
  },
)

journey(
  'saves statements whole, one at a time, and never a broken one',
  { signedInAs: 'ben@example.com' },
  async (app) => {
    const { page, phone, sandbox } = app
    const { control, press, answer, back, sent, openSettings } = settingsSteps(app)
    const files = async () => Object.keys((await phone('state')).files)
    const queue = (more: object) => sandbox('POST', 'answers', { path: 'report/koinly', ...more })
    const csv = (body: string) => ({ body, headers: { 'Content-Type': 'text/csv' } })

    async function save(button: 'download' | 'share') {
      await press('statements-button-generate')
      await press(`statements-button-${button}`)
      const saving = page.waitForEvent('download')
      await answer('.csv', 'Share')
      const download = await saving
      await back()
      await control('statements-button-share').waitFor({ state: 'detached' })
      return { name: download.suggestedFilename(), bytes: await readFile(await download.path()) }
    }

    await openSettings()
    await press('settings-item-statements')
    await press('statements-period')
    await press('statements-period-all-time')
    await press('statements-format')
    await press('statements-format-koinly')
    const real = await save('download')
    assert.equal(real.name, 'koinly_all_time.csv')
    assert.match(real.bytes.toString(), /^Date,Type,Amount.*\n2026-05-04T09:00:00Z,Deposit,3000,EUR/)

    const large = '2026-04-01T09:00:00Z,Überweisung,120,€,入金\r\n'.repeat(150_000)
    await queue(csv(large))
    assert.ok((await save('share')).bytes.equals(Buffer.from(large)))
    assert.equal((await files()).length, 1)

    await queue(csv('Date,Type\nREPORT_ERROR\n'))
    await press('statements-button-generate')
    await answer('Something went wrong')
    assert.deepEqual(await files(), [])

    await queue({ delay: 20_000 })
    const asking = page.waitForRequest('**/report/koinly')
    await press('statements-button-generate')
    await asking
    const givenUp = page.waitForEvent('requestfailed', (request) => request.url().endsWith('report/koinly'))
    await back()
    await givenUp
    assert.deepEqual([await phone('dialogs'), await files()], [[], []])
    assert.deepEqual((await sent('report/koinly'))[0], {})
  },
)
