import { config } from '@/core/config'

/** A sum over the units of a text, each weighted by its place. */
export function getK(text: string): number {
  return Array.from({ length: text.length }, (_, i) => ((text.charCodeAt(i) * i) | 0) ^ i).reduce(
    (sum, term) => sum + term,
    0,
  )
}

/** The bytes of a text in UTF-8, in hexadecimal and without leading zeros: the server counts on "9" for a tab. */
export function hex(text: string): string {
  return Array.from(new TextEncoder().encode(text), (byte) => byte.toString(16)).join('')
}

const rotate = (value: number, bits: number) => (value << bits) | (value >>> (32 - bits))
const scramble = (block: number) => Math.imul(rotate(Math.imul(block, 0xcc9e2d51), 15), 0x1b873593)

/** MurmurHash3, 32 bits, of a text of one-byte characters. */
export function mmh(text: string, seed: number): number {
  const byte = (i: number) => text.charCodeAt(i) & 0xff
  const block = (start: number, length: number) =>
    Array.from({ length }, (_, i) => byte(start + i) << (8 * i)).reduce((sum, part) => sum | part, 0)

  const whole = text.length - (text.length % 4)
  let hash = seed | 0
  for (let i = 0; i < whole; i += 4) {
    hash = (Math.imul(rotate(hash ^ scramble(block(i, 4)), 13), 5) + 0xe6546b64) | 0
  }
  hash ^= scramble(block(whole, text.length - whole)) ^ text.length
  hash = Math.imul(hash ^ (hash >>> 16), 0x85ebca6b)
  hash = Math.imul(hash ^ (hash >>> 13), 0xc2b2ae35)
  return (hash ^ (hash >>> 16)) >>> 0
}

/** What the server wants to see with an e-mail sign-in, over the texts exactly as they are sent. */
export function signInProof(email: string, password: string) {
  const text = email + password
  return { k: getK(text), optionValue: mmh(hex(text), config().proofSeed ?? 0) }
}
