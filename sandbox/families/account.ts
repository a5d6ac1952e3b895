/*
 * Runs the account side of the app: signing in, registration, forgotten passwords, settings,
 * sessions and the identity check. A session moves through stages, from "activation", "login-tfa"
 * or "reset-tfa" towards "signed-in" or "reset-open", and the handlers made with during serve a
 * session in their own stage. Mailed codes are kept as secrets under a kind, and failures are
 * counted under the name of an action, so the handlers that share a kind or a name must spell it
 * alike. Checks come before changes, because a refusal is thrown and what was changed by then
 * stays changed.
 */
import { randomBytes } from 'node:crypto'

import type { User, World } from '../state.ts'
import { countAttempt, forgetAttempts, refuseLockedOut } from '../attempts.ts'
import { checkAuthenticator, checkIfOn, newSecret } from '../authenticator.ts'
import { during, type Family, open, signedIn, type Visit } from '../endpoints.ts'
import { flag, nullable, number, oneOf, optional, sixDigits, text } from '../fields.ts'
import { loginProof } from '../loginProof.ts'
import { findSecret, forgetSecrets, keepSecret, sendCode, sendMail } from '../mail.ts'
import { isRecord } from '../merge.ts'
import { checkNewPassword } from '../passwords.ts'
import { isOpen } from '../payments.ts'
import { Refusal } from '../refusal.ts'
import { endSessions, enterStage, openSession } from '../sessions.ts'
import { findUser, nextNumber, timeText } from '../state.ts'
import { holdsAnything } from '../totals.ts'
import { addUser, removeUser } from '../users.ts'

const MINUTE = 60_000
const languages = ['en', 'de', 'es', 'fr', 'it', 'ja', 'pt-BR', 'ru']
const currencies = ['USD', 'EUR', 'GBP', 'BTC', 'ETH']

const byEmail = (world: World, email: string): User | undefined =>
  world.users.find((user) => user.email.toLowerCase() === email.toLowerCase())

const isEmail = (email: string): boolean => /^[^\s@]+@[^\s@]+\.[^\s@]+$/.test(email)

/**
 * As many bytes as characters give twice the hex digits needed; the cut then also works for odd
 * lengths.
 */
const random = (length: number): string => randomBytes(length).toString('hex').slice(0, length)

const seconds = (ms: number): number => Math.floor(ms / 1000)

// ---- Signing in

/** The last steps of every way to sign in. */
function signIn(visit: Visit, user: User): void {
  if (user.disabled) throw new Refusal('user_disabled')
  if (!user.activated) {
    // A code that is still there is left alone, so signing in repeatedly does not send a new mail
    // each time.
    if (!findSecret(visit.world, user, 'activation')) sendCode(visit.world, user, 'activation', 30)
    // The stage is entered before the refusal is thrown. The refusal tells the app which step
    // follows, and that step needs the session to be in this stage already.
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
    // The request has to carry the proof that belongs to its address and password, split between
    // the field k and a header; a missing header is compared as "0". This is checked before the
    // user is looked up, so a wrong proof counts as no failed attempt.
    const proof = loginProof(email, password, proofSeed)
    if (k !== proof.k || (headers['x-mreq-id'] ?? '0') !== proof.header) throw new Refusal('bad_request')

    const user = byEmail(world, email)
    // A request with a captcha token skips the lockout, but a wrong password is still counted
    // below.
    if (user && !captcha_token) refuseLockedOut(user, 'login')
    if (!user) throw new Refusal('invalid_credentials_email')
    if (user.password !== password) {
      countAttempt(world, user, 'login')
      throw new Refusal('invalid_credentials_password')
    }
    // Must come before signIn, which throws when activation or a second factor is still due. The
    // password was right in those cases too, and the counter would otherwise remain.
    forgetAttempts(world, user, 'login')
    signIn(visit, user)
  },
)

/** The address in an identity token: "google-ben", "google-ben@example.com", or a JSON web token. */
function readIdentity(token: string, provider: string): string {
  // Text without the provider's prefix, or with nothing after it, leaves no name and is read as a
  // web token instead.
  const name = token.startsWith(`${provider}-`) ? token.slice(provider.length + 1) : ''
  if (name) return name.includes('@') ? name : `${name}@example.com`
  try {
    // The claims are the middle one of the token's parts. If they are not readable JSON, parsing
    // throws and the refusal at the end follows.
    const claims: unknown = JSON.parse(Buffer.from(token.split('.')[1] ?? '', 'base64url').toString())
    if (isRecord(claims) && typeof claims.email === 'string' && isEmail(claims.email)) return claims.email
  } catch {
    // Refused below, like any other text.
  }
  throw new Refusal('bad_request', { message: 'The identity token is unreadable.' })
}

