import { join } from 'node:path'
import { setTimeout as sleep } from 'node:timers/promises'

import type { Request } from 'playwright-core'

import { readScreen, type Reading } from './readScreen.ts'
import { entranceOf, prepareWorld, type Mark, type Screen, type Visitor } from './screen.ts'
import { watchMoves } from './watchMoves.ts'
import { isGarbled, wordsOf, type Language } from './words.ts'
import { PATIENCE } from '../support/eventually.ts'
import type { App } from '../support/journey.ts'

/** A folder that keeps a picture of every screen visited. */
const album = process.env.TOUR_PICTURES

/** What the library of the sheets calls its own parts, in English. */
const isOfLibrary = (label: string) => /bottom ?sheet/i.test(label)

/** What no screen may have, whatever the server or a link has said. */
export function flawsOf({ texts, values, tooWide, nameless, behindSheet, grounds }: Reading): string[] {
  return [
    ...[...texts, ...values].filter(isGarbled).map((text) => `garbled: ${text}`),
    ...tooWide.map((name) => `wider than the screen: ${name}`),
    ...nameless.map((name) => `without a name: ${name}`),
    ...behindSheet.map((name) => `in reach behind a sheet: ${name}`),
    ...values.filter(isOfLibrary).map((label) => `a library's own words: ${label}`),
    ...(grounds === 1 ? [] : [`${grounds} times the tabs or the start screen`]),
  ]
}

/** Leads through a running app. It notes what is wrong and walks on, so that one run tells all. */
export function guide({ page, phone, sandbox, open }: App, user: Visitor) {
  const findings: string[] = []
  const underWay = new Set<Request>()
  let asked = 0
  page.on('request', (request) => {
    if (!request.url().includes('/api/')) return
    underWay.add(request)
    asked++
  })
  page.on('requestfinished', (request) => underWay.delete(request))
  page.on('requestfailed', (request) => underWay.delete(request))
  page.on('load', () => underWay.clear())

  const drawn = () =>
    page.evaluate(() => new Promise((done) => requestAnimationFrame(() => setTimeout(done))))

  /** Reads the screen once no request is under way, and none has followed from the last answer. */
  async function read(): Promise<Reading> {
    for (;;) {
      const before = underWay.size ? undefined : asked
      await drawn()
      if (asked !== before) continue
      const reading = await page.evaluate(readScreen)
      if (asked === before) return reading
    }
  }

  /** A screen may pass through anything on its way: only a fault that stays is one. */
  async function expect(faultsOf: (reading: Reading) => string[] | Promise<string[]>) {
    for (const end = Date.now() + PATIENCE; ; await sleep(50)) {
      const faults = await faultsOf(await read())
      if (faults.length === 0) return
      if (Date.now() > end) throw new Error([...new Set(faults)].join('; '))
    }
  }

  const find = (mark: Mark, language?: Language) =>
    (typeof mark === 'string' ? page.getByTestId(mark) : page.getByText(wordsOf(mark.text, language)))
      .and(page.locator(':not([inert] *)'))
      .filter({ visible: true })
      .first()

  /** Closes the alerts, and gives what they said. */
  async function closeAlerts(): Promise<string[]> {
    const alert = (await phone('dialogs')).at(-1)
    if (!alert) return []
    await phone('answer', alert.choices[0] ?? '')
    return [alert.title, alert.message, ...(await closeAlerts())]
  }

  const follow = (path: string) => phone('send', { type: 'link', url: `velmo:/${path}` })

  return {
    read,
    expect,
    find,
    closeAlerts,
    follow,

    /** What has moved on the way to the present screen, though it could already be pressed. */
    async takeMoves(): Promise<string[]> {
      await read()
      return page.evaluate(() => window.moves.splice(0))
    },

    async start() {
      await page.addInitScript(watchMoves)
      await prepareWorld(sandbox, user)
      await open()
      await find(user === 'nobody' ? 'start-screen' : 'tab-home').waitFor()
      await read()
    },

    async enter(screen: Screen, path = entranceOf(screen)) {
      await follow(path)
      // Or the screen that is still in front would pass for the one that it leads to.
      await drawn()
      if (screen.kind === 'passage') await page.waitForURL((url) => !path.startsWith(url.pathname))
    },

    async takeSteps({ via }: Screen) {
      for (const step of via?.steps ?? []) {
        if ('tap' in step) await find(step.tap).click()
        else await find(step.type).locator('input').fill(step.text)
        await read()
      }
    },

    /** With the phone's back button, to the tabs or the start screen. */
    async goBack() {
      await expect(async ({ isGround }) => {
        if ((await closeAlerts()).length) return ['alerts without end']
        if (isGround) return []
        const left = page.url()
        await phone('send', { type: 'back' })
        // The press may only have closed a sheet.
        await page.waitForURL((url) => url.href !== left, { timeout: 2000 }).catch(() => {})
        return ['no way back']
      })
      // A screen that was leaving by itself makes the last press one too many.
      await phone('send', { type: 'foreground' })
    },

    async photograph(name: string) {
      if (album) await page.screenshot({ path: join(album, `${name}.png`), animations: 'disabled' })
    },

    async note(name: string, visit: () => Promise<void>) {
      await visit().catch((error: Error) => findings.push(`${name}: ${error.message}`))
    },

    end() {
      if (findings.length) throw new Error(findings.join('\n'))
    },
  }
}
