import assert from 'node:assert/strict'

import { chromium, type Locator, type Page } from 'playwright-core'

import { findChromium } from './tools.ts'

export const SLOWDOWN = 4
/** Milliseconds that every request takes. */
export const LATENCY = 150

// Under a driver the first caught exception of a script has the browser read all of that script again, which it
// does for no user. With this it notes the positions in the source at once, for both apps.
const args = ['--js-flags=--no-enable-lazy-source-positions']
const browser = await chromium.launch({ executablePath: findChromium(), args })
export const closeBrowser = () => browser.close()

export interface Start {
  url: string
  /** Marks the moment that counts: the first frame in which the page says it. */
  text: RegExp
  /** What lies on the phone. */
  stored?: Record<string, string>
  /** Which of the sandbox server's worlds the app talks to. */
  world?: string
}

export interface OpenApp {
  page: Page
  /** Milliseconds from opening the address to the frame with the text. */
  time: number
}

/** Opens an address on a new phone with a slow processor and a slow line. */
export async function openSlowly({ url, text, stored = {}, world }: Start): Promise<OpenApp> {
  const context = await browser.newContext({ viewport: { width: 412, height: 915 }, locale: 'en-US' })
  if (world) await context.addCookies([{ name: 'world', value: world, url }])
  await context.addInitScript(
    ([entries, source]) => {
      for (const [key, value] of Object.entries(entries)) localStorage.setItem(key, value)
      const wanted = new RegExp(source)
      const look = () => {
        if (wanted.test(document.body?.innerText ?? '')) Object.assign(window, { shownAt: performance.now() })
        else requestAnimationFrame(look)
      }
      requestAnimationFrame(look)
    },
    [stored, text.source] as const,
  )
  const page = await context.newPage()
  const session = await context.newCDPSession(page)
  await session.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN })
  await session.send('Network.enable')
  await session.send('Network.emulateNetworkConditions', {
    offline: false,
    latency: LATENCY,
    downloadThroughput: -1,
    uploadThroughput: -1,
  })
  await page.goto(url)
  const shownAt = await page.waitForFunction(() => (window as { shownAt?: number }).shownAt, null, {
    timeout: 60_000,
  })
  return { page, time: (await shownAt.jsonValue()) ?? Number.NaN }
}

/** Milliseconds of work between each key and the frame that shows it. */
export async function typeKeys(field: Locator, keys: string): Promise<number[]> {
  const page = field.page()
  await field.focus()
  await page.evaluate(() => {
    const times: number[] = []
    Object.assign(window, { times })
    let pressed = 0
    window.addEventListener('keydown', () => (pressed = performance.now()), { capture: true })
    // React has heard of the key by now, and has drawn it when the microtasks are through.
    window.addEventListener('input', () =>
      queueMicrotask(() => {
        const handled = performance.now() - pressed
        requestAnimationFrame(() => {
          const frame = performance.now()
          const { port1, port2 } = new MessageChannel()
          port1.onmessage = () => times.push(handled + performance.now() - frame)
          port2.postMessage(null)
        })
      }),
    )
  })
  for (const key of keys) {
    await page.keyboard.press(key)
    await page.waitForTimeout(200)
  }
  assert.equal(await field.inputValue(), keys, 'The field has refused keys')
  return page.evaluate(() => (window as unknown as { times: number[] }).times)
}

export interface Frame {
  /** Milliseconds since the one before. */
  time: number
  /** The rows ended above the lower edge, though the list goes on. */
  blank: boolean
}

/** Moves the longest list of the page like a finger's quick strokes. */
export function scrollList(page: Page, distance: number): Promise<Frame[]> {
  return page.evaluate(async (distance) => {
    const lists = [...document.querySelectorAll('div')]
      .filter((element) => /auto|scroll/.test(getComputedStyle(element).overflowY))
      .sort((one, other) => other.scrollHeight - one.scrollHeight)
    const [list] = lists
    if (!list) return []
    const end = Math.min(distance, list.scrollHeight - list.clientHeight)
    const { bottom } = list.getBoundingClientRect()
    const frames: Frame[] = []
    let last = await new Promise<number>(requestAnimationFrame)
    for (let offset = 0; offset < end; offset += 40) {
      list.scrollTop = offset
      const now = await new Promise<number>(requestAnimationFrame)
      const rows = [...list.querySelectorAll('[role=button]')]
      const goesOn = list.scrollHeight - offset > 2 * list.clientHeight
      const blank = goesOn && rows.every((row) => row.getBoundingClientRect().bottom < bottom)
      frames.push({ time: now - last, blank })
      last = now
    }
    return frames
  }, distance)
}
