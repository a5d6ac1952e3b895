/*
 * Lists the screens that the tours visit, grouped by the user who has something to see on them,
 * and flattens the groups into one list. Entries are short tuples; the ways to screens that need
 * some typing or tapping first are kept in shared pieces and spread into them. `screensOf` turns
 * the tuples of a user into full `Screen` objects. The order carries meaning: the tours pick
 * language, theme and nonsense by the place in the whole list, so a new entry shifts these choices
 * for the ones after it.
 */
import type { Screen, Visitor } from './screen.ts'

/**
 * The user is missing because the key of the table supplies it. Route and mark come first, as
 * every entry has them; the rest is optional.
 */
type Entry = [route: string, shows: Screen['shows'], more?: Omit<Screen, 'route' | 'shows' | 'user'>]

/**
 * `as const` keeps the literal type: a plain `string` would not fit `kind`. Any `kind` also frees
 * a screen from the demand for a back button.
 */
const tab = { kind: 'tab' } as const
const bare = { kind: 'bare' } as const
/**
 * The same parameter serves two forms of address. `pathOf` puts the id into the brackets of
 * `borrow/[id]`, giving `/borrow/7f3c…`, and leaves it in the query where there are none, as in
 * `/borrow/repayment?id=7f3c…`.
 */
const creditLine = { id: '7f3c1a52-9b0e-4d6a-8c21-5e2f6d7a9b10' }
/**
 * Typed in on three ways: to the withdrawal sheet, to the confirmation of a withdrawal and to that
 * of a new address.
 */
const bitcoinAddress = 'bc1q0000000000000000000000000000000000bbbb'

/**
 * Answers one question of the card application. The option has to be tapped before the button that
 * leads on.
 */
const answer = [{ tap: 'card-application-option' }, { tap: 'card-application-button-next' }]
/**
 * Begins at the first question and answers `count` of them, so it ends on question `count + 1`.
 * `afterAnswers(2)` gives four taps, option and next twice, and ends on step 3; `afterAnswers(4)`
 * goes past the last question to `card/create`.
 */
const afterAnswers = (count: number) => ({
  via: { path: '/card/application/step-1', steps: Array.from({ length: count }, () => answer).flat() },
})
/**
 * Steps run on the screen that `path` opens, in the order given: the address is typed before the
 * form is sent. The `type` and `tap` values are test ids, so renaming one in the app breaks the
 * way here.
 */
const afterNewEmail = {
  via: {
    path: '/settings/change-email',
    steps: [
      { type: 'change-email-input-email', text: 'benjamin@example.com' },
      { tap: 'change-email-button-submit' },
    ],
  },
}

// No link opens these: what they show or confirm stands in their address.
const email = { params: { email: 'cara@example.com' } }
/**
 * `params` and `via` serve different ways in. `entranceOf` prefers `via.path`, so the normal way
 * begins at the sign-in form. The tour of mishaps builds an address from the parameters instead,
 * and there needs the names listed here.
 */
const afterSignIn = {
  ...email,
  via: {
    path: '/sign-in',
    steps: [
      { type: 'sign-in-input-email', text: 'cara@example.com' },
      { type: 'sign-in-input-password', text: 'Secret-pass-1' },
      { tap: 'sign-in-button-submit' },
    ],
  },
}
/**
 * Like the way after a sign-in, but with the request for a reset as its form. Both share the
 * `email` parameter, which the screens at their end take from the address.
 */
const afterResetRequest = {
  ...email,
  via: {
    path: '/reset-password',
    steps: [
      { type: 'reset-password-input-email', text: 'cara@example.com' },
      { tap: 'reset-password-button-submit' },
    ],
  },
}
/**
 * The token in the path brings up the form for a new password, the same state that the entry `new`
 * of `reset-password` shows. This piece has no `kind`, so spreading it after `bare` leaves that
 * one in force.
 */
const afterNewPassword = {
  via: {
    path: '/reset-password?token=t1',
    steps: [
      { type: 'setup-password-input-password', text: 'Blue-river-42' },
      { tap: 'setup-password-button-submit' },
    ],
  },
}
/**
 * The usual way taps a transaction in the history. `params` matters where the screen is opened by
 * its own address, which then ends in `?transaction=%7B%7D`.
 */
