import { dismissAll, goToTab, navigateToBack, openRoute } from './openRoute'
import type { NavigateOptions, RouteParams } from './openRoute'

export { dismissAll, goToTab, navigateToBack }
export type { NavigateOptions }

/** Without parameters of their own: callers choose only how the screen opens. */
type Manner = Pick<NavigateOptions, 'replace' | 'dismiss'>

const withOptions = (path: string) => (options?: NavigateOptions) => openRoute(path, options)

const withManner = (path: string) => (options?: Manner) =>
  openRoute(path, { replace: options?.replace, dismiss: options?.dismiss })

const withParams = (path: string) => (params?: RouteParams, replace?: boolean) =>
  openRoute(path, { params, replace })

const withReplace = (path: string) => (replace?: boolean) => openRoute(path, { replace })

// Tabs
export const navigateToIndex = (replace?: boolean) => goToTab('/home', { replace })
export const navigateToHome = navigateToIndex
export const navigateToWallet = (options?: Manner) =>
  goToTab('/wallet', { replace: options?.replace, dismiss: options?.dismiss })
export const navigateToExchange = (from?: string, to?: string, replace?: boolean) =>
  goToTab('/portfolio', { params: { from: from || null, to: to || null }, replace })
export const navigateToPortfolioTab = (options?: NavigateOptions) => goToTab('/portfolio', options)
export const navigateToCreditLine = (options?: NavigateOptions) => goToTab('/borrow', options)
export const navigateToEarn = (options?: NavigateOptions) => goToTab('/earn', options)

const toEarnTab = (tab: 'fixed' | 'flexible' | 'staking') => (options?: NavigateOptions) =>
  goToTab('/earn', { ...options, params: { ...options?.params, tab } })
export const navigateToEarnFixed = toEarnTab('fixed')
export const navigateToEarnFlexible = toEarnTab('flexible')
export const navigateToEarnStaking = toEarnTab('staking')

// Signed out
export const navigateToSignIn = withOptions('/sign-in')
export const navigateToSignUp = withOptions('/sign-up')
export const navigateToLanguage = withOptions('/language')
export const navigateToActivateAccount = withParams('/activate-account')
export const navigateToAuthTfa = (replace?: boolean, loginMethod = 'email') =>
  openRoute('/tfa', { replace, params: { loginMethod } })
export const navigateToResetPassword = withParams('/reset-password')
export const navigateToResetPasswordSentToEmail = withParams('/reset-password/sent-to-email')
export const navigateToResetPasswordTfa = withReplace('/reset-password/tfa')
export const navigateToResetPasswordSuccess = withReplace('/reset-password/success')

// Wallet and transfers
export const navigateToAsset = (code: string, params?: RouteParams, replace?: boolean) =>
  openRoute(`/asset/${code}`, { params, replace })
export const navigateToSearchWallet = withReplace('/search-currencies-list')
export const navigateToWalletCurrencies = withParams('/wallet-currencies-list')
export const navigateToWalletHistory = withParams('/wallet/history')
export const navigateToWalletHistoryTransactionDetails = (transaction: object, replace?: boolean) =>
  openRoute('/wallet/history/transaction-details', {
    params: { transaction: JSON.stringify(transaction) },
    replace,
  })
export const navigateToWalletHistoryPaymentDetails = (paymentId: string | number, replace?: boolean) =>
  openRoute('/wallet/history/payment-details', { params: { paymentId }, replace })
export const navigateToDeposit = withParams('/deposit')
export const navigateToDepositDetails = withParams('/deposit/details')
export const navigateToWithdrawalCrypto = withParams('/withdraw/crypto')
export const navigateToWithdrawalFiat = withParams('/withdraw/fiat')
export const navigateToWithdrawalConfirmation = withParams('/withdraw/confirmation')
export const navigateToAddressBook = withManner('/address-book')
export const navigateToAddressBookAssetsList = withManner('/address-book/assets-list')
export const navigateToAddressBookAddAddress = withParams('/address-book/add-address')
export const navigateToAddressBookConfirmation = withParams('/address-book/confirmation')

// Earn
export const navigateToEarnDetails = (id: string | number, options?: Manner) =>
  openRoute('/earn/details', { ...options, params: { id } })
export const navigateToEarnFixedDetails = (id: string | number, options?: Manner) =>
  openRoute('/earn/fixed-details', { ...options, params: { id } })
export const navigateToEarnHistory = (id: string | number, options?: Manner) =>
  openRoute('/earn/history', { ...options, params: { id } })
