import 'node-forge/lib/aes'
import 'node-forge/lib/pem'
import 'node-forge/lib/rsa'
import type { pki } from 'node-forge'
import forge from 'node-forge/lib/forge'

import { config } from '@/core/config'
import { random } from '@/device/random'

import type { EncryptedCardSecret } from './cardRecords'

// Import this module by name only: the ciphers are then loaded when a secret is first needed.

/** The key of one request. */
export interface CardSecretSession {
  /** In hexadecimal. It never leaves the phone. */
  secretKey: string
  /** The same key as only the back end can read it. */
  sessionId: string
}

const KEY_BYTES = 16
const IV_BYTES = 16
const TAG_BYTES = 16
const SHA1_BYTES = 20

const { bytesToHex, createBuffer, decode64, decodeUtf8, encode64, hexToBytes } = forge.util

/** One character for each byte. The library's own random source is weak on a phone. */
const randomBytes = (count: number) => String.fromCharCode(...random.bytes(count))

let publicKey: pki.rsa.PublicKey | undefined

function readPublicKey(): pki.rsa.PublicKey {
  const [block] = forge.pem.decode(config().cardPublicKey ?? '')
  if (!block) throw new Error('The build has no public key for cards.')
  return forge.pki.publicKeyFromAsn1(forge.asn1.fromDer(block.body))
}

export function generateSessionId(): CardSecretSession {
  publicKey ??= readPublicKey()
  const key = randomBytes(KEY_BYTES)
  // The back end expects the key's Base64 text inside the wrapping, not its bytes.
  const wrapped = publicKey.encrypt(encode64(key), 'RSA-OAEP', {
    md: forge.md.sha1.create(),
    mgf1: { md: forge.md.sha1.create() },
    seed: randomBytes(SHA1_BYTES),
  })
  return { secretKey: bytesToHex(key), sessionId: encode64(wrapped) }
}

export function decryptCardSecret(data: string, iv: string, secretKey: string): string {
  const bytes = decode64(data)
  const decipher = forge.cipher.createDecipher('AES-GCM', hexToBytes(secretKey))
  const hasTag = bytes.length >= TAG_BYTES
  if (hasTag) {
    decipher.start({ iv: decode64(iv), tag: createBuffer(bytes.slice(-TAG_BYTES)), tagLength: TAG_BYTES * 8 })
    decipher.update(createBuffer(bytes.slice(0, -TAG_BYTES)))
  }
  if (!hasTag || !decipher.finish()) throw new Error('AES-GCM decryption failed: authentication tag mismatch')
  return decodeUtf8(decipher.output.getBytes()).trim()
}

/** For plain ASCII. */
export function encryptCardSecret(text: string, secretKey: string): EncryptedCardSecret {
  const iv = randomBytes(IV_BYTES)
  const cipher = forge.cipher.createCipher('AES-GCM', hexToBytes(secretKey))
  cipher.start({ iv, tagLength: TAG_BYTES * 8 })
  cipher.update(createBuffer(text))
  cipher.finish()
  return { iv: encode64(iv), data: encode64(cipher.output.getBytes() + cipher.mode.tag.getBytes()) }
}
