import type { Handset } from './setUp.ts'
import type { Phone } from './startApp.ts'

/** From the start screen, as a user who has an authenticator. */
export async function signIn(phone: Phone, email: string, { sandbox }: Handset): Promise<void> {
  await phone.tap('start-button-sign-in')
  await phone.type('sign-in-input-email', email)
  await phone.type('sign-in-input-password', 'Secret-pass-1')
  await phone.tap('sign-in-button-submit')
  await phone.find('tfa-screen')
  const { code } = await sandbox<{ code: string }>('GET', `users/${email}/totp`)
  await phone.type('tfa-input-code', code)
}
