import { buildBundle } from './builds.ts'
import { anAmount, setUp, type Handset } from './setUp.ts'
import type { Phone, Target } from './startApp.ts'

export interface LaunchCount {
  /** Evaluated before the text is drawn. */
  modules: number
  /** Sent before then. */
  requests: string[]
}

/** Starts the app and counts up to the very frame that shows the text. */
export async function countLaunch({ start, device }: Handset, text: Target): Promise<LaunchCount> {
  const earlier = device.requests.length
  let count: LaunchCount | undefined
  function onDraw({ sees, evaluated }: Phone) {
    if (!count && sees(text)) count = { modules: evaluated.length, requests: device.requests.slice(earlier) }
  }
  return start({ onDraw }).until(() => count, text)
}

/** The launch of the empty app, and ours with a stored session: the first one, and one with cached balances. */
export async function countLaunches(sandboxUrl: string) {
  await buildBundle('floor')
  await buildBundle('release')

  const empty = await setUp(sandboxUrl, { build: 'empty app' })
  const floor = await countLaunch(empty, 'Floor').finally(empty.stop)

  const ours = await setUp(sandboxUrl, { build: 'production', signedInAs: 'ben@example.com' })
  try {
    const first = await countLaunch(ours, anAmount)
    // A whole run, which leaves its balances behind.
    const phone = await ours.open()
    await phone.called('NativeRNFBTurboMessaging.getToken')
    return { floor, first, cached: await countLaunch(ours, anAmount) }
  } finally {
    ours.stop()
  }
}