const social = { id_token: text, remember_me: flag, referral_code: optional(nullable(text)) }

/**
 * Google and Apple both end here, so accounts made through either carry the google flag. An
 * account with that address but without the flag is refused and not linked. A new address gets an
 * account that is activated from the start, so no code is mailed.
 */
function signInWith(visit: Visit, email: string): void {
  const user = byEmail(visit.world, email)
  if (user && !user.google) throw new Refusal('social_account_email_already_exists')
  signIn(visit, user ?? addUser(visit.world, email, { activated: true, google: true }))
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
  (visit, { email, password, language }) => {
    const { world } = visit
    const former = byEmail(world, email)
    // An address whose registration was not completed may register again; an activated one may
    // not.
    if (former?.activated) throw new Refusal('email_already_exists', { field: 'email' })
    if (!isEmail(email)) throw new Refusal('invalid_email_format', { field: 'email' })
    checkNewPassword(password, email)
    // The unfinished account goes after the last check, so a refused password or address leaves it
    // as it was.
    if (former) removeUser(world, former)
    // An unknown language falls back to English here, while change-settings refuses it.
    const user = addUser(world, email, { password, lang: languages.includes(language) ? language : 'en' })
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
    // The lockout is checked before the code, so during a lockout even the right code is refused.
    refuseLockedOut(user, 'activation')
    const secret = findSecret(world, user, 'activation')
    if (!secret) throw new Refusal('user_activation_expired_token')
    if (secret.value !== token) {
      countAttempt(world, user, 'activation')
      throw new Refusal('user_activation_invalid_token')
    }
    forgetAttempts(world, user, 'activation')
    // The code is used up once it has served.
    forgetSecrets(world, user, 'activation')
    user.activated = true
    if (tid !== undefined) user.tid = tid
    // The session is signed in directly; the user need not send the password again.
    enterStage(call, user, 'signed-in')
  },
)

/**
 * Makes the step that checks an authenticator code, for signing in and for resetting a password.
 * The two differ in the stage they serve and the one they lead to.
 */
const authenticatorStep = (stage: 'login-tfa' | 'reset-tfa', next: 'signed-in' | 'reset-open') =>
  during(stage, 'tfa_process_expired', { token: sixDigits }, (call, { token }) => {
    // The limit counts from session.since; a process exactly 15 minutes old still passes.
    if (call.world.now - call.session.since > 15 * MINUTE) throw new Refusal('tfa_process_expired')
    // A refused code throws, so the session stays in its stage and another code can be tried.
    checkAuthenticator(call.world, call.user, token)
    enterStage(call, call.user, next)
  })

// ---- Forgotten passwords

const requestReset = open({ email: text, captcha_token: nullable(text) }, ({ world, origin }, { email }) => {
  const user = byEmail(world, email)
  // An unknown address gets the same empty answer as a known one; the difference is that no mail
  // is sent.
  if (!user) return
  const token = random(16)
  keepSecret(world, user, 'password-reset', token, 60)
  // The inner address has a query of its own. Encoded, its "?" and "=" belong to the value of "to"
  // and do not mix with the outer query.
  const link = `${origin}/_resolve?to=${encodeURIComponent(`/reset-password/?token=${token}`)}`
  sendMail(world, user.email, 'password-reset', { token, link })
})

const verifyReset = open({ token: text }, (visit, { token }) => {
  const { world } = visit
  // The visitor is not known yet, so the token is searched among the secrets of all users. Reading
  // the list directly also lets an outdated token be told apart from an unknown one below.
  const secret = world.secrets.find(({ kind, value }) => kind === 'password-reset' && value === token)
  const user = world.users.find(({ id }) => id === secret?.user)
  if (!secret || !user) throw new Refusal('password_reset_invalid_token')
  if (secret.until <= world.now) throw new Refusal('password_reset_expired_token')
  // With an authenticator, the mailed token alone does not open the reset; authenticatorStep leads
  // on to "reset-open". The token itself stays valid until a new password is set.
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
    // Throws for an unsuitable password, which leaves the token and the stage in place for another
    // try.
    checkNewPassword(password, user.email)
    user.password = password
    forgetSecrets(world, user, 'password-reset')
    // Ends the session that made the reset as well, so the user has to sign in with the new
    // password.
    endSessions(world, (session) => session.user === user.id)
  },
)

