/*
 * Answers the app's calls about deposits, withdrawals, limits and payment history, working
 * directly on the shared world and its users. A bank rail goes from 'none' to 'creating' on the
 * first request, and a wait in world.waits or a decision from outside then moves it on through
 * setBank. A withdrawal is first requested, then confirmed step by step against the request found
 * by its id. Asset codes are upper case inside the world, so they are raised on the way in and
 * lowered in config and history answers.
 */
import { bankDetails } from './bankAccounts.ts'
import { defaultGate, depositAddress, gatesOf, isOpen, paymentView, setPaymentStatus } from './payments.ts'
import { completeStep, findRequest, mailedCode, requestWithdrawal, withdrawalFee } from './withdrawals.ts'
import { countAttempt, forgetAttempts, refuseLockedOut } from '../account/attempts.ts'
import { checkAuthenticator } from '../account/authenticator.ts'
import { recipient } from '../address-book/recipients.ts'
import { type Call, type Family, signedIn, verified } from '../machinery/endpoints.ts'
import { amount, asset, flag, oneOf, optional, pageNumber, sixDigits, text } from '../machinery/fields.ts'
import { Refusal } from '../machinery/refusal.ts'
import { balanceOf, newestFirst } from '../wallets/wallet.ts'
import { sendMail } from '../world/mail.ts'
import { plain } from '../world/money.ts'
import type { Asset, Gate, Rail, User, World } from '../world/state.ts'

/**
 * Finding a path's text in this list turns it into a Rail or undefined. The order also decides
 * which rail a bank-details decision takes when several are being created.
 */
const rails: Rail[] = ['sepa', 'fps', 'swift']

const config = (asset: Asset) => ({
  deposit_enabled: asset.deposit_enabled,
  withdrawal_enabled: asset.withdrawal_enabled,
  wallets_enabled: asset.wallets_enabled,
  gates: Object.values(asset.gates),
})

/** The asset that the path names. */
function pathAsset({ world, path }: Call, refusal = 'currency_not_found'): [string, Asset] {
  // Assets are keyed in upper case, so btc finds BTC. A missing code becomes the empty text and is
  // looked up like any other.
  const code = path.code?.toUpperCase() ?? ''
  const found = world.terms.assets[code]
  if (!found) throw new Refusal(refusal, { params: { currency: code } })
  return [code, found]
}

/**
 * The network and the gate each have a switch, and either one closes deposits.
 */
const takesDeposits = ({ network, deposit }: Gate): boolean =>
  network.enabled && deposit.enabled && !deposit.deactivate

const cryptoAddress = verified({}, (call) => {
  const [code, { deposit_enabled }] = pathAsset(call)
  const { world, user, path } = call
  // Bank gates are left out here, so naming one is answered as if it did not exist.
  const gates = gatesOf(world.terms, code).filter(({ type }) => type === 'manual')
  const gate = gates.find((one) => (path.gate ? one.name === path.gate : one.network.default))
  // This must come before the check for a missing gate: a closed asset answers deposit_disabled
  // even when the gate's name is wrong. After it, a missing gate is a wrong name if one was given,
  // or else an asset without a default network.
  if (!deposit_enabled || (gate && !takesDeposits(gate))) throw new Refusal('deposit_disabled')
  if (!gate) throw new Refusal(path.gate ? 'invalid_gate' : 'deposit_disabled')
  // The user id goes into destination_tag for XRP and into memo for XLM; for other assets both are
  // null.
  return {
    deposit_address: depositAddress(user.id, gate.name),
    destination_tag: code === 'XRP' ? user.id : null,
    memo: code === 'XLM' ? user.id : null,
    details_alternative: null,
  }
})

/** Starts a waiting time that runs from the first time somebody asks. */
function beginWait(world: World, user: User, member: string) {
  const wait = world.waits.find((one) => one.user === user.id && one.member === member)
  // Only an unset start is filled in, so asking again does not prolong the wait. Without a
  // matching wait nothing happens.
  if (wait) wait.since ??= world.now
}

const registrationStatus = verified({}, ({ world, user }) => {
  // Refusing first keeps the registration wait from starting for this state.
  if (user.bank.registration === 'documents')
    throw new Refusal('payment_error', { params: { code: 'DRIVERS_DOCUMENTS_NOT_SUPPORTED' } })
  beginWait(world, user, 'bank.registration')
  return { status: user.bank.registration }
})

