/*
 * Takes a visitor from nobody to a signed-in user by password, identity token, registration or
 * password reset. The steps share a session whose stage says what may come next: activation and
 * login-tfa lead to signed-in, while reset-tfa leads to reset-open, where a new password can be
 * set. The stage is stored even when a request ends in a refusal such as tfa_required, and the
 * client continues from there. Wrong passwords and codes are counted on the user.
 */
import { randomBytes } from 'node:crypto'

import { countAttempt, forgetAttempts, refuseLockedOut } from './attempts.ts'
import { checkAuthenticator } from './authenticator.ts'
import { loginProof } from './loginProof.ts'
import { checkNewPassword } from './passwords.ts'
import { endSessions, enterStage } from './sessions.ts'
import { addUser, isEmail, languages, removeUser, userByEmail } from './users.ts'
import { during, type Endpoint, open, type Visit } from '../machinery/endpoints.ts'
import { flag, nullable, number, optional, sixDigits, text } from '../machinery/fields.ts'
import { isRecord } from '../machinery/merge.ts'
import { Refusal } from '../machinery/refusal.ts'
import { noteInvitation, withdrawInvitation } from '../referrals/invitations.ts'
import { MINUTE } from '../world/durations.ts'
import { findSecret, forgetSecrets, keepSecret, sendCode, sendMail } from '../world/mail.ts'
import type { User } from '../world/state.ts'

/**
 * Each byte gives two hex digits, so the text is cut to length: random(16) has 16 digits, from 8
 * of the bytes.
 */
const random = (length: number): string => randomBytes(length).toString('hex').slice(0, length)

/** The last steps of every way to sign in. */
function signIn(visit: Visit, user: User): void {
  // Stands first, so a disabled user gets neither a code nor a session.
  if (user.disabled) throw new Refusal('user_disabled')
  if (!user.activated) {
    // A code that is still kept stays valid; signing in again doesn't send another.
    if (!findSecret(visit.world, user, 'activation')) sendCode(visit.world, user, 'activation', 30)
    enterStage(visit, user, 'activation')
    throw new Refusal('user_not_activated')
  }
  if (user.tfa === 'totp') {
    enterStage(visit, user, 'login-tfa')
    throw new Refusal('tfa_required')
  }
  enterStage(visit, user, 'signed-in')
}

const login = open(
  { email: text, password: text, remember_me: flag, k: number, captcha_token: nullable(text) },
  (visit, { email, password, k, captcha_token }) => {
    const { world, headers, proofSeed } = visit
    const proof = loginProof(email, password, proofSeed)
    // An absent header counts as "0", matching loginProof. A wrong proof ends here, before any
    // attempt is counted.
    if (k !== proof.k || (headers['x-mreq-id'] ?? '0') !== proof.header) throw new Refusal('bad_request')

    const user = userByEmail(world, email)
    // After three failures a login needs a captcha token; null or an empty text counts as none.
    if (user && !captcha_token) refuseLockedOut(user, 'login')
    if (!user) throw new Refusal('invalid_credentials_email')
    if (user.password !== password) {
      countAttempt(world, user, 'login')
      throw new Refusal('invalid_credentials_password')
    }
    forgetAttempts(world, user, 'login')
    signIn(visit, user)
  },
)

/** The address in an identity token: "google-ben", "google-ben@example.com", or a JSON web token. */
function readIdentity(token: string, provider: string): string {
  // For google, "google-ben" leaves "ben", while "apple-ben" leaves nothing and is then tried as a
  // web token.
  const name = token.startsWith(`${provider}-`) ? token.slice(provider.length + 1) : ''
  if (name) return name.includes('@') ? name : `${name}@example.com`
  try {
    const claims: unknown = JSON.parse(Buffer.from(token.split('.')[1] ?? '', 'base64url').toString())
    if (isRecord(claims) && typeof claims.email === 'string' && isEmail(claims.email)) return claims.email
  } catch {
    // Refused below, like any other text.
  }
  throw new Refusal('bad_request', { message: 'The identity token is unreadable.' })
}

const social = { id_token: text, remember_me: flag, referral_code: optional(nullable(text)) }

/**
 * Signs in a known user or creates one. The google flag is set for Apple sign-ins too, so either
 * provider opens an account made through the other, while an account without the flag is refused.
 * New users start activated and skip the mailed code; an invitation is noted for them alone.
 */
function signInWith(visit: Visit, email: string, referralCode: string | null | undefined): void {
  const known = userByEmail(visit.world, email)
  if (known && !known.google) throw new Refusal('social_account_email_already_exists')
  const user = known ?? addUser(visit.world, email, { activated: true, google: true })
  if (!known) noteInvitation(visit.world, user, referralCode)
  signIn(visit, user)
}

const register = open(
  {
    email: text,
    password: text,
    subscribe: flag,
    language: text,
    captcha_token: nullable(text),
    referral_code: nullable(text),
  },
  (visit, { email, password, language, referral_code }) => {
    const { world } = visit
    const former = userByEmail(world, email)
    // An address whose user never activated may register again.
    if (former?.activated) throw new Refusal('email_already_exists', { field: 'email' })
    if (!isEmail(email)) throw new Refusal('invalid_email_format', { field: 'email' })
    checkNewPassword(password, email)
    // The former user goes after all checks have passed, so a refused registration leaves that
    // user in place.
    if (former) {
      withdrawInvitation(world, former)
      removeUser(world, former)
    }
    const user = addUser(world, email, { password, lang: languages.includes(language) ? language : 'en' })
    noteInvitation(world, user, referral_code)
    sendCode(world, user, 'activation', 30)
    enterStage(visit, user, 'activation')
  },
)

