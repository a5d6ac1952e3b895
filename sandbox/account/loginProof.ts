/** Sum over the UTF-16 units of a text, each weighted by its place. */
function checksum(text: string): number {
  let sum = 0
  for (let i = 0; i < text.length; i++) sum += ((text.charCodeAt(i) * i) | 0) ^ i
  return sum
}

/** The UTF-8 bytes in hexadecimal, without leading zeros. */
const hex = (text: string): string => Array.from(Buffer.from(text), (byte) => byte.toString(16)).join('')

/** MurmurHash3 (x86, 32 bits) of a text of one-byte characters. */
function murmur(text: string, seed: number): number {
  const bytes = Buffer.from(text, 'latin1')
  const scramble = (k: number) => {
    const mixed = Math.imul(k, 0xcc9e2d51)
    return Math.imul((mixed << 15) | (mixed >>> 17), 0x1b873593)
  }
  const blocks = bytes.length - (bytes.length % 4)
  let hash = seed | 0
  for (let i = 0; i < blocks; i += 4) {
    hash ^= scramble(bytes.readInt32LE(i))
    hash = (Math.imul((hash << 13) | (hash >>> 19), 5) + 0xe6546b64) | 0
  }
  if (blocks < bytes.length) hash ^= scramble(bytes.readUIntLE(blocks, bytes.length - blocks))
  hash ^= bytes.length
  hash = Math.imul(hash ^ (hash >>> 16), 0x85ebca6b)
  hash = Math.imul(hash ^ (hash >>> 13), 0xc2b2ae35)
  return (hash ^ (hash >>> 16)) >>> 0
}

/** What a login has to bring along; a header of "0" isn't sent. */
export const loginProof = (email: string, password: string, seed: number) => ({
  k: checksum(email + password),
  header: String(murmur(hex(email + password), seed)),
})
