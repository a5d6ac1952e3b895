/**
 * How fast the preview starts and answers, beside an empty app on the same framework. Measured in turn in one
 * run, in a browser with the processor slowed four times. Figures to read, not tests that fail.
 */
import { existsSync } from 'node:fs'
import { join } from 'node:path'

import { chromium, type BrowserContext, type Page } from 'playwright-core'

import { buildPreview, findChromium, root, run } from './tools.ts'
import { startServer } from '../sandbox/startServer.ts'

const ROUNDS = 7
const SLOWDOWN = 4

const floorFolder = join(root, 'bench/floor')
if (!existsSync(join(floorFolder, 'dist/index.html'))) {
  console.log('Building the empty app …')
  await run(
    'expo',
    ['export', '--platform', 'web', '--output-dir', 'dist', '--clear'],
    { CI: '1' },
    floorFolder,
  )
}
await buildPreview()

const floor = await startServer({ app: join(floorFolder, 'dist') })
const velmo = await startServer({ app: join(root, 'dist') })
const browser = await chromium.launch({ executablePath: findChromium() })

async function slowPage(context: BrowserContext): Promise<Page> {
  const page = await context.newPage()
  const session = await context.newCDPSession(page)
  await session.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN })
  return page
}

/** Milliseconds from opening an address to the first frame that shows a text. */
async function timeToText(url: string, text: RegExp, stored: Record<string, string> = {}): Promise<number> {
  const context = await browser.newContext({ viewport: { width: 412, height: 915 } })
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
  const page = await slowPage(context)
  await page.goto(url)
  const shownAt = await page.waitForFunction(() => (window as { shownAt?: number }).shownAt, null, {
    timeout: 60_000,
  })
  const time = await shownAt.jsonValue()
  await context.close()
  return time ?? Number.NaN
}

const median = (values: number[]) =>
  values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)] ?? Number.NaN

async function signIn(assets?: number): Promise<Record<string, string>> {
  const id = `bench${String(assets ?? 0).padStart(27, '0')}`
  const post = (path: string, body: unknown, method = 'POST') =>
    fetch(`${velmo.url}/sandbox/${path}`, { method, body: JSON.stringify(body) })
  await post('sessions', { user: 'anna@example.com', id })
  return { 'secure.x-vl-sid': id }
}

const session = await signIn()
const floorTimes: number[] = []
const velmoTimes: number[] = []
for (let round = 0; round < ROUNDS; round++) {
  floorTimes.push(await timeToText(floor.url, /Floor/))
  velmoTimes.push(await timeToText(velmo.url, /22,605/, session))
}

const floorTime = median(floorTimes)
const velmoTime = median(velmoTimes)
console.log(`
Start, processor slowed ${SLOWDOWN} times, median of ${ROUNDS}
  empty app, first text          ${Math.round(floorTime)} ms
  Velmo, first balance           ${Math.round(velmoTime)} ms   ${(velmoTime / floorTime).toFixed(2)} times the floor (goal: under 2)
`)

await browser.close()
await floor.close()
await velmo.close()
