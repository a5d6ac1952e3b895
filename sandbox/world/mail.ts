/*
 * Records mail in the world's own list instead of sending it anywhere, and keeps the secrets that
 * such mails carry. sendCode joins both halves for one-time codes; for a token or link, keepSecret
 * and sendMail can be called separately. Both lists live on the world, and their times come from
 * world.now, not from the machine's clock.
 */
import { randomInt } from 'node:crypto'

import type { Mail, MailKind, Secret, User, World } from './state.ts'
import { nextNumber, timeText } from './state.ts'

const subjects: Record<MailKind, string> = {
  activation: 'Your activation code',
  'password-reset': 'Reset your password',
  'change-email-current': 'Confirm the change of your e-mail address',
  'change-email-new': 'Confirm your new e-mail address',
  withdrawal: 'Confirm your withdrawal',
  'whitelisting-enable': 'Confirm that whitelisting is to be switched on',
  'whitelisting-disable': 'Confirm that whitelisting is to be switched off',
  'bank-details': 'Your bank details are ready',
  card: 'Your card is ready',
}

type Content = Pick<Mail, 'code' | 'token' | 'link'>

export function sendMail(world: World, to: string, kind: MailKind, content: Content = {}): void {
  const id = `m${nextNumber(world, 'mail')}`
  world.mail.push({ id, at: timeText(world.now), to, kind, subject: subjects[kind], ...content })
}

export function keepSecret(
  world: World,
  user: User,
  kind: MailKind,
  value: string,
  minutes: number,
  purpose = '',
) {
  // world.now is in milliseconds, so 10 minutes add 600,000. findSecret wants until to be greater
  // than now: at exactly that moment the secret has already lapsed.
  world.secrets.push({ user: user.id, kind, value, until: world.now + minutes * 60_000, purpose })
}

export function forgetSecrets(world: World, user: User, kind: MailKind): void {
  world.secrets = world.secrets.filter((secret) => secret.user !== user.id || secret.kind !== kind)
}

/** The last secret of a kind, if it still holds. */
export const findSecret = (world: World, user: User, kind: MailKind): Secret | undefined =>
  world.secrets.findLast((one) => one.user === user.id && one.kind === kind && one.until > world.now)

/** Mails six digits; an older code of the same kind is void. */
export function sendCode(
  world: World,
  user: User,
  kind: MailKind,
  minutes: number,
  { to = user.email, purpose = '', code = String(randomInt(1_000_000)).padStart(6, '0') } = {},
): void {
  // Old codes go first; after keepSecret this call would delete the new one too.
  forgetSecrets(world, user, kind)
  keepSecret(world, user, kind, code, minutes, purpose)
  sendMail(world, to, kind, { code })
}