// ---- The account

const accountRecord = (user: User) => ({
  id: user.id,
  email: user.email,
  name: user.name,
  country: user.country,
  ip: user.ip,
  tfa: user.tfa,
  verification: user.verification,
  document_expiry: user.document_expiry,
  registered: seconds(Date.parse(user.registered)),
  account_type: user.account_type,
  lang: user.lang,
  intercom_signature: `sig-${user.id}`,
  intercom_ios_signature: `sig-ios-${user.id}`,
  intercom_android_signature: `sig-android-${user.id}`,
  interest_account_corporate: user.account_type === 'corporate',
  sumsub_enabled: true,
})

const deleteAccount = signedIn({}, ({ world, user }) => {
  refuseLockedOut(user, 'delete')
  // A refused deletion counts as an attempt, so asking again and again with a balance leads to the
  // lockout. The function throws, so removeUser is not reached after it.
  const refuse = (code: string) => {
    countAttempt(world, user, 'delete')
    throw new Refusal(code)
  }
  if (holdsAnything(world.terms, user)) refuse('delete_account_non_zero_balance')
  if (user.payments.some(isOpen)) refuse('delete_account_pending_transaction')
  removeUser(world, user)
})

const changePassword = signedIn(
  { current_password: text, new_password: text, token: optional(sixDigits) },
  ({ world, user }, { current_password, new_password, token }) => {
    refuseLockedOut(user, 'change_password')
    // Only a wrong current password is counted; an unsuitable new one is refused without touching
    // the counter.
    if (user.password !== current_password) {
      countAttempt(world, user, 'change_password')
      throw new Refusal('invalid_credentials_password', { field: 'current_password' })
    }
    checkNewPassword(new_password, user.email, 'new_password')
    // Stands directly before the write, so a refused authenticator code leaves the old password
    // valid.
    checkIfOn(world, user, token)
    user.password = new_password
  },
)

const changeEmail = signedIn({ email: text }, ({ world, user }, { email }) => {
  // A null password marks an account that signs in through a provider.
  if (user.password === null) throw new Refusal('social_account_email_change_not_supported')
  refuseLockedOut(user, 'change_email')
  // Counts the request itself, even if the address is then refused. "change_email" counts
  // requests, while "email_changes" counts completed changes and is raised in confirmEmail.
  countAttempt(world, user, 'change_email')
  refuseLockedOut(user, 'email_changes')
  if (!isEmail(email)) throw new Refusal('invalid_email_format', { field: 'email' })
  if (/@mailinator\.com$/i.test(email)) throw new Refusal('unsupported_email_provider', { field: 'email' })
  if (byEmail(world, email)) throw new Refusal('email_already_exists', { field: 'email' })
  sendCode(world, user, 'change-email-current', 30)
  // The new address is stored as the purpose of the secret, since the confirming request brings
  // codes but no address.
  sendCode(world, user, 'change-email-new', 30, { to: email, purpose: email })
})

const confirmEmail = signedIn(
  { previous_email_code: sixDigits, new_email_code: sixDigits, token: optional(sixDigits) },
  ({ world, user }, { previous_email_code, new_email_code, token }) => {
    const current = findSecret(world, user, 'change-email-current')
    const next = findSecret(world, user, 'change-email-new')
    // Both codes must still be there; if one is gone, the change has to be requested again.
    if (!current || !next) throw new Refusal('change_email_code_expired')
    refuseLockedOut(user, 'change_email_confirm')
    // Throws at the first code that does not fit, so a request with two wrong codes adds one
    // failure, not two.
    const check = (fits: boolean, field: string, code: string) => {
      if (fits) return
      countAttempt(world, user, 'change_email_confirm')
      throw new Refusal(code, { field })
    }
    check(current.value === previous_email_code, 'previous_email_code', 'change_email_current_code_invalid')
    check(next.value === new_email_code, 'new_email_code', 'change_email_new_code_invalid')
    // Somebody may have taken the address since the codes were mailed.
    if (byEmail(world, next.purpose)) throw new Refusal('email_already_exists')
    // A refused authenticator code leaves both mailed codes in place, so the same request can be
    // repeated with a new one.
    checkIfOn(world, user, token)
    user.email = next.purpose
    // 72 × 60 × 60000 ms: withdrawals are held for three days after the address changes.
    user.withdrawals.hold_until = timeText(world.now + 72 * 60 * MINUTE)
    forgetSecrets(world, user, 'change-email-current')
    forgetSecrets(world, user, 'change-email-new')
    // Counts a change that succeeded; changeEmail checks this counter before it mails new codes.
    countAttempt(world, user, 'email_changes')
  },
)

