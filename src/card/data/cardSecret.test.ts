import { constants, createCipheriv, createDecipheriv, generateKeyPairSync, privateDecrypt } from 'node:crypto'

import { phone } from '@/device/preview/phone'
import { random } from '@/device/random'

import { decryptCardSecret, encryptCardSecret, generateSessionId } from './cardSecret'

const { publicKey, privateKey } = generateKeyPairSync('rsa', { modulusLength: 2048 })
const setKey = (cardPublicKey: unknown) => phone.set({ build: { app: { cardPublicKey } } })

const KEY = '000102030405060708090a0b0c0d0e0f'
const IV = Buffer.alloc(16, 7)

function sealed(text: string): Buffer {
  const cipher = createCipheriv('aes-128-gcm', Buffer.from(KEY, 'hex'), IV)
  return Buffer.concat([cipher.update(text), cipher.final(), cipher.getAuthTag()])
}
const open = (data: Buffer, key = KEY) =>
  decryptCardSecret(data.toString('base64'), IV.toString('base64'), key)

afterEach(() => jest.restoreAllMocks())

test('wraps the Base64 text of a new key each time, once there is a public key to read', () => {
  for (const unusable of [
    undefined,
    'no key',
    '-----BEGIN PUBLIC KEY-----\nAAAA\n-----END PUBLIC KEY-----',
  ]) {
    setKey(unusable)
    expect(generateSessionId).toThrow()
  }
  setKey(publicKey.export({ type: 'spki', format: 'pem' }))

  const sessions = [generateSessionId(), generateSessionId()]
  for (const { secretKey, sessionId } of sessions) {
    const options = { key: privateKey, oaepHash: 'sha1', padding: constants.RSA_PKCS1_OAEP_PADDING }
    const unwrapped = privateDecrypt(options, Buffer.from(sessionId, 'base64')).toString()
    expect(secretKey).toMatch(/^[0-9a-f]{32}$/)
    expect(unwrapped).toBe(Buffer.from(secretKey, 'hex').toString('base64'))
  }
  expect(sessions[0]?.secretKey).not.toBe(sessions[1]?.secretKey)

  // With the phone's source held still nothing varies: no other randomness is used.
  jest.spyOn(random, 'bytes').mockImplementation((count) => new Uint8Array(count).fill(200))
  expect(generateSessionId()).toEqual(generateSessionId())
  expect(encryptCardSecret('1', KEY)).toEqual(encryptCardSecret('1', KEY))
})

test.each([
  ['4111111111114242\n', '4111111111114242'],
  [' 123', '123'],
  ['', ''],
  ['Zoë', 'Zoë'],
])('decrypts %j', (text, expected) => {
  expect(open(sealed(text))).toBe(expected)
})

test('refuses a changed byte, another key and data without a tag', () => {
  const data = sealed('4111111111114242')
  const changed = [...data.keys()].map((index) =>
    Buffer.from(data.map((byte, at) => (at === index ? byte ^ 1 : byte))),
  )
  const mismatch = 'AES-GCM decryption failed: authentication tag mismatch'

  for (const damaged of [...changed, data.subarray(0, 15), Buffer.alloc(0)]) {
    expect(() => open(damaged)).toThrow(mismatch)
  }
  expect(() => open(data, 'ff'.repeat(16))).toThrow(mismatch)
})

test('encrypts under a new IV each time', () => {
  const secrets = Array.from({ length: 200 }, () => encryptCardSecret('242580FFFFFFFFFF', KEY))

  expect(new Set(secrets.map(({ iv }) => iv)).size).toBe(secrets.length)
  for (const { iv, data } of secrets) {
    const bytes = Buffer.from(data, 'base64')
    const decipher = createDecipheriv('aes-128-gcm', Buffer.from(KEY, 'hex'), Buffer.from(iv, 'base64'))
    decipher.setAuthTag(bytes.subarray(-16))
    expect(Buffer.concat([decipher.update(bytes.subarray(0, -16)), decipher.final()]).toString()).toBe(
      '242580FFFFFFFFFF',
    )
  }
})
