import assert from 'node:assert/strict'
import { mkdirSync } from 'node:fs'
import { join, resolve } from 'node:path'
import { after, test } from 'node:test'

import { chromium, type Browser, type Page } from 'playwright-core'

import { startServer, type RunningServer } from '../../sandbox/machinery/startServer.ts'
import type { Phone, Settings } from '../../src/device/preview/types.ts'

const root = resolve(import.meta.dirname, '../..')

export interface App {
  page: Page
  /** Works the sandbox server in the world of this journey: `sandbox('GET', 'mail?to=cara@example.com')`. */
  sandbox: <Answer = unknown>(method: string, path: string, body?: unknown) => Promise<Answer>
  /** Calls an operation of `window.phone`. */
  phone: <Operation extends keyof Phone>(
    operation: Operation,
    ...args: Parameters<Phone[Operation]>
  ) => Promise<ReturnType<Phone[Operation]>>
  /** Opens the app by its icon, or at a path. */
  open: (path?: string) => Promise<void>
}

interface Setup {
  /** E-mail address of the user whose session lies on the phone. */
  signedInAs?: string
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

/** A user's way through the real app, in a phone-sized window and a world of its own. */
export function journey(name: string, setup: Setup, walk: (app: App) => Promise<void>) {
  test(name, { timeout: setup.timeout ?? 90_000 }, async () => {
    server ??= startServer({ app: process.env.APP_DIST || join(root, 'dist') })
    browser ??= chromium.launch({ executablePath: process.env.CHROMIUM || '/usr/bin/chromium' })
    const { url } = await server
    const world = `journey-${++worlds}`
    const sandbox: App['sandbox'] = async (method, path, body) => {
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
    ).newContext({ viewport: setup.viewport ?? { width: 412, height: 915 }, locale: 'en-US' })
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
    page.setDefaultTimeout(15_000)
    const complaints: string[] = []
    page.on('pageerror', (error) => complaints.push(String(error.stack)))
    page.on('console', (message) => {
      if (!['error', 'warning'].includes(message.type())) return
      // The browser itself reports every refused request.
      if (/^Failed to load resource/.test(message.text()) || setup.expectedErrors?.test(message.text()))
        return
      complaints.push(message.text())
    })

    try {
      await walk({
        page,
        sandbox,
        phone: (operation, ...args) =>
          page.evaluate(
            ([called, given]) => {
              const { phone } = window as unknown as {
                phone: Record<string, (...args: unknown[]) => unknown>
              }
              return phone[called]?.(...given)
            },
            [operation, args] as [string, unknown[]],
          ) as never,
        open: async (path = '/') => {
          await page.goto(url + path)
        },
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
  })
}