const bankDeposit = verified({}, (call) => {
  const { world, user, path } = call
  const [code, { deposit_enabled }] = pathAsset(call, 'unknown_currency')
  const rail = rails.find((name) => name === path.rail)
  // A gate belongs to a rail when its type equals the rail's name. Asking for fps with eur finds
  // none and is refused as a method, not as a closed deposit.
  const gate = gatesOf(world.terms, code).find(({ type }) => type === rail)
  if (!rail || !gate) throw new Refusal('invalid_deposit_method')
  if (!deposit_enabled || !takesDeposits(gate)) throw new Refusal('deposit_disabled')
  // Only 'none' starts a wait, so repeated requests add no second one, and a state set by hand
  // stays as it is. Unlike beginWait, the time runs at once because this is the first request.
  if (user.bank[rail] === 'none') {
    user.bank[rail] = 'creating'
    world.waits.push({
      user: user.id,
      member: `bank.${rail}`,
      id: '',
      since: world.now,
      lasts: 'bank_details',
    })
  }
  return bankDetails(user, rail)
})

const railIsOpen = verified({}, ({ world: { terms }, path }) => {
  const rail = rails.find((name) => name === path.rail)
  // One asset with an open gate on the rail is enough. Success returns no body.
  const open = Object.entries(terms.assets).some(
    ([code, { deposit_enabled }]) =>
      deposit_enabled && gatesOf(terms, code).some((gate) => gate.type === rail && takesDeposits(gate)),
  )
  if (!open) throw new Refusal('deposit_disabled')
})

function setBank(world: World, user: User, part: string, state: string) {
  const known = (['registration', ...rails] as const).find((name) => name === part)
  // The part can come from the text of a wait, so an unknown name leaves the user untouched.
  if (!known) return
  user.bank[known] = state
  // Dropping the waits for this part keeps a decision: a wait still running would otherwise end
  // later and set the part to 'active' over, say, 'error'.
  world.waits = world.waits.filter((wait) => wait.user !== user.id || wait.member !== `bank.${part}`)
  if (known !== 'registration' && state === 'active') sendMail(world, user.email, 'bank-details')
}

const fee = signedIn({ gate: optional(text) }, (call, { gate: name }) => {
  const { terms } = call.world
  const [code] = pathAsset(call)
  // Only a missing gate falls back to the default. A name that the asset does not have is refused,
  // so the caller never gets the fee of another gate.
  const gate =
    name === undefined ? defaultGate(terms, code) : gatesOf(terms, code).find((one) => one.name === name)
  if (!gate) throw new Refusal('invalid_gate')
  return { fee: withdrawalFee(gate) }
})

/**
 * The fields are checked before requestWithdrawal sees the wish. Money moves only later, with the
 * last confirmation.
 */
const withdraw = verified(
  {
    type: oneOf('withdrawal'),
    method: text,
    currency: asset,
    gate: optional(text),
    amount,
    check_fee: text,
    exact_amount: flag,
    recipient_details: recipient,
  },
  ({ world, user }, wish) => requestWithdrawal(world, user, wish),
)

const confirmByAuthenticator = signedIn({ token: sixDigits }, ({ world, user, path }, { token }) => {
  // The request must be waiting for this very step, so it is looked up before the code is checked.
  const request = findRequest(world, user, path.id, 'totp')
  checkAuthenticator(world, user, token)
  // The answer below reads the steps after this call has taken one off: with totp and email open,
  // email remains and payment_confirmed is false.
  completeStep(world, user, request)
  return {
    payment_confirmed: request.steps.length === 0,
    email_confirmation_required: request.steps.length > 0,
  }
})

const confirmByMail = signedIn({ email_token: sixDigits }, ({ world, user, path }, { email_token }) => {
  const request = findRequest(world, user, path.id, 'email')
  // Checked before the codes are compared, so a right code does not help while the user is locked
  // out.
  refuseLockedOut(user, 'withdrawal_email')
  if (mailedCode(world, user, request) !== email_token) {
    countAttempt(world, user, 'withdrawal_email')
    throw new Refusal('email_token_invalid')
  }
  completeStep(world, user, request)
  // Reached only when the step went through; if completeStep refuses, the counted attempts stay.
  forgetAttempts(world, user, 'withdrawal_email')
})

const paging = { page: optional(pageNumber), page_size: optional(pageNumber) }

/**
 * Pages start at 1: page 2 of 30 takes records 30 to 59 by index. The count covers all records
 * before the cut, and a page past the end is empty.
 */
const cutPage = <T>(records: T[], { page = 1, page_size = 30 }: { page?: number; page_size?: number }) => ({
  records: records.slice((page - 1) * page_size, page * page_size),
  count: records.length,
})

