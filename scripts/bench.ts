/**
 * How fast the preview starts and answers, beside an empty app on the same framework. Measured in turn in one
 * run, in a browser with a slow processor and a slow line. Figures to read, not tests that fail.
 */
import { join } from 'node:path'

import type { Page } from 'playwright-core'

import {
  closeBrowser,
  LATENCY,
  openSlowly,
  scrollList,
  SLOWDOWN,
  typeKeys,
  type OpenApp,
  type Start,
} from './slowPhone.ts'
import { buildFloor, buildPreview, root } from './tools.ts'
import { countLaunches } from '../handset/support/countLaunch.ts'
import { startServer } from '../sandbox/machinery/startServer.ts'

/**
 * How often the whole table of measurements is repeated. An odd number gives a start, with its one
 * figure a round, a true middle value.
 */
const ROUNDS = 5
/** Points, or to the end of a shorter list. */
const SCROLLED = 8000
/**
 * Nine keys, so nine figures a round. `typeKeys` asserts that the field holds exactly this text at
 * the end, so both apps' fields must take it without reformatting.
 */
const DIGITS = '0.1234567'

// One after the other; each build is skipped when its stamp still matches the sources and
// settings.
await buildFloor()
await buildPreview()
const floor = await startServer({ app: join(root, 'bench/floor/dist') })
const velmo = await startServer({ app: join(root, 'dist') })

/**
 * The cookie picks the world that a request reads or changes. Without a body the `&&` passes
 * `undefined` on, as a GET request must not carry one. The answer is parsed as JSON whatever its
 * status.
 */
function sandbox(world: string, method: string, path: string, body?: object) {
  return fetch(`${velmo.url}/sandbox/${path}`, {
    method,
    headers: { Cookie: `world=${world}` },
    body: body && JSON.stringify(body),
  }).then((answer) => answer.json())
}

/** A phone on which the user is signed in. */
async function signIn(user: string, world: string): Promise<Omit<Start, 'text'>> {
  // "bench" and 27 zeros. The same id serves each sign-in here, since each goes to a world of its
  // own: `start`, `assets-20` and `assets-500`.
  const id = 'bench'.padEnd(32, '0')
  // The server learns the id first; `openSlowly` then puts the same id into the phone's storage
  // before the page's own scripts run.
  await sandbox(world, 'POST', 'sessions', { user, id })
  return { url: velmo.url, world, stored: { 'secure.x-vl-sid': id } }
}

/** The same with so many assets in the wallet, Bitcoin on top. */
async function signInWith(count: number): Promise<Omit<Start, 'text'>> {
  // Named after the count, so that 20 and 500 assets stand side by side on one server.
  const world = `assets-${count}`
  const { assets: known }: { assets: Record<string, { scopes: string[] }> } = await sandbox(
    world,
    'GET',
    'world',
  )
  // Only the difference is made up: if the world had 3 wallet assets, a count of 20 would add 17,
  // T0 to T16. With more than `count` there already, the negative length gives an empty list and
  // nothing is added.
  const missing = count - Object.values(known).filter(({ scopes }) => scopes.includes('wallet')).length
  const codes = Array.from({ length: missing }, (_, index) => `T${index}`)
  const asset = {
    price: '1.5',
    change: '2',
    decimals: 8,
    scopes: ['wallet'],
    wallets_enabled: true,
    gates: {},
  }
  await sandbox(world, 'PATCH', 'world', {
    assets: Object.fromEntries(
      codes.map((code) => [code, { ...asset, name: `Token ${code}`, ticker: code }]),
    ),
  })
  // Falling balances at one price give each token a different worth: T0 has 900, T1 has 899. For
  // 500 assets the last index is below 500, so the balances stay above 400; from index 900 on they
  // would no longer be positive.
  await sandbox(world, 'PATCH', 'users/ben@example.com', {
    balances: Object.fromEntries(codes.map((code, index) => [code, String(900 - index)])),
  })
  return signIn('ben@example.com', world)
}

/** The value at a share of the sorted list: 0.5 is the median. */
const at = (share: number, values: number[]) =>
  values.toSorted((a, b) => a - b)[Math.floor(values.length * share)] ?? Number.NaN

/** Opens an app, and closes it once the measurement is taken. */
async function measure<Figure>(
  start: Start,
  take: (app: OpenApp) => Figure | Promise<Figure>,
): Promise<Figure> {
  // Each call gets a browser context of its own, so nothing stored by an earlier measurement is
  // left over; only `start.stored` is there.
  const app = await openSlowly(start)
  const figure = await take(app)
  // Closed before the next measurement, so that this page does not compete with it for the
  // processor.
  await app.page.context().close()
  return figure
}

/** The same once all that follows the first frame has arrived. */
const measureAtRest = <Figure>(start: Start, take: (page: Page) => Promise<Figure>) =>
  measure(start, async ({ page }) => {
    await page.waitForTimeout(3000)
    return take(page)
  })

/**
 * Wrapped in a list because the loop below appends lists: one figure for a start, one a key or
 * frame for the others.
 */
const timeStart = (start: Start) => measure(start, ({ time }) => [time])
const timeKeys = (start: Start, keys: string) =>
  measureAtRest(start, (page) => typeKeys(page.locator('input:visible').first(), keys))

