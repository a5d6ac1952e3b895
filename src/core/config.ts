import { buildConfig } from '@/device/buildConfig'

/** What the deployment sets for this build. An absent setting is an absent member. */
export interface RuntimeConfig {
  prod?: boolean | string
  /** Every REST address begins with it. */
  baseURL?: string
  appUrl?: string
  referer?: string
  authorizationBasic?: string
  /** The Cloudflare Access service token: its client id and secret. */
  cI?: string
  cS?: string
  /** Seed of the proof that a sign-in carries; the server has the same. */
  proofSeed?: number
  scheme?: string
  identifier?: string
  postfix?: string
  appsFlyerDevKey?: string
  appsFlyerUrl?: string
  appsFlyerPrefix?: string
  sentryDsn?: string
  intercomAppId?: string
  /** The build has a Firebase project: push messages, app analytics, remote configuration. */
  firebase?: boolean
  captchaSiteKey?: string
  captchaPrivacyUrl?: string
  captchaTermsUrl?: string
  cardPublicKey?: string
  marketing?: string
  amplitudeApiKey?: string
  googleOAuthWebClientId?: string
  appleWebServiceId?: string
  webSiteUrl?: string
  privacyPolicyUrl?: string
  termsUrl?: string
  amlPolicyUrl?: string
  cardIssuerLegalUrl?: string
  helpCentreUrl?: string
  walletHelpUrl?: string
  securityHelpUrl?: string
  supportEmail?: string
  playStoreUrl?: string
  /** Address of the authenticator app's store page, without a scheme. */
  authenticatorAndroidStorePath?: string
  authenticatorIosStorePath?: string
}

/** A new record on every call; its values are the same for the life of the app. */
export function config(): RuntimeConfig {
  const { api = {}, app = {} } = buildConfig.extra()
  const { url, ...service } = api as { url?: string } & RuntimeConfig
  return {
    ...(app as RuntimeConfig),
    ...service,
    ...(url ? { baseURL: `${url}/api`, appUrl: url, referer: url } : undefined),
  }
}

export const isProdEnv = Boolean(config().prod)
export const isDevEnv = __DEV__ && !isProdEnv