const afterHistory = {
  params: { transaction: '{}' },
  via: { path: '/wallet/history', steps: [{ tap: 'wallet-transaction' }] },
}
/**
 * The first submit opens the confirmation sheet, and the last tap confirms there; without it the
 * way would stop on the sheet, which has an entry of its own under `withdraw/crypto`.
 * `email_confirmation_required` stands in `alsoReads`, so it gets nonsense in the tour of mishaps
 * but is no part of the normal address.
 */
const afterWithdrawal = {
  params: { payment_id: 'p100102-9', tfa_require: 'true' },
  alsoReads: ['email_confirmation_required'],
  via: {
    path: '/withdraw/crypto?currencyCode=btc',
    steps: [
      { type: 'withdraw-crypto-input-address', text: bitcoinAddress },
      { type: 'withdraw-crypto-input-amount', text: '0.01' },
      { tap: 'withdraw-crypto-button-submit' },
      { tap: 'withdrawal-confirmation-button-confirm' },
    ],
  },
}
/**
 * The asset is settled by the query of the path, so the steps fill in no more than label and
 * address. The two parameters belong to the confirmation screen, not to the form.
 */
const afterNewAddress = {
  params: { tfa_require: 'true', tracking_id: 't1' },
  via: {
    path: '/address-book/add-address?asset=btc',
    steps: [
      { type: 'add-address-input-label', text: 'Office' },
      { type: 'add-address-input-address', text: bitcoinAddress },
      { tap: 'add-address-button-submit' },
    ],
  },
}

/** A sheet covers its screen, and the way back with it. */
const sheet = (path: string, ...steps: NonNullable<Screen['via']>['steps']) =>
  ({ ...bare, state: 'sheet', via: { path, steps } }) as const

/**
 * The `Record` type demands a list for each visitor, even a new one. Route, user and state
 * together must be unique, because `nameOf` builds the name from them, and that name finds the
 * place of a screen and labels its photographs. `state` therefore tells apart entries that share a
 * route: the two of ben for `withdraw/crypto` become `withdraw-crypto-ben` and
 * `withdraw-crypto-ben-sheet`. Within a list, screens are visited from top to bottom.
 */
