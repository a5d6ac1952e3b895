/*
 * Refuses a new password that is shorter than 8 or longer than 128, well known, or equal to the
 * email or OWN_DOMAIN, ignoring case; the first rule broken picks the refusal.
 */
import { Refusal } from '../machinery/refusal.ts'

const OWN_DOMAIN = 'velmo.test'
const wellKnown = ['password', 'password1', '12345678', 'qwertyui']

export function checkNewPassword(password: string, email: string, field = 'password'): void {
  const lower = password.toLowerCase()
  if (password.length < 8 || password.length > 128) throw new Refusal('field_validation_error', { field })
  if (wellKnown.includes(lower)) throw new Refusal('wordlist_password', { field })
  if (lower === email.toLowerCase()) throw new Refusal('password_and_email_equals', { field })
  if (lower === OWN_DOMAIN) throw new Refusal('password_and_domain_equals', { field })
}