const anna = await signIn('anna@example.com', 'start')
const launch = { ...anna, text: /22,605/ }
/**
 * The whole storage after a first run has settled, copied into a plain object that can leave the
 * page. `cachedStart` puts it on a new phone in place of the bare session id.
 */
const afterFirstRun = await measureAtRest(launch, (page) => page.evaluate(() => ({ ...localStorage })))
const [few, many] = [await signInWith(20), await signInWith(500)]
const wallet = (phone: typeof few) => ({ ...phone, url: `${velmo.url}/wallet`, text: /0\.52 BTC/ })
/**
 * Only the address differs from `wallet`; the text to wait for stays, so this page has to show
 * "0.52 BTC" as well before typing can begin.
 */
const search = (phone: typeof few) => ({ ...wallet(phone), url: `${velmo.url}/search-currencies-list` })

/**
 * Keyed by the phone object itself, so `scroll` must be given `few` or `many` and not a copy such
 * as `wallet(few)` returns.
 */
const blankFrames = new Map<typeof few, number>()
async function scroll(phone: typeof few) {
  // `scrollList` moves 40 points a frame, so 8000 points make 200 frames a round, fewer on a
  // shorter list.
  const frames = await measureAtRest(wallet(phone), (page) => scrollList(page, SCROLLED))
  // Blank frames add up over all rounds, unlike the times, of which the table shows a share.
  blankFrames.set(phone, (blankFrames.get(phone) ?? 0) + frames.filter(({ blank }) => blank).length)
  return frames.map(({ time }) => time)
}

/**
 * Functions, so that nothing is measured until the loop calls them. Each gives a list of
 * milliseconds.
 */
const measurements = {
  floorStart: () => timeStart({ url: floor.url, text: /Floor/ }),
  firstStart: () => timeStart(launch),
  cachedStart: () => timeStart({ ...launch, stored: afterFirstRun }),
  floorDigit: () => timeKeys({ url: `${floor.url}/field`, text: /Field/ }, DIGITS),
  digit: () => timeKeys({ ...wallet(few), url: `${velmo.url}/portfolio?from=btc&to=eur` }, DIGITS),
  openFew: () => timeStart(wallet(few)),
  openMany: () => timeStart(wallet(many)),
  scrollFew: () => scroll(few),
  scrollMany: () => scroll(many),
  searchFew: () => timeKeys(search(few), 'tether'),
  searchMany: () => timeKeys(search(many), 'tether'),
}
type Name = keyof typeof measurements

const figures = new Map<string, number[]>()
// Rounds are the outer loop: each measurement comes once a round, so a machine that grows slower
// or busier affects them all and not just the last.
for (let round = 0; round < ROUNDS; round++) {
  for (const [name, take] of Object.entries(measurements)) {
    // The rounds' figures go into one flat list: five for a start, 45 for the nine digits, 30 for
    // the six letters of "tether".
    figures.set(name, [...(figures.get(name) ?? []), ...(await take())])
  }
}
await closeBrowser()
/**
 * Needs Velmo's server, so the servers are closed only afterwards.
 */
const android = await countLaunches(velmo.url)
for (const server of [floor, velmo]) await server.close()

/**
 * Of five starts, index floor(5 × 0.5) = 2 is taken, the third smallest. Without figures the
 * result is NaN.
 */
const figure = (name: Name, share = 0.5) => at(share, figures.get(name) ?? [])
const ms = (name: Name, share?: number) => `${Math.round(figure(name, share))} ms`
/**
 * Takes the unrounded figures: 1800 against 1200 gives "1.50 times".
 */
const times = (ours: number, floors: number) => `${(ours / floors).toFixed(2)} times`
const line = (name: string, left: string | number, right: string | number, remark = '') =>
  console.log(name.padEnd(34), String(left).padStart(11), String(right).padStart(11), ' ', remark)

console.log(`\nProcessor slowed ${SLOWDOWN} times, ${LATENCY} ms a request, medians of ${ROUNDS} rounds\n`)
line('preview', 'empty app', 'Velmo')
for (const [title, name] of [
  ['first amount', 'firstStart'],
  ['with cached balances', 'cachedStart'],
] as const) {
  // The empty app has only one kind of start, so both rows compare with the same figure.
  line(title, ms('floorStart'), ms(name), `${times(figure(name), figure('floorStart'))} (goal: 1.5)`)
}
line('a digit typed into an amount', ms('floorDigit'), ms('digit'), 'goal: at most 16 ms later')
console.log()
line('modules run on Android', 'empty app', 'Velmo')
for (const [title, { modules, requests }] of [
  ['first amount', android.first],
  ['with cached balances', android.cached],
] as const) {
  const remark = `${times(modules, android.floor.modules)} (goal: near 2); requests: ${requests.length}`
  line(title, android.floor.modules, modules, remark)
}
console.log()
line('wallet', '20 assets', '500 assets')
line('first asset', ms('openFew'), ms('openMany'))
line('a frame while scrolling', ms('scrollFew'), ms('scrollMany'))
// At a share of 0.95 about one frame in 20 is as slow or slower: of 1000 frames, index 950 of the
// sorted list.
line('the slowest of 20 frames', ms('scrollFew', 0.95), ms('scrollMany', 0.95))
line('frames with a blank row', blankFrames.get(few) ?? 0, blankFrames.get(many) ?? 0, 'goal: none')
line('a key typed into the search', ms('searchFew'), ms('searchMany'))
