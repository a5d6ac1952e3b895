/*
 * Offers the screens ready-made functions for reporting what the user does. Small factories bind
 * keys of the vocabulary to a logging function and return a function that takes only what is known
 * at the moment of the tap; events that need a choice or a differently named parameter are written
 * out. Callers get nothing back and cannot wait for delivery. The only state kept here is the last
 * slide of the welcome carousel.
 */
import {
  logDepositInitiated,
  logElementTapped,
  logFormSubmitted,
  logScreenViewed,
  logScrolled,
  logSearchExecuted,
  logUnifiedEvent,
  logWithdrawalInitiated,
  type ScrollDirection,
} from './log'
import { elementNames, events, formTypes, screenNames } from './vocabulary'

/**
 * These are the vocabulary's keys, not the names that are sent: 'walletMain' goes out as
 * "wallet_main". A key that the vocabulary lacks does not compile.
 */
type Screen = keyof typeof screenNames
type Element = keyof typeof elementNames
type Form = keyof typeof formTypes

/**
 * The returned function ignores its arguments, so it can serve directly as a press handler without
 * the press event getting into the parameters.
 */
function tap(screen: Screen, element: Element) {
  return (): void => logElementTapped(screenNames[screen], elementNames[element])
}

/** A tap that carries one value, under this key. */
function tapWith(screen: Screen, element: Element, key: string) {
  // walletMainAssetTap('btc') sends screen_name "wallet_main", element_name "asset_row" and asset
  // "btc". The key becomes the parameter's name in all three services, so changing it changes the
  // reported data.
  return (value: string): void =>
    logElementTapped(screenNames[screen], elementNames[element], { [key]: value })
}

/** A tap on an element that the calling screen names. */
function assetTap(screen: Screen) {
  // The element is sent just as the screen gives it, without a check against the vocabulary. The
  // asset is the first argument, although the logger takes the element before it.
  return (asset: string, element: string): void => logElementTapped(screenNames[screen], element, { asset })
}

/**
 * The last argument is sent as validation_passed; false marks an attempt that was turned down.
 */
function form(screen: Screen, type: Form, passed = true) {
  return (): void => logFormSubmitted(screenNames[screen], formTypes[type], passed)
}

/**
 * The amount goes out as the text it came as, unlike that of walletWithdrawalInitiated, which is
 * turned into a number.
 */
function amountForm(screen: Screen, type: Form) {
  return (amount: string, currency: string): void =>
    logFormSubmitted(screenNames[screen], formTypes[type], true, { amount, currency })
}

/**
 * Takes the two values that getScrollAnalyticsData returns; a caller has to leave out the call
 * when that returns null.
 */
function scroll(screen: Screen) {
  return (depth: number, direction: ScrollDirection): void =>
    logScrolled(screenNames[screen], depth, direction)
}

/**
 * Each call is one event with the query as given; nothing here waits for a pause in typing or
 * drops a repeated query.
 */
function search(screen: Screen) {
  return (query: string): void => logSearchExecuted(screenNames[screen], query)
}

export const welcomeScreenCreateAccountButtonTap = tap('welcome', 'createAccountButton')
export const welcomeScreenSignInButtonTap = tap('welcome', 'signInButton')
export const tapOnBoardingAnalytics = tap('welcome', 'sliderTap')

/**
 * Indexes start at 0, so 4 is "fifth"; an index beyond that is sent without a slide name.
 */
const slideNames = ['first', 'second', 'third', 'fourth', 'fifth']
/**
 * Kept in the module and not in a component, so it outlasts the carousel when the welcome screen
 * is left and opened again.
 */
let lastSlide = 0

/** The user, not the timer, has moved the welcome carousel to this slide. */
export function swipeOnBoardingAnalytics(index: number): void {
  // Compared with the slide last reported here: swipes to 1, 2 and 1 give "forward", "forward" and
  // "back". The same index twice counts as "back".
  const direction = index > lastSlide ? 'forward' : 'back'
  lastSlide = index
  logElementTapped(screenNames.welcome, elementNames.sliderSwipe, { name: slideNames[index], direction })
}

export const registrationSignInLinkTap = tap('registration', 'signInLink')
export const registrationKeyboardOpen = tap('registration', 'keyboardOpen')
export const registrationFormSubmit = form('registration', 'registration')
/**
 * Sent as a submitted form that failed validation, so it can be told from registrationFormSubmit
 * by both form type and result.
 */
export const emailIsAlreadyAssociatedAnalytics = form('registration', 'signupEmailAlreadyAssociated', false)
export const registrationEmailVerificationResendCodeTap = tap('registrationEmailVerification', 'resendCode')
export const registrationEmailVerificationFormSubmit = form(
  'registrationEmailVerification',
  'emailVerification',
)

