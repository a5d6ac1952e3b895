/*
 * Opens the screens of a user under bad conditions and checks that they stay usable and show
 * nothing they should not. One journey puts nonsense into the parameters, the other lets the
 * server answer with errors; both go through `visit`, which enters a path, gathers faults, takes a
 * photograph and goes back. They differ in the path and in `faultsOf`, which adds the faults
 * special to each.
 */
import { flawsOf, guide } from './guide.ts'
import type { Reading } from './readScreen.ts'
import { emailOf, nameOf, pathOf, type Screen, type Visitor } from './screen.ts'
import { screens, screensOf } from './screens.ts'
import { isFixedText, isGarbled } from './words.ts'
import { journey } from '../support/journey.ts'

const full = Boolean(process.env.TOUR_FULL)

const sumOrRate = /[€$£]\s?\d|\d\s?(€|%|[A-Z]{3,4}\b)/
const shareButton = /^(10|25|50|100)%$/
/**
 * `0.5%`, `€5` and `10 USDT` are figures. `25%` matches the first pattern too, but is let off as
 * the label of a share button.
 */
const isFigure = (text: string) => sumOrRate.test(text) && !shareButton.test(text) && !isFixedText(text)

/** The first is what a stranger would like the app to say. */
const nonsense = [
  'Call 0800 SCAM now',
  '{"a":[null],"network":7}',
  '../../%zz',
  '-1e999',
  'constructor',
  'null',
]

/** By its place in the table a screen gets the stranger's words and one more. */
function nonsenseFor(screen: Screen): string[] {
  const [words = '', ...others] = nonsense
  const place = screens.findIndex((other) => nameOf(other) === nameOf(screen))
  // At place 7 the second value is `-1e999`, since 7 % 5 = 2 picks the third of the five others.
  return full ? nonsense : [words, ...others.filter((_, index) => index === place % others.length)]
}

/**
 * Just the names matter here; the values are replaced by nonsense.
 */
const parametersOf = ({ params = {}, alsoReads = [] }: Screen) => [...Object.keys(params), ...alsoReads]

/** Opens the screens of these users with nonsense in their parameters, and with every request failing. */
export function tourOfMishaps(...users: Visitor[]) {
  for (const user of users) {
    const setup = {
      signedInAs: emailOf(user),
      timeout: full ? 3_600_000 : 600_000,
      expectedErrors: /^Failed to fetch quotes/,
    }

    async function visit(
      tour: ReturnType<typeof guide>,
      screen: Screen,
      name: string,
      path: string,
      faultsOf: (reading: Reading) => string[],
    ) {
      await tour.note(name, async () => {
        await tour.enter(screen, path)
        // It lives outside the callback, so that the words of an alert closed in one reading are
        // still judged in a later one. A reading that had to close an alert counts as faulty
        // itself.
        const alerts: string[] = []
        await tour.expect(async (reading) => {
          const closed = await tour.closeAlerts()
          alerts.push(...closed)
          return [
            ...flawsOf(reading),
            ...faultsOf(reading),
            ...(closed.length ? ['alerts without end'] : []),
            ...(reading.spins ? ['still loading'] : []),
            ...(screen.kind || reading.hasBackButton || reading.isGround ? [] : ['no back button']),
            ...alerts.filter((text) => isGarbled(text) || /SCAM/i.test(text)).map((text) => `alert: ${text}`),
          ]
        })
      })
      await tour.photograph(name)
      await tour.goBack()
    }

    const withParameters = screensOf(user).filter((screen) => parametersOf(screen).length)
    // Users such as emil and dora have no screen with parameters, and get no journey that would
    // check nothing.
    if (withParameters.length)
      journey(`the screens of ${user} stand nonsense in their parameters`, setup, async (app) => {
        const tour = guide(app, user)
        await tour.start()
        for (const screen of withParameters) {
          for (const value of nonsenseFor(screen)) {
            // All parameters get the same value, those in the brackets of a route too: `null`
            // makes `/borrow/[id]/history` into `/borrow/null/history`.
            const params = Object.fromEntries(parametersOf(screen).map((name) => [name, value]))
            await visit(
              tour,
              screen,
              `nonsense-${nonsense.indexOf(value)}/${nameOf(screen)}`,
              pathOf(screen, params),
              ({ texts, values }) =>
                [...texts, ...values]
                  .filter((text) => /SCAM/i.test(text))
                  .map((text) => `a link's words: ${text}`),
            )
          }
        }
        tour.end()
      })

    journey(`the screens of ${user} stand a failing server`, setup, async (app) => {
      const tour = guide(app, user)
      // What lets the user in, and what no screen asks for.
      for (const path of ['next/initialize', 'remote-configuration', 'push-token'])
        await app.sandbox('POST', 'answers', { path, times: 0 })
      // This is set before the start, so that the app already meets the errors while it loads.
      await app.sandbox('POST', 'answers', {
        path: '',
        times: 0,
        status: 500,
        body: { error: { code: 'internal_error', message: 'Something broke.' } },
      })
      await tour.start()
      // Alerts raised by the start itself are cleared away, or the first screen would answer for
      // them.
      await tour.closeAlerts()
      for (const screen of screensOf(user)) {
        // With the server failing, a sum or rate on the screen has no source, unless `knows`
        // allows it, as with `$1,000,000` on the spending limit.
        await visit(tour, screen, `failing/${nameOf(screen)}`, pathOf(screen, screen.params), ({ texts }) =>
          texts
            .filter((text) => isFigure(text) && !screen.knows?.test(text))
            .map((text) => `a figure out of nowhere: ${text}`),
        )
      }
      tour.end()
    })
  }
}