// ---- Settings

const initializeAuthenticator = signedIn({}, ({ user }) => {
  if (user.tfa === 'totp') throw new Refusal('tfa_already_enabled')
  // The existing secret is handed out and nothing is changed, so a repeated call gives the same
  // one. The authenticator stays off until the enable step has received a matching code.
  const secret = user.totp_secret
  return {
    totp_secret_key: secret,
    totp_provisioning_url: `otpauth://totp/Velmo:${encodeURIComponent(user.email)}?secret=${secret}&issuer=Velmo`,
  }
})

/**
 * Makes both switches. Turning it on needs a code as well, which shows that the user's device has
 * taken over the secret.
 */
const switchAuthenticator = (to: User['tfa'], refusal: string) =>
  signedIn({ token: sixDigits }, ({ world, user }, { token }) => {
    if (user.tfa === to) throw new Refusal(refusal)
    checkAuthenticator(world, user, token)
    user.tfa = to
    // Whoever turns it on again starts with a secret that no lost phone knows.
    if (to === 'disabled') user.totp_secret = newSecret()
  })

const addPushToken = signedIn(
  { token: text, type: oneOf('android'), device: text },
  ({ world, user, session }, record) => {
    const isSame = ({ token }: { token: string }) => token === record.token
    // Refuses a token that this user already has. A token known from another user is no error: it
    // is moved over by the loops below.
    if (user.push_tokens.some(isSame)) throw new Refusal('push_token_already_exists')
    for (const other of world.users) other.push_tokens = other.push_tokens.filter((one) => !isSame(one))
    // Sessions keep the bare token and users the whole record, so both places have to be cleared
    // and filled together.
    for (const other of world.sessions)
      other.pushTokens = other.pushTokens.filter((one) => one !== record.token)
    user.push_tokens.push(record)
    session.pushTokens.push(record.token)
  },
)

const mobileInfo = {
  appsflyer_id: text,
  app_id: text,
  os_name: text,
  os_version: text,
  device_name: text,
  device_brand: text,
  device_model: text,
  att_status: oneOf(0, 1, 2, 3),
  ma_id: nullable(text),
}

// ---- Sessions

const activeSessions = signedIn({}, ({ world, user, session }) => ({
  sessions: world.sessions
    .filter((one) => one.user === user.id && one.stage === 'signed-in')
    .sort((a, b) => Number(b === session) - Number(a === session) || b.lastSeen - a.lastSeen)
    .map((one) => ({
      id: one.name,
      os: one.os,
      browser: one.browser,
      ip: one.ip,
      country: one.country,
      last_seen: seconds(one.lastSeen),
      is_current: one === session,
    })),
}))

const terminateSession = signedIn({ id: text }, ({ world, user, session }, { id }) => {
  // The id that clients see is the session's name, as activeSessions sends it. The search is
  // limited to the user's own sessions, so a name from another account is not found.
  const found = world.sessions.find((one) => one.user === user.id && one.name === id)
  if (!found) throw new Refusal('object_doesnt_exists')
  // The session that asks is ended through logout instead.
  if (found === session) throw new Refusal('current_session')
  endSessions(world, (one) => one === found)
})