const history = signedIn(
  { ...paging, currency: optional(text) },
  ({ world, user, origin }, { currency, ...page }) => {
    // Payments hold their currency in lower case, unlike the world's assets. An empty currency
    // means no filter.
    const code = currency ? asset(currency, 'currency', world.terms).toLowerCase() : undefined
    // Filtering comes before the cut, so pages and count cover only the chosen currency.
    const { records, count } = cutPage(
      newestFirst(user.payments).filter((payment) => !code || payment.currency === code),
      page,
    )
    return { records: records.map((payment) => paymentView(world.terms, user, payment, origin)), count }
  },
)

export const finance: Family = {
  base: '/api/finance',
  wrapped: false,
  midnight(world) {
    for (const user of world.users) user.withdrawals.used = '0'
  },
  ended: {
    payments(world, user, { id }) {
      // The wait holds only the id, so the payment is looked up again when the time is over, and
      // nothing happens if it is gone.
      const payment = user.payments.find(({ public_id }) => public_id === id)
      if (payment) setPaymentStatus(world, user, payment, 'completed')
    },
    // The member 'bank.sepa' becomes 'sepa', the part that setBank expects.
    bank: (world, user, wait) => setBank(world, user, wait.member.slice('bank.'.length), 'active'),
  },
  decide: {
    'bank-registration'(world, user, approve) {
      setBank(world, user, 'registration', approve ? 'active' : 'rejected')
      return true
    },
    'bank-details'(world, user, approve, id) {
      // A given id picks that rail in whatever state it is; without one, the first rail still
      // being created is taken. False tells the caller that there was nothing to decide.
      const rail = rails.find((name) => (id ? name === id : user.bank[name] === 'creating'))
      if (rail) setBank(world, user, rail, approve ? 'active' : 'error')
      return rail !== undefined
    },
  },
  endpoints: {
    'GET config': signedIn({}, ({ world: { terms } }) => ({
      circle_enabled: false,
      currencies: Object.fromEntries(
        Object.entries(terms.assets).map(([code, asset]) => [code.toLowerCase(), config(asset)]),
      ),
      gates_common: terms.networks,
    })),
    'GET config/{code}': signedIn({}, (call) => config(pathAsset(call)[1])),
    'GET next/balances/{code}': signedIn({}, (call) => plain(balanceOf(call.user, pathAsset(call)[0]))),
    'GET lending/rates': signedIn({}, () => ({ rates: {} })),

    'GET payment-instructions/registration_status': registrationStatus,
    'GET payment-instructions/crypto/deposit/{code}': cryptoAddress,
    'GET payment-instructions/crypto/deposit/{gate}/{code}': cryptoAddress,
    'GET payment-instructions/{rail}/deposit/{code}': bankDeposit,
    'POST payment-check/{rail}': railIsOpen,

    'GET payments/user-withdrawal-limit/{code}': signedIn({}, (call) => {
      // Called only to refuse an unknown code. The limit belongs to the user and is the same for
      // every asset.
      pathAsset(call)
      return { max_amount: call.user.withdrawals.max, used_amount: call.user.withdrawals.used }
    }),
    'POST payments/user-withdrawal-fee/{code}': fee,
    'POST payments': withdraw,
    'POST payments/{id}/totp-auth': confirmByAuthenticator,
    'POST payments/{id}/email-auth': confirmByMail,

    'GET payments/history': history,
    'GET payments/history/{id}': signedIn({}, ({ world, user, path, origin }) => {
      // Only the user's own payments are searched, so another user's id is answered like one that
      // does not exist.
      const payment = user.payments.find(({ public_id }) => public_id === path.id)
      if (!payment) throw new Refusal('transaction_id_invalid')
      return paymentView(world.terms, user, payment, origin)
    }),
    'GET payments/pending': signedIn({}, ({ world, user, origin }) => ({
      records: newestFirst(user.payments)
        .filter(isOpen)
        .map((payment) => paymentView(world.terms, user, payment, origin)),
    })),
    'GET transactions/history': signedIn(paging, ({ user }, page) => {
      const { records, count } = cutPage(newestFirst(user.transactions), page)
      // The fee's asset needs lowering too, and an entry without a fee keeps its empty value.
      const lower = records.map(({ currency, fee, ...entry }) => ({
        ...entry,
        currency: currency.toLowerCase(),
        fee: fee && { ...fee, asset: fee.asset.toLowerCase() },
      }))
      return { records: lower, count }
    }),
  },
}
