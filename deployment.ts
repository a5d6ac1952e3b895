import { PUBLIC_KEY } from './sandbox/cards/keys.ts'

/**
 * The settings of a build, read from the environment when the app is built. A development build talks to the
 * sandbox server unless told otherwise; a production build takes none of the sandbox's values.
 */
const prod = !['', '0', 'false'].includes(process.env.VELMO_PROD ?? '')

function setting(name: string, sandboxValue?: string): string | undefined {
  return process.env[`VELMO_${name}`] || (prod ? undefined : sandboxValue)
}

// `npm run android` forwards the device's port to this machine. In the browser the page's own address counts.
const url = setting('API_URL', `http://localhost:${process.env.PORT || 4000}`)?.replace(/\/+$/, '')
const proofSeed = Number(process.env.VELMO_PROOF_SEED || 0)

/** The store takes each release only with a number higher than the last one's. */
export const versionCode = Number(process.env.VELMO_VERSION_CODE || 1)

if (prod && !/^https:\/\/[^/]/.test(url ?? '')) {
  throw new Error(
    `A production build needs the https address of the service in VELMO_API_URL (now: ${url ? `"${url}"` : 'not set'}).`,
  )
}
if (!Number.isInteger(proofSeed) || proofSeed < 0 || proofSeed > 0xffffffff) {
  throw new Error('VELMO_PROOF_SEED has to be a whole number from 0 to 4294967295.')
}
if (!Number.isInteger(versionCode) || versionCode < 1 || versionCode > 2_100_000_000) {
  throw new Error('VELMO_VERSION_CODE has to be a whole number from 1 to 2100000000.')
}

/** What the app reads as its build configuration: plain data. A value that is not set is absent. */
export const deployment = {
  platform: 'android',
  api: {
    url,
    prod,
    authorizationBasic: setting('AUTHORIZATION_BASIC'),
    cI: setting('CF_ACCESS_CLIENT_ID'),
    cS: setting('CF_ACCESS_CLIENT_SECRET'),
    proofSeed,
  },
  app: {
    scheme: process.env.VELMO_SCHEME || 'velmo',
    identifier: process.env.VELMO_IDENTIFIER || 'com.velmo.app',
    postfix: setting('IDENTIFIER_POSTFIX'),
    appsFlyerDevKey: setting('APPSFLYER_DEV_KEY'),
    appsFlyerUrl: setting('APPSFLYER_URL', 'https://links.velmo.test'),
    appsFlyerPrefix: setting('APPSFLYER_PREFIX', 'go'),
    sentryDsn: setting('SENTRY_DSN'),
    // The Android project sets the chat up only with both of its keys.
    intercomAppId: setting('INTERCOM_ANDROID_KEY') && setting('INTERCOM_APP_ID'),
    // The file itself goes into the Android project; the app only has to know that there is one.
    firebase: setting('GOOGLE_SERVICES_FILE') ? true : undefined,
    // The captcha service's public test key: every answer passes.
    captchaSiteKey: setting('CAPTCHA_SITE_KEY', '6LeIxAcTAAAAAJcZVRqyHh71UMIEGNQ_MXjiZKhI'),
    captchaPrivacyUrl: setting('CAPTCHA_PRIVACY_URL', 'https://policies.google.com/privacy'),
    captchaTermsUrl: setting('CAPTCHA_TERMS_URL', 'https://policies.google.com/terms'),
    // PEM text; in an environment variable its lines may be joined by "\n".
    cardPublicKey: setting('CARD_PUBLIC_KEY', PUBLIC_KEY)?.replaceAll('\\n', '\n'),
    marketing: setting('MARKETING'),
    amplitudeApiKey: setting('AMPLITUDE_API_KEY'),
    googleOAuthWebClientId: setting('GOOGLE_OAUTH_WEB_CLIENT_ID'),
    appleWebServiceId: setting('APPLE_WEB_SERVICE_ID'),
    webSiteUrl: setting('WEB_SITE_URL', 'https://velmo.test'),
    privacyPolicyUrl: setting('PRIVACY_POLICY_URL', 'https://velmo.test/privacy-policy'),
    termsUrl: setting('TERMS_URL', 'https://velmo.test/terms-and-conditions'),
    amlPolicyUrl: setting('AML_POLICY_URL', 'https://velmo.test/aml-policy'),
    cardIssuerLegalUrl: setting('CARD_ISSUER_LEGAL_URL', 'https://card-issuer.test'),
    helpCentreUrl: setting('HELP_CENTRE_URL', 'https://help.velmo.test'),
    walletHelpUrl: setting('WALLET_HELP_URL', 'https://help.velmo.test/wallet'),
    securityHelpUrl: setting('SECURITY_HELP_URL', 'https://help.velmo.test/account-security'),
    supportEmail: setting('SUPPORT_EMAIL', 'support@velmo.test'),
    playStoreUrl: setting('PLAY_STORE_URL', 'https://play.google.com/store/apps/details?id=com.velmo.app'),
    authenticatorAndroidStorePath: setting(
      'AUTHENTICATOR_ANDROID_STORE_PATH',
      'play.google.com/store/apps/details?id=com.google.android.apps.authenticator2',
    ),
    authenticatorIosStorePath: setting(
      'AUTHENTICATOR_IOS_STORE_PATH',
      'apps.apple.com/app/google-authenticator/id388497605',
    ),
  },
}