export const navigateToEarnDeposit = (
  tariffId: string | number,
  accountType = 'fixed',
  bestRate?: string | boolean,
  options?: Manner,
) => openRoute('/earn/deposit', { ...options, params: { tariffId, accountType, bestRate } })
export const navigateToEarnWithdraw = (tariffId: string | number, options?: Manner) =>
  openRoute('/earn/withdraw', { ...options, params: { tariffId } })
export const navigateToEarnStakingDetails = (asset: string, options?: Manner) =>
  openRoute('/earn/staking-details', { ...options, params: { asset } })
export const navigateToEarnStakingHistory = (asset: string, options?: Manner) =>
  openRoute('/earn/staking-history', { ...options, params: { asset } })
export const navigateToEarnChooseAsset = withManner('/earn/choose-asset')
export const navigateToEarnStakingHowItWorks = withManner('/earn/staking-how-it-works')
export const navigateToEarnHowItWorks = (options?: Manner & { tab?: string }) =>
  openRoute('/earn/how-it-works', {
    replace: options?.replace,
    dismiss: options?.dismiss,
    params: { tab: options?.tab },
  })

// Borrow
export const navigateToOpenCreditLine = withOptions('/borrow/open-credit-line')
export const navigateToEstimateCreditLine = withOptions('/borrow/estimate')
export const navigateToUseCreditLine = withOptions('/borrow/use-credit-line')
export const navigateToCreditLineRepayment = withOptions('/borrow/repayment')
export const navigateToCreditLineRepay = withOptions('/borrow/repayment/repay')
export const navigateToEditCollateralCreditLine = withOptions('/borrow/edit-collateral')
export const navigateToHistoryCreditLine = withOptions('/borrow/history')
export const navigateToArchiveCreditLine = withOptions('/borrow/archive')
export const navigateToCreditLineHowItWork = withManner('/borrow/how-it-works')
export const navigateToCreditLineDetails = (id: string | number, options?: Manner) =>
  openRoute(`/borrow/${id}`, { replace: options?.replace, dismiss: options?.dismiss })
export const navigateToCreditLineHistory = (id: string | number, replace?: boolean) =>
  openRoute(`/borrow/${id}/history`, { replace })
export const navigateToCreditLineHistoryDetails = (
  id: string | number,
  operationId: string | number,
  replace?: boolean,
) => openRoute(`/borrow/${id}/history/${operationId}`, { replace })

// Card
const overCardHome = (path: string) => (replace?: boolean) => openRoute(path, { replace, withAnchor: true })
export const navigateToCard = withManner('/card')
export const navigateToCardCreate = overCardHome('/card/create')
export const navigateToCardApplication = overCardHome('/card/application/step-1')
export const navigateToCardApplicationStep = (step: number) => openRoute(`/card/application/step-${step}`)
export const navigateToCardTransactions = overCardHome('/card/transactions')
export const navigateToCardSpendingLimit = overCardHome('/card/spending-limit')
export const navigateToCardSetPin = overCardHome('/card/set-pin')
export const navigateToCardReissue = overCardHome('/card/reissue')
export const navigateToCardChangeFundingSource = (cardId: string | number, replace?: boolean) =>
  openRoute('/card/change-funding-source', { params: { cardId }, replace, withAnchor: true })
export const navigateToCardTransactionDetails = (transactionId: string | number, replace?: boolean) =>
  openRoute('/card/transactions/details', { params: { transactionId }, replace, withAnchor: true })

// Settings and the rest
export const navigateToSettings = withManner('/settings')
export const navigateToProducts = withManner('/products')
export const navigateToSettingsEmail = withManner('/settings/email')
export const navigateToSettingsChangeEmail = withManner('/settings/change-email')
export const navigateToSettingsChangeEmailConfirm = withReplace('/settings/change-email/confirm')
export const navigateToSettingsChangePassword = withReplace('/settings/change-password')
export const navigateToSettingsAccountType = withOptions('/settings/account-type')
export const navigateToSettingsDisplayCurrency = withReplace('/settings/display-currency')
export const navigateToSettingsTheme = withReplace('/settings/theme')
export const navigateToSettingsLanguage = withReplace('/settings/language')
export const navigateToSettingsSessions = withReplace('/settings/sessions')
export const navigateToSettingsStatements = withReplace('/settings/statements')
export const navigateToSettingsTfa = withReplace('/settings/tfa')
export const navigateToSettingsReferralsReferAFriend = withReplace('/settings/referrals/refer-a-friend')
export const navigateToSettingsReferralsReferralHistory = withReplace('/settings/referrals/referral-history')
export const navigateToTfaRequired = () => openRoute('/tfa-required')
