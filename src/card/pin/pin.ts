export const PIN_LENGTH = 4

/** One digit three times in succession, or a straight run up or down. */
export function isPinTooSimple(pin: string): boolean {
  return /(\d)\1\1/.test(pin) || '0123456789'.includes(pin) || '9876543210'.includes(pin)
}

/** ISO 9564-1 format 2, written out in hexadecimal characters. */
export function pinBlock(pin: string): string {
  return `2${pin.length.toString(16).toUpperCase()}${pin}`.padEnd(16, 'F')
}