export const loginScreenSignUpTap = tap('login', 'signUpLink')
export const loginScreenForgotPasswordTap = tap('login', 'forgotPasswordLink')
export const emailNotExistAnalytics = form('login', 'loginEmailNotExist', false)
export const forgotPasswordResendEmailTap = tap('forgotPassword', 'resendEmailButton')
export const forgotPasswordNewPasswordFormSubmit = form('forgotPassword', 'newPassword')

/**
 * Has an event of its own, with the method but no screen name, and therefore goes straight to
 * logUnifiedEvent.
 */
export function loginSuccessfulAnalytics(login_method: 'email' | 'google' | 'apple'): void {
  void logUnifiedEvent(events.loginSuccessful, { login_method })
}

export const biometricAllowAnalytics = tap('settings', 'biometricEnable')
export const pushAllowAnalytics = tap('settings', 'pushAllow')
export const pushDisallowAnalytics = tap('settings', 'pushDisallow')

export const walletMainProfileTap = tap('walletMain', 'profileButton')
export const walletMainEyeTap = tap('walletMain', 'eyeButton')
export const walletMainBalanceTap = tap('walletMain', 'balance')
export const walletMainDepositTap = tap('walletMain', 'depositButton')
export const walletMainWithdrawalTap = tap('walletMain', 'withdrawalButton')
export const walletMainExchangeTap = tap('walletMain', 'exchangeButton')
export const walletMainSearchTap = tap('walletMain', 'searchButton')
export const walletMainHideSmallBalancesTap = tap('walletMain', 'hideSmallBalances')
export const walletMainHistoryTap = tap('walletMain', 'historyButton')
export const walletMainAddressBookTap = tap('walletMain', 'addressBookButton')
export const walletMainAssetTap = tapWith('walletMain', 'assetRow', 'asset')
export const walletMainScroll = scroll('walletMain')
export const walletSearchAssetTap = tapWith('walletSearch', 'assetRow', 'asset')
/**
 * Shares the screen name with walletSearchAssetTap, so a query and the asset then chosen can be
 * matched by screen.
 */
export const walletSearchKeyboardInput = search('walletSearch')
export const walletHistoryTabTap = tap('walletHistory', 'tab')
export const walletHistoryTransactionTap = tap('walletHistory', 'transactionRow')

export const assetPageBalanceTap = tapWith('assetPage', 'balance', 'asset')
export const assetPageDepositTap = tapWith('assetPage', 'depositButton', 'asset')
export const assetPageWithdrawalTap = tapWith('assetPage', 'withdrawalButton', 'asset')
export const assetPageExchangeTap = tapWith('assetPage', 'exchangeButton', 'asset')
export const assetPageMarketCapTap = tapWith('assetPage', 'marketCap', 'asset')
export const assetPageNetworksTap = tapWith('assetPage', 'networks', 'asset')
export const assetPageCirculatingSupplyTap = tapWith('assetPage', 'circulatingSupply', 'asset')
export const assetPageTotalSupplyTap = tapWith('assetPage', 'totalSupply', 'asset')
/**
 * One function for several buttons of the screen; the element name tells them apart.
 */
export const tapButtonsOnWalletAssetAnalytics = assetTap('walletAsset')

export const walletDepositSearchTap = tap('walletDeposit', 'searchButton')
export const walletDepositFiatOrCryptoSelect = tapWith('walletDeposit', 'fiatOrCryptoSelect', 'value')
export const walletDepositNetworkSelect = tapWith('walletDeposit', 'networkSelect', 'network')
export const walletDepositNetworkChange = tapWith('walletDeposit', 'networkChange', 'network')
export const walletDepositScroll = scroll('walletDeposit')
export const walletDepositSearchTextInput = search('walletDeposit')
/**
 * The logger itself under a screen's name: the caller supplies the whole record, and no screen
 * name is added.
 */
export const walletDepositInitiated = logDepositInitiated
export const tapButtonOnCryptoDepositAnalytics = assetTap('cryptoDeposit')

/**
 * The amount stays text and is sent as "value" without a currency, where the functions from
 * amountForm send "amount" and "currency".
 */
export function walletDepositEurAmountEntered(value: string): void {
  logFormSubmitted(screenNames.walletDeposit, formTypes.eurAmount, true, { value })
}

/**
 * Reported by hand, so it has no previous_screen as the views from useRouteAnalytics do. Like
 * those, it reaches Amplitude under two event names.
 */
export function walletDepositKycRequestScreenView(): void {
  logScreenViewed(screenNames.walletDepositKycRequest)
}

export function walletDepositSepaDetailsScreenView(): void {
  logScreenViewed(screenNames.walletDepositSepaDetails)
}

