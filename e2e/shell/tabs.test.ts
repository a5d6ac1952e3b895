import assert from 'node:assert/strict'

import { journey } from '../support/journey.ts'

journey(
  'the tabs stand once, whatever opens over them or leads to them',
  { signedInAs: 'ben@example.com' },
  async ({ page, phone, open, back }) => {
    const language = page.getByTestId('settings-language-screen')
    const onTheTabs = async (tab = 'home') => {
      await page.waitForFunction((path) => location.pathname === path, `/${tab}`)
      await page.getByTestId(`${tab}-screen`).waitFor()
      assert.equal(await page.getByRole('tablist', { includeHidden: true }).count(), 1)
      assert.equal(await page.getByRole('tab', { selected: true }).getAttribute('data-testid'), `tab-${tab}`)
      // A page with a colour of its own has it up to the edge.
      assert.equal((await page.getByTestId(`${tab}-screen`).boundingBox())?.y, 0)
      // The header is read before the page.
      assert.equal(await page.getByRole('button').first().getAttribute('aria-label'), 'Profile')
    }
    const follow = (url: string) => phone('send', { type: 'link', url })

    await open()
    await onTheTabs()
    for (const path of ['wallet', 'home', 'nowhere']) {
      await follow('velmo://settings/language')
      await language.waitFor()
      await follow(`velmo://${path}`)
      await onTheTabs(path === 'wallet' ? 'wallet' : 'home')
    }
    await phone('send', { type: 'tap', message: { data: { link: '/settings/language' } } })
    await language.waitFor()
    await back()
    await onTheTabs()
    // Nothing lies beneath them: from here the way back leaves the app.
    await back()
    await page.getByTestId('screen-cover').waitFor()
  },
)
