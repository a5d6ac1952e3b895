/*
 * Opens the screens of a user in several languages, themes and sizes, checks them for faults of
 * layout and takes a photograph of each look. The languages form the outer loop, so that the app
 * is switched once for all screens due in one of them. `looksOf` decides what is due: a small
 * rotating share, or everything when `TOUR_FULL` is set.
 */
import { flawsOf, guide } from './guide.ts'
import { emailOf, nameOf, type Screen, type Visitor } from './screen.ts'
import { screens, screensOf } from './screens.ts'
import type { Language } from './words.ts'
import { journey } from '../support/journey.ts'

/** Among them those with the widest words and the highest letters. */
const languages: readonly (readonly [Language, name: string])[] = [
  ['de', 'Deutsch'],
  ['ja', '日本語'],
  ['pt-BR', 'Português (Brasil)'],
  ['ru', 'Русский'],
  ['en', 'English'],
]
const sizes = [
  { width: 412, height: 915 },
  { width: 320, height: 640 },
]
const themes = ['light', 'dark'] as const
const allLooks = themes.flatMap((theme) => sizes.map((size) => ({ theme, size })))

/** Every screen in every language, theme and size, in place of its turn in the rotation. */
const full = Boolean(process.env.TOUR_FULL)

/** By its place in the table a screen has one language, and each size in another theme. */
function looksOf(screen: Screen, language: Language) {
  if (full) return allLooks
  // The place is found by name, not by identity, because `screensOf` builds new objects on each
  // call.
  const place = screens.findIndex((other) => nameOf(other) === nameOf(screen))
  if (languages[place % languages.length]?.[0] !== language) return []
  // Place 7 has Brazilian Portuguese (7 % 5 = 2) and, being odd, light at 320 and dark at 412; an
  // even place has light at 412 and dark at 320.
  return allLooks.filter(({ theme, size }) => (themes.indexOf(theme) + sizes.indexOf(size) + place) % 2 === 0)
}

/** Opens the screens of these users while all is well. */
export function tourOfLooks(...users: Visitor[]) {
  for (const user of users) {
    journey(
      `the screens of ${user} are in order`,
      { signedInAs: emailOf(user), timeout: full ? 3_600_000 : 600_000 },
      async (app) => {
        const { page, phone } = app
        const tour = guide(app, user)
        await tour.start()

        for (const [language, name] of languages) {
          const due = screensOf(user).filter((screen) => looksOf(screen, language).length)
          if (due.length === 0) continue
          await tour.follow(user === 'nobody' ? '/language' : '/settings/language')
          await page.getByRole('radio', { name }).click()
          // The language must have arrived before any text is looked up in it.
          await page.locator(`html[lang=${language}]`).waitFor()
          await tour.goBack()

          for (const screen of due) {
            await tour.note(`${nameOf(screen)} in ${language}`, async () => {
              // The result is dropped: moves from before this screen must not be counted against
              // it further down.
              await tour.takeMoves()
              await tour.enter(screen)
              await tour.takeSteps(screen)
              await tour.find(screen.shows, language).waitFor()
              await tour.note(`${nameOf(screen)} in ${language}`, async () => {
                const moves = await tour.takeMoves()
                if (moves.length) throw new Error(`moves under the finger: ${moves.join('; ')}`)
              })
              // Theme and size change on the open screen, without entering it again. The last look
              // stays set, so the next screen is entered in it.
              for (const { theme, size } of looksOf(screen, language)) {
                await phone('set', { colorScheme: theme })
                await page.setViewportSize(size)
                await tour.note(`${nameOf(screen)} in ${language} at ${size.width}`, () =>
                  tour.expect(async (reading) => [
                    ...flawsOf(reading),
                    ...reading.cutOff.map((text) => `cut off: ${text}`),
                    ...(await phone('dialogs')).map(({ message }) => `alert: ${message}`),
                    ...(reading.spins || reading.hasSkeleton ? ['still loading'] : []),
                    ...(screen.kind || reading.hasBackButton ? [] : ['no back button']),
                    ...((await tour.find(screen.shows, language).isVisible()) ? [] : ['it has left']),
                  ]),
                )
                await tour.photograph(`${language}-${theme}-${size.width}/${nameOf(screen)}`)
              }
            })
            // Going back is not enough after a screen that changes how earlier ones behave, so the
            // app is started anew.
            await (screen.leavesTraces ? tour.start() : tour.goBack())
          }
        }
        tour.end()
      },
    )
  }
}
