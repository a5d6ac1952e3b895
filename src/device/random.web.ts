/*
 * Makes random bytes and version 4 identifiers with the browser's `crypto.getRandomValues`.
 */
import type { Random } from '@/device/random'

export const random: Random = {
  // `crypto.randomUUID` is missing on pages served over plain http.
  uuid() {
    const bytes = random.bytes(16)
    // Bytes 6 and 8 carry the version and the variant in their top bits and stay random below:
    // 0xff becomes 0x4f and 0xbf.
    const digits = Array.from(bytes, (byte, at) => {
      if (at === 6) return (byte & 0x0f) | 0x40
      if (at === 8) return (byte & 0x3f) | 0x80
      return byte
    })
    // Without the padding a byte of 5 would give one digit, and the groups would shift.
    const text = digits.map((byte) => byte.toString(16).padStart(2, '0')).join('')
    return text.replace(/^(.{8})(.{4})(.{4})(.{4})/, '$1-$2-$3-$4-')
  },
  bytes: (count) => crypto.getRandomValues(new Uint8Array(count)),
}