export const account: Family = {
  base: '/api/account',
  wrapped: false,
  // Prepares a new world: one user with an activation code waiting, another with a session on a
  // second device. A user who is absent from the world is skipped.
  start(world) {
    const cara = findUser(world, 'cara@example.com')
    if (cara) sendCode(world, cara, 'activation', 30, { code: '730518' })
    const iris = findUser(world, 'iris@example.com')
    // A fixed time, used for both the beginning and the last sight of that session.
    const seen = Date.parse('2026-03-04T14:30:00Z')
    if (iris)
      openSession(world, iris, 'signed-in', {
        os: 'Windows 11',
        browser: 'Firefox',
        ip: '198.51.100.4',
        country: 'PR',
        since: seen,
        lastSeen: seen,
      })
  },
  // A counter of failures has run out.
  ended: {
    // The member reads like "attempts.login"; the part after the dot is the name of the counter.
    attempts: (world, user, wait) => forgetAttempts(world, user, wait.member.split('.')[1] ?? ''),
  },
  decide: {
    identity(_world, user, approve) {
      user.verification = approve ? 'verified' : 'rejected'
      if (approve) user.document_expiry = null
      // Reports success in either case: an identity can be decided at any time, even if nothing
      // was waiting.
      return true
    },
  },
  endpoints: {
    'POST login': login,
    'POST login/tfa': authenticatorStep('login-tfa', 'signed-in'),
    'POST login/google': open(social, (visit, { id_token }) =>
      signInWith(visit, readIdentity(id_token, 'google')),
    ),
    'POST login/apple/init': open({}, ({ world }) => {
      const challenge = `ch_${random(12)}`
      // The value is the moment at which the challenge runs out, 15 minutes from now.
      world.challenges.set(challenge, world.now + 15 * MINUTE)
      return { nonce: random(10), challenge_id: challenge }
    }),
    'POST login/apple': open({ ...social, challenge_id: text }, (visit, { id_token, challenge_id }) => {
      const email = readIdentity(id_token, 'apple')
      // An unknown challenge counts as one that ran out at 0, so it gets the same refusal as an
      // expired one.
      const until = visit.world.challenges.get(challenge_id) ?? 0
      if (until <= visit.world.now)
        throw new Refusal('bad_request', { message: 'The challenge has expired.' })
      // Removed before signInWith, which may throw: a challenge serves one try. An unreadable
      // identity token is refused earlier and does not use it up.
      visit.world.challenges.delete(challenge_id)
      signInWith(visit, email)
    }),
    'POST register': register,
    'POST activate': activate,
    'POST activate/resend-token': during('activation', 'not_authenticated', {}, ({ world, user }) => {
      refuseLockedOut(user, 'resend')
      // Every resend is counted, not just failures, which limits how many mails can be requested.
      countAttempt(world, user, 'resend')
      sendCode(world, user, 'activation', 30)
    }),
    'POST reset-password/request': requestReset,
    'POST reset-password/verify': verifyReset,
    'POST reset-password/tfa': authenticatorStep('reset-tfa', 'reset-open'),
    'POST reset-password/set-new': setNewPassword,

    'GET next/initialize': signedIn({}, ({ user }) => accountRecord(user)),
    'GET logout': signedIn({}, ({ world, session }) => endSessions(world, (one) => one === session)),
    'POST delete': deleteAccount,
    'POST change-password': changePassword,
    'POST change-email': changeEmail,
    'POST change-email/confirm': confirmEmail,
    'POST settings/tfa/totp/initialize': initializeAuthenticator,
    'POST settings/tfa/totp/enable': switchAuthenticator('totp', 'tfa_already_enabled'),
    'POST settings/tfa/totp/disable': switchAuthenticator('disabled', 'tfa_already_disabled'),
    'POST change-default-currency': signedIn({ default_currency: text }, ({ user }, { default_currency }) => {
      // The code from the list is stored, not the text that was sent: "eur" becomes "EUR".
      const currency = currencies.find((code) => code === default_currency.toUpperCase())
      if (!currency) throw new Refusal('unknown_currency', { params: { currency: default_currency } })
      user.display_currency = currency
    }),
    'POST change-settings': signedIn({ language: text }, ({ user }, { language }) => {
      if (!languages.includes(language)) throw new Refusal('invalid_language')
      user.lang = language
    }),
    'POST verification/sumsub/initialize': signedIn({}, ({ world, user, origin }) => {
      // Numbered in a series for each user, so a new call gives a new token. Earlier tokens stay
      // in the map and go on leading to the same user.
      const token = `idt_${user.id}_${nextNumber(world, `identity of ${user.id}`)}`
      world.identityTokens.set(token, user.id)
      return { url: `${origin}/sandbox/pages/identity`, access_token: token }
    }),
    'POST push-token': addPushToken,
    'POST mobile-info': signedIn(mobileInfo, ({ user }, record) => {
      // Replaces the whole record, so nothing of the device reported before remains.
      user.mobile_info = record
    }),
    'GET active-sessions': activeSessions,
    'POST active-sessions/terminate': terminateSession,
    'POST active-sessions/terminate-all': signedIn({}, ({ world, user, session }) =>
      endSessions(world, (one) => one.user === user.id && one !== session),
    ),
  },
}
