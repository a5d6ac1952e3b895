/*
 * Draws the nothing-found illustration at a fixed 216 by 120, hidden from screen readers.
 */
import Picture from '@assets/illustrations/nothing-found.svg'

export function EmptyImg() {
  return <Picture width={216} height={120} aria-hidden />
}
