/*
 * Answers the requests under /api/account: profile, deletion, password and email changes,
 * authenticator, settings, push tokens and sessions, with the sign-in endpoints merged in.
 * Handlers made with signedIn get the world, the user and the session, change these objects
 * directly and refuse by throwing a Refusal. Checks therefore come before the changes they guard,
 * as nothing here undoes a write when a later step throws. Changing an email takes two requests,
 * linked by two mailed codes.
 */
import { countAttempt, forgetAttempts, refuseLockedOut } from './attempts.ts'
import { checkAuthenticator, checkIfOn, newSecret } from './authenticator.ts'
import { checkNewPassword } from './passwords.ts'
import { endSessions, openSession } from './sessions.ts'
import { signInEndpoints } from './signIn.ts'
import { isEmail, languages, removeUser, userByEmail } from './users.ts'
import { admitToCards } from '../cards/applications.ts'
import { isOpen } from '../finance/payments.ts'
import { type Family, signedIn } from '../machinery/endpoints.ts'
import { nullable, oneOf, optional, sixDigits, text } from '../machinery/fields.ts'
import { Refusal } from '../machinery/refusal.ts'
import { holdsAnything } from '../statistics/totals.ts'
import { HOUR } from '../world/durations.ts'
import { findSecret, forgetSecrets, sendCode } from '../world/mail.ts'
import type { User } from '../world/state.ts'
import { findUser, nextNumber, timeText } from '../world/state.ts'

const currencies = ['USD', 'EUR', 'GBP', 'BTC', 'ETH']

const seconds = (ms: number): number => Math.floor(ms / 1000)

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
  // Counts before throwing, so after five refused deletions the sixth is locked out; each count
  // restarts the 60 seconds. As refuse always throws, the removal is reached when neither
  // condition holds.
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
    // An account whose password is null can't get past this, as no text equals null.
    if (user.password !== current_password) {
      countAttempt(world, user, 'change_password')
      throw new Refusal('invalid_credentials_password', { field: 'current_password' })
    }
    // Comes before the authenticator check, which uses up the code it accepts; an unfit new
    // password costs no code.
    checkNewPassword(new_password, user.email, 'new_password')
    checkIfOn(world, user, token)
    user.password = new_password
  },
)

const changeEmail = signedIn({ email: text }, ({ world, user }, { email }) => {
  if (user.password === null) throw new Refusal('social_account_email_change_not_supported')
  refuseLockedOut(user, 'change_email')
  // Counts every request that gets here, not just failures: five pass, and the sixth is refused.
  countAttempt(world, user, 'change_email')
  // This counter grows in confirmEmail, once per completed change; two of them block further
  // requests for 24 hours.
  refuseLockedOut(user, 'email_changes')
  if (!isEmail(email)) throw new Refusal('invalid_email_format', { field: 'email' })
  if (/@mailinator\.com$/i.test(email)) throw new Refusal('unsupported_email_provider', { field: 'email' })
  if (userByEmail(world, email)) throw new Refusal('email_already_exists', { field: 'email' })
  sendCode(world, user, 'change-email-current', 30)
  // The purpose holds the new address, which confirmEmail reads back; user.email stays unchanged
  // until then.
  sendCode(world, user, 'change-email-new', 30, { to: email, purpose: email })
})

const confirmEmail = signedIn(
  { previous_email_code: sixDigits, new_email_code: sixDigits, token: optional(sixDigits) },
  ({ world, user }, { previous_email_code, new_email_code, token }) => {
    const current = findSecret(world, user, 'change-email-current')
    const next = findSecret(world, user, 'change-email-new')
    if (!current || !next) throw new Refusal('change_email_code_expired')
    refuseLockedOut(user, 'change_email_confirm')
    // The first mismatch throws, so a request with both codes wrong adds one attempt and names
    // previous_email_code.
    const check = (fits: boolean, field: string, code: string) => {
      if (fits) return
      countAttempt(world, user, 'change_email_confirm')
      throw new Refusal(code, { field })
    }
    check(current.value === previous_email_code, 'previous_email_code', 'change_email_current_code_invalid')
    check(next.value === new_email_code, 'new_email_code', 'change_email_new_code_invalid')
    // Somebody may have taken the address since the codes were mailed.
    if (userByEmail(world, next.purpose)) throw new Refusal('email_already_exists')
    // Last of the checks, so that a wrong mailed code or a taken address leaves the authenticator
    // code unspent.
    checkIfOn(world, user, token)
    user.email = next.purpose
    user.withdrawals.hold_until = timeText(world.now + 72 * HOUR)
    // Without this, the same two codes could confirm again.
    forgetSecrets(world, user, 'change-email-current')
    forgetSecrets(world, user, 'change-email-new')
    countAttempt(world, user, 'email_changes')
  },
)