const entries: Record<Visitor, Entry[]> = {
  nobody: [
    ['start', 'start-screen', bare],
    ['language', 'language-screen'],
    ['sign-in', 'sign-in-screen', { ...bare, alsoReads: ['socialError'] }],
    ['sign-up', 'sign-up-screen', { ...bare, alsoReads: ['referrer', 'socialError'] }],
    ['activate-account', 'activate-account-screen', afterSignIn],
    ['tfa', 'tfa-screen', { ...bare, alsoReads: ['loginMethod'] }],
    ['reset-password', 'reset-password-screen', { alsoReads: ['token', 'setup'] }],
    ['reset-password', 'reset-password-screen', { ...bare, state: 'new', params: { token: 't1' } }],
    ['reset-password/sent-to-email', 'reset-password-sent-screen', afterResetRequest],
    ['reset-password/tfa', 'reset-password-tfa-screen', bare],
    ['reset-password/success', 'reset-password-success-screen', { ...bare, ...afterNewPassword }],
    [
      // What a link says to it goes nowhere.
      'callback',
      'start-screen',
      { kind: 'passage', params: { id_token: 'google-fred' }, alsoReads: ['error', 'state'] },
    ],
  ],
  ben: [
    ['home', 'home-screen', tab],
    ['wallet', 'wallet-screen', tab],
    [
      'portfolio',
      { text: 'exchange-screen.confirmation.title' },
      sheet(
        '/portfolio?from=btc&to=eth',
        { type: 'exchange-input-from', text: '0.01' },
        { tap: 'exchange-button-submit' },
      ),
    ],
    ['portfolio', 'trade-screen', { ...tab, params: { from: 'btc', to: 'eth' } }],
    ['exchange', 'trade-screen', { kind: 'passage', params: { from: 'eth' } }],
    ['+not-found', 'home-screen', { kind: 'passage', via: { path: '/nowhere', steps: [] } }],
    ['_resolve', 'home-screen', { kind: 'passage', params: { to: '/home' }, alsoReads: ['raw'] }],
    // Switched off by `visibleExploreProducts`.
    ['products', 'home-screen', { kind: 'passage' }],
    ['search-currencies-list', 'search-currencies-list-screen', bare],
    ['asset/[asset]', 'asset-detail-screen', { params: { asset: 'btc' }, alsoReads: ['balanceSection'] }],
    ['wallet/history', 'wallet-history-screen', { alsoReads: ['currency', 'tab'] }],
    [
      'wallet/history/payment-details',
      'wallet-payment-details-screen',
      { params: { paymentId: 'p100102-2' } },
    ],
    ['wallet/history/transaction-details', 'wallet-transaction-details-screen', afterHistory],
    ['wallet-currencies-list', 'wallet-currencies-list-screen', { params: { type: 'deposit' } }],
    ['deposit', 'deposit-screen', { params: { currencyCode: 'btc' }, alsoReads: ['network'] }],
    [
      'deposit/details',
      'deposit-details-screen',
      {
        params: { currencyCode: 'eur', paymentType: 'sepa' },
        alsoReads: ['amount', 'review', 'reject', 'error'],
      },
    ],
    [
      'withdraw/crypto',
      'withdraw-crypto-screen',
      { params: { currencyCode: 'btc' }, alsoReads: ['network'] },
    ],
    [
      'withdraw/crypto',
      'withdrawal-confirmation-rows',
      sheet(
        '/withdraw/crypto?currencyCode=btc',
        { type: 'withdraw-crypto-input-address', text: bitcoinAddress },
        { type: 'withdraw-crypto-input-amount', text: '0.02' },
        { tap: 'withdraw-crypto-button-submit' },
      ),
    ],
    ['withdraw/fiat', 'withdraw-fiat-screen', { params: { currencyCode: 'eur' } }],
    ['withdraw/confirmation', 'withdraw-confirmation-screen', afterWithdrawal],
    ['address-book', 'address-book-screen'],
    ['address-book/assets-list', 'address-book-assets-screen'],
    [
      'address-book/add-address',
      'address-book-add-screen',
      { params: { asset: 'xrp' }, alsoReads: ['network'] },
    ],
    ['address-book/add-address', 'address-book-add-screen', { state: 'bank', params: { asset: 'eur' } }],
    ['address-book/confirmation', 'address-book-confirmation-screen', afterNewAddress],
  ],
  iris: [
    ['card', { text: 'tabs.card' }],
    ['card/transactions', { text: 'card.transactions.title' }],
    [
      'card/transactions/details',
      { text: 'card.transactions.details.title' },
      { params: { transactionId: 'ctx100109-1' } },
    ],
    [
      'card/change-funding-source',
      { text: 'card.change-funding-source.title' },
      { params: { cardId: 'crd100109-1' } },
    ],
    ['card/spending-limit', { text: 'card.settings.spending-limit.title' }, { knows: /^\$1,000,000$/ }],
    ['card/set-pin', { text: 'card.settings.set-pin.title' }],
    ['card/reissue', { text: 'card.reissue.title' }],
    ['settings', 'settings-screen'],
    ['settings/account-type', 'settings-account-type-screen'],
    ['settings/email', 'settings-email-screen'],
    ['settings/change-email', 'settings-change-email-screen'],
    ['settings/change-email/confirm', 'settings-confirm-email-screen', afterNewEmail],
    ['settings/change-password', 'settings-change-password-screen'],
    ['settings/tfa', 'settings-tfa-disable-screen'],
    ['settings/sessions', 'settings-sessions-screen'],
    ['settings/display-currency', 'settings-display-currency-screen'],
    ['settings/theme', 'settings-theme-screen'],
    ['settings/language', 'settings-language-screen'],
    ['settings/statements', 'settings-statements-screen'],
    [
      'settings/statements',
      'statements-period-all-time',
      sheet('/settings/statements', { tap: 'statements-period' }),
    ],
    ['settings/referrals/refer-a-friend', 'refer-a-friend-screen'],
    ['settings/referrals/referral-history', 'referral-history-screen'],
  ],
  gina: [
    ['earn', 'earn-screen', { ...tab, params: { tab: 'fixed' } }],
    ['earn', 'earn-screen', { ...tab, state: 'staking', params: { tab: 'staking' } }],
    ['earn/choose-asset', 'earn-choose-asset-screen'],
    [
      'earn/deposit',
      'earn-deposit-screen',
      { params: { tariffId: 'fix-usdt-m6', accountType: 'fixed' }, alsoReads: ['bestRate'] },
    ],
    [
      'earn/deposit',
      { text: 'earn.deposit.confirmation.title' },
      sheet(
        '/earn/deposit?tariffId=fix-usdt-m6&accountType=fixed',
        { type: 'earn-deposit-input-amount', text: '500' },
        { tap: 'earn-deposit-button-submit' },
      ),
    ],
    ['earn/details', 'earn-details-screen', { params: { id: 'flex-usdt' } }],
    ['earn/history', 'earn-history-screen', { params: { id: 'flex-usdt' } }],
    ['earn/withdraw', 'earn-withdraw-screen', { params: { tariffId: 'flex-usdt' } }],
    [
      'earn/fixed-details',
      'earn-fixed-details-screen',
      { params: { id: '5f0c2a9e-7b1d-4e6a-9c33-0a1b2c3d4e5f' } },
    ],
    ['earn/how-it-works', 'earn-how-it-works-screen', { alsoReads: ['tab'] }],
    ['earn/staking-details', 'earn-staking-details-screen', { params: { asset: 'SOL' }, knows: /^0% APY$/ }],
    ['earn/staking-history', 'earn-staking-history-screen', { params: { asset: 'SOL' } }],
    ['earn/staking-how-it-works', 'earn-staking-how-it-works-screen'],
  ],
  hugo: [
    ['borrow', 'borrow-screen', { ...tab, alsoReads: ['id', 'reload'] }],
    ['borrow/[id]', 'borrow-detail-screen', { params: creditLine }],
    ['borrow/[id]/history', 'borrow-history-screen', { params: creditLine }],
    [
      'borrow/[id]/history/[operationId]',
      'borrow-operation-detail-screen',
      { params: { ...creditLine, operationId: 'op1-100108' } },
    ],
    ['borrow/history', 'borrow-all-history-screen'],
    ['borrow/archive', 'borrow-archive-screen'],
    ['borrow/how-it-works', 'borrow-how-it-works-screen'],
    ['borrow/estimate', 'borrow-estimate-screen', { params: { asset: 'EUR' } }],
    ['borrow/open-credit-line', 'borrow-open-credit-line-screen', { params: { asset: 'EUR' } }],
    ['borrow/use-credit-line', 'borrow-use-credit-line-screen', { params: creditLine }],
    ['borrow/edit-collateral', 'borrow-edit-collateral-screen', { params: creditLine }],
    ['borrow/repayment', 'borrow-repayment-screen', { params: creditLine }],
    [
      'borrow/repayment/repay',
      'borrow-repay-screen',
      {
        params: creditLine,
        via: {
          path: `/borrow/repayment?id=${creditLine.id}`,
          steps: [{ tap: 'borrow-repayment-from-wallet' }],
        },
      },
    ],
  ],
  anna: [
    ['tfa-required', 'tfa-required-screen', bare],
    ['card', { text: 'tabs.card' }],
    ['card/application/step-1', { text: 'card.application.step1.question' }],
    ['card/application/step-2', { text: 'card.application.step2.question' }, afterAnswers(1)],
    ['card/application/step-3', { text: 'card.application.step3.question' }, afterAnswers(2)],
    ['card/application/step-4', { text: 'card.application.step4.question' }, afterAnswers(3)],
    ['card/create', { text: 'card.create.title' }, { ...afterAnswers(4), leavesTraces: true }],
  ],
  emil: [
    ['home', 'home-screen', tab],
    ['wallet', 'wallet-screen', tab],
    ['earn', 'earn-screen', tab],
    ['borrow', 'borrow-screen', tab],
    ['settings/tfa', 'settings-tfa-setup-screen'],
  ],
  dora: [
    ['home', 'home-screen', tab],
    ['card/create', { text: 'card.kyc-required.title' }],
  ],
}

/**
 * A missing `more` spreads to nothing: `['language', 'language-screen']` under `nobody` becomes an
 * object with just route, mark and user. The objects are new on each call, so compare screens by
 * `nameOf`, never with `===`.
 */
export const screensOf = (user: Visitor): Screen[] =>
  entries[user].map(([route, shows, more]) => ({ route, shows, user, ...more }))

/**
 * Keys come in the order written above, which fixes the places in `screens`: nobody has 12
 * entries, at 0 to 11, so the home screen of ben is at 12. The cast is needed because
 * `Object.keys` returns plain strings.
 */
export const visitors = Object.keys(entries) as Visitor[]

/** Every screen of the app: the browser's tours and the handset's walk this one table. */
export const screens = visitors.flatMap(screensOf)
