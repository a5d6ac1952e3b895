import assert from 'node:assert/strict'
import { mkdirSync } from 'node:fs'
import { join, resolve } from 'node:path'
import { after, test } from 'node:test'
import { inspect } from 'node:util'

import { chromium, type Browser, type Page } from 'playwright-core'

import { PATIENCE } from './eventually.ts'
import { requestSteps, type Sandbox } from './requestSteps.ts'
import { stepsOn, type Steps } from './steps.ts'
import { startServer, type RunningServer } from '../../sandbox/machinery/startServer.ts'
import type { Phone, Settings } from '../../src/device/preview/types.ts'

const root = resolve(import.meta.dirname, '../..')

export interface App extends Steps, ReturnType<typeof requestSteps> {
  page: Page
  /** Works the sandbox server in the world of this journey: `sandbox('GET', 'mail?to=cara@example.com')`. */
  sandbox: Sandbox
  /** Calls an operation of `window.phone`. "answer" waits for its dialog, "start" until the app has started again. */
  phone: <Operation extends keyof Phone>(
    operation: Operation,
    ...args: Parameters<Phone[Operation]>
  ) => Promise<ReturnType<Phone[Operation]>>
  /** Opens the app by its icon, or at a path. */
  open: (path?: string) => Promise<void>
  /** Holds back the requests whose path ends like this, until the function that it gives is called. */
  hold: (path: string) => Promise<() => void>
}

interface Setup {
  /** E-mail address of the user whose session lies on the phone. */
  signedInAs?: string
  /** With a session, but without the feature switches of an earlier run: they arrive after the first screen. */
  withoutSwitches?: boolean
  phone?: Partial<Settings>
  /** For another phone than one of 412 × 915. */
  viewport?: { width: number; height: number }
  /** What the browser may complain about, besides refused requests. */
  expectedErrors?: RegExp
  /** In milliseconds, for a long way. */
  timeout?: number
}

let server: Promise<RunningServer> | undefined
let browser: Promise<Browser> | undefined
let worlds = 0

after(async () => {
  await (await browser)?.close()
  await (await server)?.close()
})

async function operate(page: Page, operation: keyof Phone, args: unknown[]): Promise<unknown> {
  if (operation === 'answer') {
    await page.waitForFunction(
      (choice) => window.phone.dialogs().at(-1)?.choices.includes(choice),
      String(args[0]),
    )
  }
  const [result] = await Promise.all([
    page.evaluate(([called, given]) => Reflect.apply(window.phone[called], window.phone, given), [
      operation,
      args,
    ] as const),
    operation === 'start' && page.waitForEvent('load'),
  ])
  return result
}

async function hold(page: Page, path: string) {
  const { promise: released, resolve: release } = Promise.withResolvers<void>()
  await page.route(
    ({ pathname }) => pathname.endsWith(path),
    (route) => released.then(() => route.continue()),
  )
  return release
}

/** As after an earlier run. Without them a feature's page leads home, unless their answer happens to come first. */
async function rememberSwitches(page: Page, sandbox: Sandbox) {
  // A read would count as the app's, and use up an answer that is queued for it.
  const values = JSON.stringify(await sandbox('PATCH', 'remote-configuration', {}))
  return page.addInitScript((text) => localStorage.setItem('phone.remoteConfig', text), values)
}

async function travel(name: string, setup: Setup, walk: (app: App) => Promise<void>) {
  server ??= startServer({ app: process.env.APP_DIST || join(root, 'dist') })
  browser ??= chromium.launch({ executablePath: process.env.CHROMIUM || '/usr/bin/chromium' })
  const { url } = await server
  const world = `journey-${++worlds}`
  const sandbox: Sandbox = async (method, path, body) => {
    const answer = await fetch(`${url}/sandbox/${path}`, {
      method,
      headers: { Cookie: `world=${world}`, 'Content-Type': 'application/json' },
      body: body === undefined ? undefined : JSON.stringify(body),
    })
    assert.ok(answer.ok, `${method} ${path}: ${answer.status} ${await answer.clone().text()}`)
    return answer.json()
  }

  const context = await (
    await browser
  ).newContext({
    viewport: setup.viewport ?? { width: 412, height: 915 },
    locale: 'en-US',
    timezoneId: 'UTC',
  })
  await context.addCookies([{ name: 'world', value: world, url }])
  const stored: Record<string, string> = { 'phone.settings': JSON.stringify(setup.phone ?? {}) }
  if (setup.signedInAs) {
    const id = `session${String(worlds).padStart(25, '0')}`
    await sandbox('POST', 'sessions', { user: setup.signedInAs, id })
    stored['secure.x-vl-sid'] = id
  }
  // Only before the first start: what the app changes later stays changed.
  await context.addInitScript((entries) => {
    if (localStorage.getItem('phone.settings') !== null) return
    for (const [key, value] of Object.entries(entries)) localStorage.setItem(key, value)
  }, stored)

  const page = await context.newPage()
  page.setDefaultTimeout(PATIENCE)
  const complaints: string[] = []
  page.on('pageerror', (error) => complaints.push(String(error.stack)))
  page.on('console', (message) => {
    if (!['error', 'warning'].includes(message.type())) return
    // The browser itself reports every refused request.
    if (/^Failed to load resource/.test(message.text()) || setup.expectedErrors?.test(message.text())) return
    complaints.push(message.text())
  })

  try {
    await walk({
      page,
      sandbox,
      phone: (operation, ...args) => operate(page, operation, args) as never,
      open: async (path = '/') => {
        const remembers = setup.signedInAs && !setup.withoutSwitches
        const script = remembers ? await rememberSwitches(page, sandbox) : undefined
        await page.goto(url + path)
        await script?.dispose()
      },
      hold: (path) => hold(page, path),
      ...stepsOn(page),
      ...requestSteps(sandbox),
    })
    assert.deepEqual(complaints, [], 'The browser complained')
  } catch (error) {
    const folder = join(root, '.cache/journeys')
    mkdirSync(folder, { recursive: true })
    await page.screenshot({ path: join(folder, `${name.replace(/\W+/g, '-')}.png`) }).catch(() => {})
    throw error
  } finally {
    await context.close()
  }
}

/** A user's way through the real app, in a phone-sized window and a world of its own. */
export function journey(name: string, setup: Setup, walk: (app: App) => Promise<void>) {
  test(name, { timeout: setup.timeout ?? 240_000 }, async (context) => {
    try {
      await travel(name, setup, walk)
    } catch (error) {
      // With all of them at once, a browser can be too slow for a step. It can also be a race: so it is told.
      if (!process.env.SECOND_TRY) throw error
      await travel(name, setup, walk)
      context.diagnostic(`Passed only at the second try: ${name}\n${inspect(error)}`)
    }
  })
}
