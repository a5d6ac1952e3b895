import assert from 'node:assert/strict'
import { after, test } from 'node:test'

import { setUp, type Handset, type Setup } from './setUp.ts'
import { startServer } from '../../sandbox/machinery/startServer.ts'

interface JourneySetup extends Setup {
  /** What the app may complain about. */
  expectedErrors?: RegExp
  /** In milliseconds, for a long way. */
  timeout?: number
}

/** The outside services cannot be reached from here, and say so. */
const unreachable = /(Sentry|Amplitude) Logger/
/** The sheet's library passes them for the browser's sake. */
const harmless = /\[Reanimated\] Dependencies should only be used on the web/

const server = await startServer()
after(() => server.close())

/**
 * A way through the Android bundle. It also fails for an error or a warning, for an alert that is left unanswered,
 * and when a build without keys turns to an outside service.
 */
export function journey(name: string, setup: JourneySetup, walk: (handset: Handset) => Promise<unknown>) {
  test(name, { timeout: setup.timeout ?? 240_000 }, async () => {
    const handset = await setUp(server.url, setup)
    await walk(handset).finally(handset.stop)

    const { problems, alerts, outside } = handset.device
    const hasKeys = setup.build === 'production'
    const isExpected = (text: string) =>
      harmless.test(text) || setup.expectedErrors?.test(text) || (hasKeys && unreachable.test(text))
    assert.deepEqual(
      {
        problems: [...new Set(problems)].filter((text) => !isExpected(text)),
        alerts: alerts.map(({ title, message }) => `${title}: ${message}`),
        outside: hasKeys ? [] : [...new Set(outside)],
      },
      { problems: [], alerts: [], outside: [] },
    )
  })
}
