/** Every colour of the app by its role: [light, dark]. */
const palette = {
  // Base and surfaces
  primary: ['#343434', '#FFFFFF'],
  background: ['#FFFFFF', '#000000'],
  backgroundWithOpacity: ['rgba(255, 255, 255, 0.5)', 'rgba(0, 0, 0, 0.5)'],
  card: ['#F1F1F1', '#262626'],
  authBackground: ['#F1F1F1', '#262626'],
  itemColor: ['#FFFFFF', '#000000'],
  itemBorder: ['#FFFFFF', '#000000'],
  divider: ['#E4E4E4', '#343434'],
  overlay: ['rgba(0, 0, 0, 0.35)', 'rgba(0, 0, 0, 0.55)'],
  backgroundBottomSheet: ['#FFFFFF', '#000000'],
  indicatorBottomSheet: ['rgba(127, 127, 127, 0.40)', 'rgba(127, 127, 127, 0.40)'],
  skeleton: ['#E4E4E4', '#343434'],
  qrWrapperBackground: ['#FFFFFF', '#FFFFFF'],
  assetIconBackground: ['#FFFFFF', '#FFFFFF'],
  dots: ['#000000', '#FFFFFF'],
  warning: ['#F4AF1B', '#F4AF1B'],

  // Text
  text: ['#000000', '#FFFFFF'],
  lightText: ['#FFFFFF', '#000000'],
  textGray: ['#888A8D', '#888A8D'],
  textSuccess: ['#83A84C', '#83A84C'],
  textError: ['#E43A01', '#E43A01'],
  textWarning: ['#F4AF1B', '#F4AF1B'],
  textVoid: ['#FFC2AD', '#FFC2AD'],
  selectorText: ['#000000', '#FFFFFF'],

  // Buttons, links and tabs
  primaryButton: ['#343434', '#E4E4E4'],
  pressedPrimaryButton: ['#000000', '#F4F4F4'],
  secondaryButton: ['#E4E4E4', '#343434'],
  pressedSecondaryButton: ['#FFFFFF', '#000000'],
  link: ['#3F93B3', '#3F93B3'],
  pressedLink: ['#000000', '#000000'],
  toggleButtonCheck: ['#A8D0DF', '#A8D0DF'],
  activeTab: ['#000000', '#FFFFFF'],
  inactiveTab: ['#888A8D', '#888A8D'],

  // Inputs and choice controls
  inputsBackground: ['#FFFFFF', '#000000'],
  inputsText: ['#000000', '#FFFFFF'],
  inputsPlaceholder: ['#888A8D', '#888A8D'],
  inputsBorder: ['#F1F1F1', '#262626'],
  inputsFocusBorder: ['#888A8D', '#888A8D'],
  inputLocked: ['#3F93B3', '#3F93B3'],
  radioButtonBackground: ['#FFFFFF', '#000000'],
  radioButtonTextColor: ['#000000', '#FFFFFF'],
  radioButtonActiveBorder: ['#343434', '#888A8D'],
  radioButtonLightBorder: ['#F1F1F1', '#262626'],
  checkboxContainerColor: ['#343434', '#E4E4E4'],
  checkboxIconColor: ['#FFFFFF', '#000000'],
  switchBackground: ['#3F93B3', '#3F93B3'],
  switchBackgroundUnactive: ['#E4E4E4', '#343434'],
  switchThumb: ['#FFFFFF', '#000000'],
  pillTabBackground: ['#E4E4E4', '#343434'],
  pillTabButtonColor: ['#FFFFFF', '#FFFFFF'],
  sliderTrack: ['#FFFFFF', '#000000'],
  sliderSelectedTrack: ['#A8D0DF', '#A8D0DF'],

  // Labels, statuses and info labels
  labelTextColor: ['#FFFFFF', '#FFFFFF'],
  labelGreenBg: ['#83A84C', '#83A84C'],
  labelRedBg: ['#E43A01', '#E43A01'],
  labelStatusGreenBg: ['#83A84C', '#465E33'],
  labelStatusYellowBg: ['#F4AF1B', '#936910'],
  labelStatusRedBg: ['#E43A01', '#892301'],
  labelBlackBg: ['#000000', '#000000'],
  labelErrorLight: ['#FEDDD2', '#FEDDD2'],
  labelCoralBg: ['#FFC2AD', '#FFC2AD'],
  labelMintBg: ['#D1E0BC', '#D1E0BC'],
  infoLabelBackground: ['#F3ECDD', '#F3ECDD'],
  infoLabelText: ['#000000', '#000000'],
  unorderedListBullet: ['#3F93B3', '#3F93B3'],

  // Toasts
  notificationIconInfo: ['#888A8D', '#FFFFFF'],
  notificationBackgroundInfo: ['#FFFFFF', '#5F5F5F'],
  notificationBackgroundInfoAlt: ['#F1F1F1', '#343434'],
  notificationIconWarning: ['#F4AF1B', '#F4AF1B'],
  notificationBackgroundWarning: ['#FFF8E1', '#F7DD8A'],
  notificationIconError: ['#E43A01', '#E43A01'],
  notificationBackgroundError: ['#FEDDD2', '#FB8082'],
  notificationIconSuccess: ['#83A84C', '#83A84C'],
  notificationBackgroundSuccess: ['#E7EFDB', '#D1E0BC'],
  notificationText: ['#000000', '#000000'],
  notificationTextInfo: ['#000000', '#FFFFFF'],
  notificationTextAlt: ['#000000', '#FFFFFF'],

  // Banners
  bannerBackground: ['#F3ECDD', '#F7DD8A'],
  bannerBorder: ['#F4AF1B', '#F4AF1B'],
  bannerPillBackground: ['#FEDDD2', '#FEDDD2'],
  bannerText: ['#000000', '#000000'],
  promoBannerForeground: ['#000000', '#000000'],
  promoBannerIconBackground: ['#FFFFFF', '#FFFFFF'],
  promoBannerSavingsBackground: ['#A8D0DF', '#A8D0DF'],
  promoBannerExchangeBackground: ['#D1E0BC', '#D1E0BC'],
  promoBannerCreditLineBackground: ['#FFC2AD', '#FFC2AD'],
  promoBannerStakingBackground: ['#F3ECDD', '#F3ECDD'],
  promoBannerReferralBackground: ['#FEDDD2', '#FEDDD2'],

  // Product tiles and earn promotions
  cardAqua: ['#A8D0DF', '#A8D0DF'],
  cardCoral: ['#FFC2AD', '#FFC2AD'],
  cardMint: ['#D1E0BC', '#D1E0BC'],
  productIconFinance: ['#4BB883', '#4BB883'],
  productIconMarkets: ['#F4AF1B', '#F4AF1B'],
  productIconEarn: ['#34AACD', '#34AACD'],
  earnPromoBackground: ['#D1E0BC80', '#D1E0BC80'],
  earnPromoBorder: ['#83A84C66', '#83A84C66'],
  earnPromoActiveBackground: ['#D1E0BCB2', '#D1E0BCB2'],
  earnPromoActiveBorder: ['#83A84C', '#83A84C'],
  earnPromoText: ['#000000', '#000000'],
  earnPromoOldText: ['#888A8D', '#000000'],

  // Credit lines
  gaugeProgressBackground: ['#F1F1F1', '#262626'],
  gaugeProgressTintBorder: ['#F1F1F1', '#262626'],
  gaugeProgressTint: ['#000000', '#FFFFFF'],
  statusLiquidationRiskBackground: ['#E43A01', '#892301'],
  statusLiquidationRiskText: ['#FFFFFF', '#FFFFFF'],
  statusPendingBackground: ['#F4AF1B', '#936910'],
  statusPendingText: ['#FFFFFF', '#FFFFFF'],
  statusClosedBackground: ['#888A8D', '#888A8D'],
  statusClosedText: ['#FFFFFF', '#FFFFFF'],
  statusRejectedBackground: ['#F4F4F4', '#F1F1F1'],
  statusRejectedText: ['#000000', '#000000'],
  statusLiquidatedBackground: ['#FEDDD2', '#FEDDD2'],
  statusLiquidatedText: ['#E43A01', '#E43A01'],
  creditLtvZonesSafe: ['#22C55E', '#22C55E'],
  creditLtvZonesWarning: ['#FFAB3A', '#FFAB3A'],
  creditLtvZonesLiquidationRisk: ['#FF5630', '#FF5630'],
  creditLtvZonesUnderLiquidation: ['#FEDDD2', '#FEDDD2'],

  // Zero states
  zeroStateText: ['#000000', '#000000'],
  zeroStateInfoButtonBackground: ['#FFFFFF', '#FFFFFF'],
  zeroStateInfoButtonIcon: ['#000000', '#000000'],
  zeroStateBackgroundMint: ['#D1E0BC', '#D1E0BC'],
  zeroStateBackgroundPaleAqua: ['#A8D0DF', '#A8D0DF'],
  zeroStateBackgroundSoftCoral: ['#FFC2AD', '#FFC2AD'],
  zeroStateBadgeMint: ['#D1E0BC99', '#D1E0BC4D'],
  zeroStateBadgePaleAqua: ['#A8D0DF80', '#A8D0DF4D'],
  zeroStateBadgeSoftCoral: ['#FFC2AD80', '#FFC2AD4D'],
  zeroStateIconMint: ['#83A84C', '#83A84C'],
  zeroStateIconPaleAqua: ['#3F93B3', '#3F93B3'],
  zeroStateIconSoftCoral: ['#FB9370', '#FB9370'],

  // Surfaces that the navigation draws itself
  border: ['#E4E4E4', '#343434'],
  notification: ['#E43A01', '#E43A01'],
} as const satisfies Record<string, readonly [light: string, dark: string]>

export type ColorRole = keyof typeof palette

/** What a colour prop takes: a role of the palette, or a colour of its own. */
export type Color = ColorRole | (string & {})

export interface Theme {
  readonly dark: boolean
  readonly colors: Readonly<Record<ColorRole, string>>
}

function colorsOf(column: 0 | 1) {
  const entries = Object.entries(palette).map(([role, colors]) => [role, colors[column]])
  return Object.fromEntries(entries) as Record<ColorRole, string>
}

export const lightTheme: Theme = { dark: false, colors: colorsOf(0) }
export const darkTheme: Theme = { dark: true, colors: colorsOf(1) }

function isColorRole(color: string): color is ColorRole {
  return Object.hasOwn(palette, color)
}

export function resolveColor(theme: Theme, color: Color): string {
  return isColorRole(color) ? theme.colors[color] : color
}
