/*
 * Draws the address-book-empty illustration at the same fixed 216 by 120, hidden from screen
 * readers.
 */
import Picture from '@assets/illustrations/address-book-empty.svg'

export function EmptyImgSecond() {
  return <Picture width={216} height={120} aria-hidden />
}