const activate = during(
  'activation',
  'user_activation_expired_token',
  { token: sixDigits, tid: optional(text) },
  (call, { token, tid }) => {
    const { world, user } = call
    refuseLockedOut(user, 'activation')
    const secret = findSecret(world, user, 'activation')
    // A code that is gone isn't counted as a failed attempt.
    if (!secret) throw new Refusal('user_activation_expired_token')
    if (secret.value !== token) {
      countAttempt(world, user, 'activation')
      throw new Refusal('user_activation_invalid_token')
    }
    forgetAttempts(world, user, 'activation')
    forgetSecrets(world, user, 'activation')
    user.activated = true
    if (tid !== undefined) user.tid = tid
    enterStage(call, user, 'signed-in')
  },
)

/**
 * Builds the authenticator step for login and for password reset, which differ in the stage they
 * need and the one they open.
 */
const authenticatorStep = (stage: 'login-tfa' | 'reset-tfa', next: 'signed-in' | 'reset-open') =>
  during(stage, 'tfa_process_expired', { token: sixDigits }, (call, { token }) => {
    // The time runs from when the stage was entered, as enterStage opens a session with a new
    // since; exactly 15 minutes still pass.
    if (call.world.now - call.session.since > 15 * MINUTE) throw new Refusal('tfa_process_expired')
    checkAuthenticator(call.world, call.user, token)
    enterStage(call, call.user, next)
  })

const requestReset = open({ email: text, captcha_token: nullable(text) }, ({ world, origin }, { email }) => {
  const user = userByEmail(world, email)
  // An unknown address gets the same empty answer as a known one, but no mail.
  if (!user) return
  const token = random(16)
  keepSecret(world, user, 'password-reset', token, 60)
  // The inner path is encoded as a whole, so its own ? and = stay inside the to parameter.
  const link = `${origin}/_resolve?to=${encodeURIComponent(`/reset-password/?token=${token}`)}`
  sendMail(world, user.email, 'password-reset', { token, link })
})

const verifyReset = open({ token: text }, (visit, { token }) => {
  const { world } = visit
  // Searches the secrets of all users, because the token is what tells who the visitor is. It
  // isn't used up here; setNewPassword forgets it.
  const secret = world.secrets.find(({ kind, value }) => kind === 'password-reset' && value === token)
  const user = world.users.find(({ id }) => id === secret?.user)
  if (!secret || !user) throw new Refusal('password_reset_invalid_token')
  if (secret.until <= world.now) throw new Refusal('password_reset_expired_token')
  if (user.tfa === 'totp') {
    enterStage(visit, user, 'reset-tfa')
    throw new Refusal('tfa_required')
  }
  enterStage(visit, user, 'reset-open')
})

const setNewPassword = during(
  'reset-open',
  'password_rest_process_expired',
  { password: text },
  ({ world, user }, { password }) => {
    // Checked first, so after an unfit password the visitor can try another in the same stage.
    checkNewPassword(password, user.email)
    user.password = password
    forgetSecrets(world, user, 'password-reset')
    // This includes the reset session itself, so the user has to log in with the new password.
    endSessions(world, (session) => session.user === user.id)
  },
)

/** The ways in, from nobody to a signed-in user. */
export const signInEndpoints: Record<string, Endpoint> = {
  'POST login': login,
  'POST login/tfa': authenticatorStep('login-tfa', 'signed-in'),
  'POST login/google': open(social, (visit, { id_token, referral_code }) =>
    signInWith(visit, readIdentity(id_token, 'google'), referral_code),
  ),
  'POST login/apple/init': open({}, ({ world }) => {
    const challenge = `ch_${random(12)}`
    world.challenges.set(challenge, world.now + 15 * MINUTE)
    return { nonce: random(10), challenge_id: challenge }
  }),
  'POST login/apple': open(
    { ...social, challenge_id: text },
    (visit, { id_token, challenge_id, referral_code }) => {
      const email = readIdentity(id_token, 'apple')
      // An unknown challenge gets 0 and is refused as expired.
      const until = visit.world.challenges.get(challenge_id) ?? 0
      if (until <= visit.world.now)
        throw new Refusal('bad_request', { message: 'The challenge has expired.' })
      // Deleted before signing in, so a challenge works once even if signInWith refuses.
      visit.world.challenges.delete(challenge_id)
      signInWith(visit, email, referral_code)
    },
  ),
  'POST register': register,
  'POST activate': activate,
  'POST activate/resend-token': during('activation', 'not_authenticated', {}, ({ world, user }) => {
    refuseLockedOut(user, 'resend')
    // Each resend counts: five are sent, the sixth is refused.
    countAttempt(world, user, 'resend')
    sendCode(world, user, 'activation', 30)
  }),
  'POST reset-password/request': requestReset,
  'POST reset-password/verify': verifyReset,
  'POST reset-password/tfa': authenticatorStep('reset-tfa', 'reset-open'),
  'POST reset-password/set-new': setNewPassword,
}
