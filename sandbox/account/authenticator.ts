import { createHmac, randomBytes } from 'node:crypto'

import { countAttempt, forgetAttempts, refuseLockedOut } from './attempts.ts'
import { Refusal } from '../machinery/refusal.ts'
import type { User, World } from '../world/state.ts'

const LETTERS = 'ABCDEFGHIJKLMNOPQRSTUVWXYZ234567'
const STEP = 30

export const newSecret = (): string =>
  Array.from(randomBytes(16), (byte) => LETTERS.charAt(byte % LETTERS.length)).join('')

function decode(secret: string): Buffer {
  const bits = [...secret].map((letter) => LETTERS.indexOf(letter).toString(2).padStart(5, '0')).join('')
  return Buffer.from((bits.match(/.{8}/g) ?? []).map((byte) => parseInt(byte, 2)))
}

/** The code of one time step (RFC 6238: SHA-1, 30 seconds, six digits). */
export function codeOf(secret: string, step: number): string {
  const counter = Buffer.alloc(8)
  counter.writeBigUInt64BE(BigInt(step))
  const hash = createHmac('sha1', decode(secret)).update(counter).digest()
  const offset = hash.readUInt8(hash.length - 1) & 15
  return String((hash.readUInt32BE(offset) & 0x7fffffff) % 1_000_000).padStart(6, '0')
}

/** Follows the machine's clock, so that any authenticator app works. */
const presentStep = (): number => Math.floor(Date.now() / 1000 / STEP)

const key = (user: User, step: number): string => `${user.id}:${user.totp_secret}:${step}`

/** Accepts the codes of the last, the present and the next step, each once. */
export function checkAuthenticator(world: World, user: User, token: string): void {
  refuseLockedOut(user, 'tfa')
  const step = presentStep()
  const fitting = [step, step + 1, step - 1].filter((one) => codeOf(user.totp_secret, one) === token)
  const unused = fitting.find((one) => !world.usedCodes.has(key(user, one)))
  if (unused === undefined) {
    if (fitting.length) throw new Refusal('tfa_token_already_used')
    countAttempt(world, user, 'tfa')
    throw new Refusal('tfa_invalid_token')
  }
  world.usedCodes.add(key(user, unused))
  forgetAttempts(world, user, 'tfa')
}

/** Asks for a code where the user's authenticator is on. */
export function checkIfOn(world: World, user: User, token: string | undefined): void {
  if (user.tfa === 'totp') checkAuthenticator(world, user, token ?? '')
}

/** Seconds that it may take to enter a code. */
const TIME_TO_ENTER = 15

/** A code that is accepted now, with its seconds; waits for the next step when all are used or about to expire. */
export async function freshCode(world: World, user: User): Promise<{ code: string; valid_for: number }> {
  for (;;) {
    const step = presentStep()
    const now = Date.now() / 1000
    const secondsOf = (one: number) => Math.floor((one + 2) * STEP - now)
    const unused = [step, step + 1, step - 1].find(
      (one) => !world.usedCodes.has(key(user, one)) && secondsOf(one) >= TIME_TO_ENTER,
    )
    if (unused !== undefined) return { code: codeOf(user.totp_secret, unused), valid_for: secondsOf(unused) }
    await new Promise((resolve) => setTimeout(resolve, ((step + 1) * STEP - now) * 1000 + 5))
  }
}
