/**
 * Keeps the digits 0 to 9 alone, so "1.5" becomes "15".
 */
export function onlyDigits(text: string): string {
  return text.replace(/[^0-9]/g, '')
}