/**
 * Hands out the stored secret and leaves tfa as it is; the enable endpoint switches it on once a
 * code made from this secret is accepted. Repeated calls give the same secret until then.
 */
const initializeAuthenticator = signedIn({}, ({ user }) => {
  if (user.tfa === 'totp') throw new Refusal('tfa_already_enabled')
  const secret = user.totp_secret
  return {
    totp_secret_key: secret,
    totp_provisioning_url: `otpauth://totp/Velmo:${encodeURIComponent(user.email)}?secret=${secret}&issuer=Velmo`,
  }
})

/**
 * Builds the enable and the disable endpoint. Both need a current code; for enabling, it shows
 * that the app holds the secret. The state is compared first, so a needless switch spends no code.
 */
const switchAuthenticator = (to: User['tfa'], refusal: string) =>
  signedIn({ token: sixDigits }, ({ world, user }, { token }) => {
    if (user.tfa === to) throw new Refusal(refusal)
    checkAuthenticator(world, user, token)
    user.tfa = to
    // Whoever turns it on again starts with a secret that no lost phone knows.
    if (to === 'disabled') user.totp_secret = newSecret()
  })

/**
 * Registers a token for one user and one session, taking it from whoever had it before. The user
 * keeps the whole record, the session just the token text; endSessions matches the two, so both
 * need the entry.
 */
const addPushToken = signedIn(
  { token: text, type: oneOf('android'), device: text },
  ({ world, user, session }, record) => {
    const isSame = ({ token }: { token: string }) => token === record.token
    if (user.push_tokens.some(isSame)) throw new Refusal('push_token_already_exists')
    for (const other of world.users) other.push_tokens = other.push_tokens.filter((one) => !isSame(one))
    // A stale entry would matter if the token came back to its earlier user: ending that user's
    // old session would drop it from push_tokens.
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

/**
 * Lists the user's signed-in sessions, the current one first, the rest by latest use. If b is
 * current, the first difference is 1 and b goes ahead; between two others it is 0 and lastSeen
 * decides. The filter makes a new array, so world.sessions keeps its order. The id given out is
 * the session's name, such as s7, not the id carried by the x-vl-sid header.
 */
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
  // Someone else's session name gets the same refusal as an unknown one.
  const found = world.sessions.find((one) => one.user === user.id && one.name === id)
  if (!found) throw new Refusal('object_doesnt_exists')
  if (found === session) throw new Refusal('current_session')
  endSessions(world, (one) => one === found)
})

export const account: Family = {
  base: '/api/account',
  wrapped: false,
  // Prepares two example users, skipping one that isn't in the world: the first gets an activation
  // code with a fixed value, the second a signed-in session whose device and times override
  // openSession's defaults.
  start(world) {
    const cara = findUser(world, 'cara@example.com')
    if (cara) sendCode(world, cara, 'activation', 30, { code: '730518' })
    const iris = findUser(world, 'iris@example.com')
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
    // The member reads like attempts.login, so the part after the dot is the counter's name.
    attempts: (world, user, wait) => forgetAttempts(world, user, wait.member.split('.')[1] ?? ''),
  },
  decide: {
    identity(_world, user, approve) {
      user.verification = approve ? 'verified' : 'rejected'
      // A rejection changes the verification alone.
      if (approve) {
        user.document_expiry = null
        admitToCards(user)
      }
      return true
    },
  },
  endpoints: {
    ...signInEndpoints,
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
      // A sent eur finds EUR, and the list's spelling is stored.
      const currency = currencies.find((code) => code === default_currency.toUpperCase())
      if (!currency) throw new Refusal('unknown_currency', { params: { currency: default_currency } })
      user.display_currency = currency
    }),
    'POST change-settings': signedIn({ language: text }, ({ user }, { language }) => {
      if (!languages.includes(language)) throw new Refusal('invalid_language')
      user.lang = language
    }),
    'POST verification/sumsub/initialize': signedIn({}, ({ world, user, origin }) => {
      const token = `idt_${user.id}_${nextNumber(world, `identity of ${user.id}`)}`
      world.identityTokens.set(token, user.id)
      return { url: `${origin}/sandbox/pages/identity`, access_token: token }
    }),
    'POST push-token': addPushToken,
    'POST mobile-info': signedIn(mobileInfo, ({ user }, record) => {
      // Replaces the earlier record as a whole; nothing is merged.
      user.mobile_info = record
    }),
    'GET active-sessions': activeSessions,
    'POST active-sessions/terminate': terminateSession,
    'POST active-sessions/terminate-all': signedIn({}, ({ world, user, session }) =>
      endSessions(world, (one) => one.user === user.id && one !== session),
    ),
  },
}
