/**
 * How fast the preview starts and answers, beside an empty app on the same framework. Measured in turn in one
 * run, in a browser with a slow processor. Figures to read, not tests that fail.
 */
import { join } from 'node:path'

import { closeBrowser, openSlowly, scrollList, SLOWDOWN, typeDigits, type Start } from './slowPhone.ts'
import { buildControls, buildFloor, buildPreview, root } from './tools.ts'
import { startServer } from '../sandbox/machinery/startServer.ts'

const ROUNDS = 5
/** Points, or to the end of a shorter list. */
const SCROLLED = 8000

await buildFloor()
await buildControls()
await buildPreview()
const floor = await startServer({ app: join(root, 'bench/floor/dist') })
const controls = await startServer({ app: join(root, 'controls/dist') })
const velmo = await startServer({ app: join(root, 'dist') })

function sandbox(world: string, method: string, path: string, body?: object) {
  return fetch(`${velmo.url}/sandbox/${path}`, {
    method,
    headers: { Cookie: `world=${world}` },
    body: body && JSON.stringify(body),
  }).then((answer) => answer.json())
}

/** A phone on which the user is signed in. */
async function signIn(user: string, world: string): Promise<Omit<Start, 'text'>> {
  const id = 'bench'.padEnd(32, '0')
  await sandbox(world, 'POST', 'sessions', { user, id })
  return { url: `${velmo.url}/wallet`, world, stored: { 'secure.x-vl-sid': id } }
}

/** The same with so many assets in the wallet, Bitcoin on top. */
async function signInWith(count: number): Promise<Omit<Start, 'text'>> {
  const world = `assets-${count}`
  const { assets: known }: { assets: Record<string, { scopes: string[] }> } = await sandbox(
    world,
    'GET',
    'world',
  )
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
  await sandbox(world, 'PATCH', 'users/ben@example.com', {
    balances: Object.fromEntries(codes.map((code, index) => [code, String(900 - index)])),
  })
  return signIn('ben@example.com', world)
}

/** The value at a share of the sorted list: 0.5 is the median. */
const at = (share: number, values: number[]) =>
  values.toSorted((a, b) => a - b)[Math.floor(values.length * share)] ?? Number.NaN

const signedIn = await signIn('anna@example.com', 'start')
const wallets = [await signInWith(20), await signInWith(500)]
const starts: number[][] = [[], []]
const openings: number[][] = [[], []]
const frames: number[][] = [[], []]

async function timeStart(start: Start): Promise<number> {
  const { page, time } = await openSlowly(start)
  await page.context().close()
  return time
}

for (let round = 0; round < ROUNDS; round++) {
  starts[0]?.push(await timeStart({ url: floor.url, text: /Floor/ }))
  starts[1]?.push(await timeStart({ ...signedIn, text: /22,605/ }))
  for (const [index, wallet] of wallets.entries()) {
    const { page, time } = await openSlowly({ ...wallet, text: /0\.52 BTC/ })
    openings[index]?.push(time)
    // Prices and transfers arrive a moment later.
    await page.waitForTimeout(2000)
    frames[index]?.push(...(await scrollList(page, SCROLLED)))
    await page.context().close()
  }
}
const { page } = await openSlowly({ url: `${controls.url}/?show=Inputs`, text: /AMOUNTS/ })
const digits = await typeDigits(page, '[data-testid=amount] input')

const [floorStart = 0, velmoStart = 0] = starts.map((times) => at(0.5, times))
const ms = (value: number) => `${Math.round(value)} ms`.padStart(12)
const line = (name: string, ...cells: string[]) => console.log(name.padEnd(34), ...cells)

console.log(`\nProcessor slowed ${SLOWDOWN} times, medians of ${ROUNDS} rounds\n`)
line('', '   empty app', '       Velmo')
line(
  'first text, first balance',
  ms(floorStart),
  ms(velmoStart),
  '',
  `${(velmoStart / floorStart).toFixed(2)} times (goal: under 2)`,
)
line('a digit typed into an amount', ' '.repeat(12), ms(at(0.5, digits)), '', 'goal: a frame, 16 ms')
console.log()
line('wallet', '   20 assets', '  500 assets')
line('first asset', ...openings.map((times) => ms(at(0.5, times))))
line('a frame while scrolling', ...frames.map((times) => ms(at(0.5, times))))
line('the slowest of 20 frames', ...frames.map((times) => ms(at(0.95, times))))

await closeBrowser()
for (const server of [floor, controls, velmo]) await server.close()
