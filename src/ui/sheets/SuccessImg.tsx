/*
 * Draws the success illustration at a fixed 216 by 120, hidden from screen readers.
 */
import Picture from '@assets/illustrations/success.svg'

export function SuccessImg() {
  return <Picture width={216} height={120} aria-hidden />
}