export const walletWithdrawalSearchTap = tap('walletWithdrawal', 'searchButton')
export const walletWithdrawalFiatOrCryptoSelect = tapWith('walletWithdrawal', 'fiatOrCryptoSelect', 'value')
export const walletWithdrawalNetworkSelect = tapWith('walletWithdrawal', 'networkSelect', 'network')
export const walletWithdrawalNetworkChange = tapWith('walletWithdrawal', 'networkChange', 'network')
export const walletWithdrawalScroll = scroll('walletWithdrawal')
export const walletWithdrawalSearchTextInput = search('walletWithdrawal')
/**
 * Takes amounts as decimal text and sends numbers: '0.5' becomes 0.5. A missing fee stays
 * undefined.
 */
export const walletWithdrawalInitiated = logWithdrawalInitiated
export const tapButtonOnCryptoWithdrawalAnalytics = assetTap('cryptoWithdrawal')

export const borrowCreditLineOpened = amountForm('borrowOpenCreditLine', 'borrowCreditLineOpened')
export const borrowLoanTaken = amountForm('borrowUseCreditLine', 'borrowLoanTaken')
/**
 * Both repayments come from one screen; only the form type says whether the debt was paid in part
 * or in full.
 */
export const borrowPartialRepayment = amountForm('borrowRepayment', 'borrowPartialRepayment')
export const borrowFullRepayment = amountForm('borrowRepayment', 'borrowFullRepayment')
/**
 * Closing involves no amount, hence the plain form without parameters.
 */
export const borrowCreditLineClosed = form('borrowCreditLineDetails', 'borrowCreditLineClosed')
export const earnDeposit = amountForm('earnDeposit', 'earnDeposit')
export const earnWithdraw = amountForm('earnWithdraw', 'earnWithdraw')

export const profileChangePasswordTap = tap('profile', 'changePassword')
export const profileVerificationTap = tap('profile', 'verification')
export const profile2faTap = tap('profile', 'twoFa')
export const profileBiometricTap = tap('profile', 'biometric')
export const profileHelpCenterTap = tap('profile', 'helpCenter')
export const profileContactByEmailTap = tap('profile', 'contactByEmail')
export const profilePrivacyPolicyTap = tap('profile', 'privacyPolicy')
export const profileTermsAndConditionsTap = tap('profile', 'termsAndConditions')
export const profileAmlPolicyTap = tap('profile', 'amlPolicy')
export const profileLogOutTap = tap('profile', 'logOut')
export const profileDeleteAccountTap = tap('profile', 'deleteAccount')

/**
 * One element shown in two places: the screen name alone tells where it was tapped.
 */
export function identityDocumentRenewalTap(surface: 'home' | 'profile'): void {
  const screen = surface === 'home' ? screenNames.homeMain : screenNames.profile
  logElementTapped(screen, elementNames.updateIdentityDocuments)
}

export const settingsEmailChangeEmailTap = tap('settingsEmail', 'changeEmail')
export const enableTfaAnalytics = form('settingsTfa', 'enableTfa')
export const disableTfaAnalytics = form('settingsTfa', 'disableTfa')
export const changePasswordAnalytics = form('settingsChangePassword', 'changePassword')
export const changeEmailRequestAnalytics = form('settingsChangeEmail', 'changeEmail')
export const changeEmailConfirmAnalytics = form('settingsConfirmChangeEmail', 'confirmChangeEmail')

export function whitelistingSwitchTapAnalytics(enabled: boolean): void {
  // The switch has one element name for both directions, so the action has to carry which way it
  // went.
  const action = enabled ? 'enable' : 'disable'
  logElementTapped(screenNames.addressBook, elementNames.whitelistingSwitch, { action })
}

/** The waiting period in hours. */
export function whitelistingEnabledAnalytics(period: number): void {
  // The period is sent as a number, so 24 hours arrive as 24 and not as text.
  const { addressBookWhitelistingConfirmation } = screenNames
  logFormSubmitted(addressBookWhitelistingConfirmation, formTypes.whitelistingEnable, true, { period })
}

/**
 * Uses the same screen as the enabling form, but has no period to report.
 */
export const whitelistingDisabledAnalytics = form(
  'addressBookWhitelistingConfirmation',
  'whitelistingDisable',
)

/** The screen as its route path, such as "/wallet". */
export function pullRefreshAnalytics(screen: string): void {
  // The path is sent unchanged as the screen name, so "/wallet" does not match the "wallet_main"
  // of the other wallet events. The refresh counts as a form that passed.
  logFormSubmitted(screen, formTypes.pullRefresh, true)
}

/** The element comes first here. */
export function logDefaultEventAnalytics(element: string, screen: string): void {
  // Both arguments are plain strings, so the compiler would not notice if their order were mixed
  // up here or at a call.
  logElementTapped(screen, element)
}
