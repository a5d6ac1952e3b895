/*
 * Encrypts and decrypts the card details and PINs that pass between server and client. takeKey
 * turns a session id into the 16-byte key inside it and remembers that key as used in its world;
 * seal and unseal work with the key, and pinOfBlock reads the digits out of an unsealed text.
 * Input that can't be read is refused as bad_request.
 */
import { constants, createCipheriv, createDecipheriv, privateDecrypt, randomBytes } from 'node:crypto'

import { PRIVATE_KEY } from './keys.ts'
import { Refusal } from '../machinery/refusal.ts'
import type { World } from '../world/state.ts'

export interface Secret {
  iv: string
  data: string
}

const TAG = 16
const usedKeys = new WeakMap<World, Set<string>>()

function orRefuse<T>(what: string, read: () => T): T {
  try {
    return read()
  } catch {
    throw new Refusal('bad_request', { message: `The ${what} can't be read.` })
  }
}

function unwrapKey(sessionId: string): Buffer {
  return orRefuse('session id', () => {
    const options = { key: PRIVATE_KEY, oaepHash: 'sha1', padding: constants.RSA_PKCS1_OAEP_PADDING }
    const text = privateDecrypt(options, Buffer.from(sessionId, 'base64')).toString()
    // 16 bytes make 22 Base64 characters and "==". The error thrown here is caught by orRefuse, so
    // the client sees the usual refusal.
    if (!/^[A-Za-z0-9+/]{22}==$/.test(text)) throw new Error('No key of 16 bytes')
    return Buffer.from(text, 'base64')
  })
}

/** A key serves one request. */
export function takeKey(world: World, sessionId: string): Buffer {
  const key = unwrapKey(sessionId)
  const used = usedKeys.get(world) ?? new Set()
  // Compared as hex text, since a Set would treat two buffers with equal bytes as different.
  if (used.has(key.toString('hex'))) throw new Refusal('bad_request', { message: 'This key has been used.' })
  usedKeys.set(world, used.add(key.toString('hex')))
  return key
}

export function seal(text: string, key: Buffer): Secret {
  const iv = randomBytes(16)
  const cipher = createCipheriv('aes-128-gcm', key, iv)
  // The 16-byte tag goes at the end, where unseal cuts it off again: a card number of 16 digits
  // makes 32 bytes.
  const data = Buffer.concat([cipher.update(text, 'utf8'), cipher.final(), cipher.getAuthTag()])
  return { iv: iv.toString('base64'), data: data.toString('base64') }
}

export function unseal({ iv, data }: Secret, key: Buffer): string {
  return orRefuse('secret', () => {
    const bytes = Buffer.from(data, 'base64')
    const decipher = createDecipheriv('aes-128-gcm', key, Buffer.from(iv, 'base64'), { authTagLength: TAG })
    decipher.setAuthTag(bytes.subarray(-TAG))
    return Buffer.concat([decipher.update(bytes.subarray(0, -TAG)), decipher.final()]).toString()
  })
}

/**
 * Expects 24, four digits and ten F, 16 characters in all: '242580FFFFFFFFFF' gives '2580'.
 */
export function pinOfBlock(block: string): string {
  const pin = /^24(\d{4})F{10}$/.exec(block)?.[1]
  if (!pin) throw new Refusal('bad_request', { message: 'This is no PIN block.' })
  return pin
}
