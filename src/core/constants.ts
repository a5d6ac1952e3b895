import { config } from './config'

export type ThemeMode = 'automatic' | 'dark' | 'light'
export const defaultThemeMode: ThemeMode = 'automatic'

/** The display currency until the account's own is known. */
export const defaultAsset = 'eur'

/** The home tab has a section of explore products. */
export const visibleExploreProducts: boolean = false

/** How long a withdrawal takes to be confirmed, by lower-case network name. */
export const networkConfirmationTime: Record<string, { type: 'minutes'; value: number }> & {
  default: { type: 'minutes'; value: number }
} = {
  default: { type: 'minutes', value: 1 },
  ethereum: { type: 'minutes', value: 2 },
}

/** Assets that are easily sent over the wrong network: those with a warning of their own, and the others. */
export const currenciesListForWarnings = {
  unic: ['xrp', 'xlm', 'eth', 'bnb', 'eos'] as const,
  other: [
    'vlt',
    'link',
    'usdt',
    'usdc',
    'busd',
    'tusd',
    'dai',
    'paxg',
    'pax',
    'uni',
    'mkr',
    'axs',
    'comp',
    'sushi',
    'yfi',
    '1nch',
    'aave',
    'matic',
    'wbtc',
  ],
}

const { webSiteUrl = '', cardIssuerLegalUrl = '', ...settings } = config()

/** Pages outside the app. */
export const links = {
  savings: { terms: `${webSiteUrl}/savings-terms-and-conditions` },
  creditLine: {
    terms: `${webSiteUrl}/credit-line-terms`,
    help: `${settings.helpCentreUrl ?? ''}/credit-lines`,
  },
  card: {
    terms: `${webSiteUrl}/card-terms`,
    esign: `${cardIssuerLegalUrl}/legal/electronic-communications-notice`,
    issuerPrivacyPolicy: `${cardIssuerLegalUrl}/legal/privacy-policy`,
  },
  legal: {
    privacyPolicy: settings.privacyPolicyUrl ?? '',
    termsAndConditions: settings.termsUrl ?? '',
    amlPolicy: settings.amlPolicyUrl ?? '',
  },
  captcha: { privacy: settings.captchaPrivacyUrl ?? '', terms: settings.captchaTermsUrl ?? '' },
  help: {
    centre: settings.helpCentreUrl ?? '',
    wallet: settings.walletHelpUrl ?? '',
    security: settings.securityHelpUrl ?? '',
  },
}
