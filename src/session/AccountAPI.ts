import { BaseAPI, pathSegment } from '@/core/api/BaseAPI'
import { read } from '@/core/api/readers'
import { config } from '@/core/config'

import {
  activeSessions,
  appleChallenge,
  readAccountRecord,
  totpSetup,
  verificationStart,
} from './accountRecord'

export type { AccountRecord, ActiveSession, TotpSetupResponse } from './accountRecord'

export interface Credentials {
  email: string
  password: string
  remember_me: boolean
  /** The part of the sign-in proof that travels in the body. */
  k: number
  captcha_token?: string | null
}

export type SocialProvider = 'google' | 'apple'

export interface SocialCredentials {
  id_token: string
  /** Apple only. */
  challenge_id?: string
  remember_me: boolean
  referral_code?: string | null
}

export interface Registration {
  email: string
  password: string
  subscribe: boolean
  language?: string
  captcha_token?: string | null
  referral_code?: string | null
}

export interface Activation {
  token: string
  /** The attribution transaction that brought the user. */
  tid?: string
}

export interface PasswordChange {
  current_password: string
  new_password: string
  /** With two-factor authentication on. */
  token?: string
}

export interface EmailConfirmation {
  previous_email_code: string
  new_email_code: string
  /** With two-factor authentication on. */
  token?: string
}

export interface PushTokenRegistration {
  token: string
  type: string
  device: string
}

/** Which installation this is, for the attribution of sign-ups. */
export interface MobileInfo {
  appsflyer_id: string
  app_id: string
  att_status: number
  ma_id: string | null
  os_name: string
  os_version: string
  device_name: string
  device_brand: string
  device_model: string
}

/** Sign-in, registration and the account itself. */
export class AccountAPI extends BaseAPI {
  get base() {
    return `${config().baseURL}/account`
  }

  async initialize(signal?: AbortSignal) {
    return readAccountRecord(await this.doGet('next/initialize', undefined, { signal }))
  }

  /** The proof travels in a header, which the server does not expect for a proof of zero. */
  login({ captcha_token = null, ...credentials }: Credentials, proof?: number, signal?: AbortSignal) {
    const headers = proof ? { 'X-MReq-ID': String(proof) } : undefined
    return this.doPost('login', { ...credentials, captcha_token }, { headers, signal })
  }

  logout() {
    return this.doGet('logout')
  }

  delete() {
    return this.doPost('delete')
  }

  loginTFA(token: string, signal?: AbortSignal) {
    return this.doPost('login/tfa', { token }, { signal })
  }

  async loginSocial(provider: SocialProvider, credentials: SocialCredentials, signal?: AbortSignal) {
    return this.doPost(`login/${pathSegment(provider)}`, credentials, { signal })
  }

  async loginAppleInit() {
    return read(appleChallenge, await this.doPost('login/apple/init'))
  }

  activateAccount(activation: Activation, signal?: AbortSignal) {
    return this.doPost('activate', activation, { signal })
  }

  resendActivationCode() {
    return this.doPost('activate/resend-token')
  }

  register(
    { language = 'en', captcha_token = null, referral_code = null, ...registration }: Registration,
    signal?: AbortSignal,
  ) {
    return this.doPost('register', { ...registration, language, captcha_token, referral_code }, { signal })
  }

  resetPasswordRequest(email: string, captchaToken: string | null = null) {
    return this.doPost('reset-password/request', { email, captcha_token: captchaToken })
  }

  verifyPasswordResetToken(token: string, signal?: AbortSignal) {
    return this.doPost('reset-password/verify', { token }, { signal })
  }

  passwordResetTFA(token: string) {
    return this.doPost('reset-password/tfa', { token })
  }

  passwordResetSetNew(password: string) {
    return this.doPost('reset-password/set-new', { password })
  }

  changePassword(change: PasswordChange) {
    return this.auth_redirect(this.doPost('change-password', change))
  }

  changeEmail(change: { email: string }) {
    return this.auth_redirect(this.doPost('change-email', change))
  }

  confirmChangeEmail(confirmation: EmailConfirmation) {
    return this.auth_redirect(this.doPost('change-email/confirm', confirmation))
  }

  async initializeTFA() {
    return read(totpSetup, await this.auth_redirect(this.doPost('settings/tfa/totp/initialize')))
  }

  enableTFA(token: string) {
    return this.auth_redirect(this.doPost('settings/tfa/totp/enable', { token }))
  }

  disableTFA(token: string) {
    return this.auth_redirect(this.doPost('settings/tfa/totp/disable', { token }))
  }

  changeDefaultCurrency(code: string) {
    return this.auth_redirect(this.doPost('change-default-currency', { default_currency: code }))
  }

  async initSumSub() {
    return read(verificationStart, await this.auth_redirect(this.doPost('verification/sumsub/initialize')))
  }

  sendPushToken(registration: PushTokenRegistration) {
    return this.doPost('push-token', registration)
  }

  sendAppsFlyerID(info: MobileInfo) {
    return this.auth_redirect(this.doPost('mobile-info', info))
  }

  async getActiveSessions() {
    return read(activeSessions, await this.auth_redirect(this.doGet('active-sessions')))
  }

  terminateSession(id: string) {
    return this.auth_redirect(this.doPost('active-sessions/terminate', { id }))
  }

  terminateAllSessions() {
    return this.auth_redirect(this.doPost('active-sessions/terminate-all'))
  }

  changeSettings(settings: { language: string }) {
    return this.auth_redirect(this.doPost('change-settings', settings))
  }
}
