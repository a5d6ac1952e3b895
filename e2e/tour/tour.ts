import { tourOfLooks } from './looks.ts'
import { tourOfMishaps } from './mishaps.ts'
import type { Visitor } from './screen.ts'

/**
 * The tours of these users' screens; test files share the users out, to run side by side.
 *
 * TOUR_FULL=1: every language, theme, size and kind of nonsense on every screen, in place of their rotation.
 * TOUR_PICTURES=FOLDER: keeps a picture of every screen visited.
 */
export function tour(...users: Visitor[]) {
  tourOfLooks(...users)
  tourOfMishaps(...users)
}
