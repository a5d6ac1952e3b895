import type { Application, Card, CardTransaction } from '../cards/records.ts'
import type { CreditLine, CreditLineOperation, LendingTerms } from '../lending/state.ts'
import type { Entry, Maintenance, QueuedAnswer } from '../machinery/journal.ts'

/** Text as in "2026-09-05T14:30:00Z". */
export type Time = string

export interface Money {
  asset: string
  amount: string
}

export interface Gate {
  name: string
  /** "manual": a crypto network. */
  type: 'manual' | Rail
  network: { enabled: boolean; default: boolean; code: string; position: number }
  deposit: {
    enabled: boolean
    deactivate: boolean
    minimal_amount: string
    fee_base: string
    fee_percent: string
    confirmations_target: number | null
    confirmations_mean_min: number | null
  }
  withdraw: {
    enabled: boolean
    deactivate: boolean
    minimal_amount: string
    fee_base: string
    fee_percent: string
    decimals: number
  }
}

export type Rail = 'sepa' | 'fps' | 'swift'

export interface GateCommon {
  network: { display_name: string; display_full_name: string; display_asset: string; position: number }
  re: { re_address: string }
}

export interface Asset {
  name: string
  ticker: string
  /** In EUR. */
  price: string | null
  /** Of the last day, in percent. */
  change: string | null
  decimals: number
  scopes: string[]
  collateral_ltv: string | null
  supply: string | null
  total_supply: string | null
  contracts: { platform_name: string; contract_address: string; platform_logo: string }[]
  deposit_enabled: boolean
  withdrawal_enabled: boolean
  wallets_enabled: boolean
  gates: Record<string, Gate>
}

export interface FlexTariff {
  id: string
  currency: string
  apy: string
  min_deposit: Money
  min_withdrawal: Money
}

export interface FixedTariff {
  id: string
  currency: string
  apr: string
  old_apr?: string
  /** "M3": three months. */
  period: string
  min_deposit: Money
  /** "0": none. */
  balance_limit: Money
}

export type Waiting = Record<'from_days' | 'to_days' | 'from_hours' | 'to_hours', number | null>

export interface StakingAssetInfo {
  asset: string
  apy: string
  min_deposit_amount: string
  min_withdrawal_amount: string
  deposit_decimals: number
  withdrawal_decimals: number
  staking_waiting: Waiting | null
  unstaking_waiting: Waiting | null
}

export interface Terms {
  assets: Record<string, Asset>
  networks: Record<string, GateCommon>
  /** The limits are in EUR; an estimate is valid for seconds. */
  exchange: { fee_percent: string; min: string; max: string; valid_for: number; disabled: string[] }
  savings: { flexible: FlexTariff[]; fixed: FixedTariff[] }
  staking: StakingAssetInfo[]
  cards: { price: string; reissue_price: string }
  lending: LendingTerms
  /** In hours. */
  whitelisting_periods: number[]
  /** Seconds until a waiting thing moves on; null: it waits for a decision. */
  timing: Record<string, number | null>
}

type Verification = 'verified' | 'pending' | 'unverified' | 'rejected'
export type Step = 'totp' | 'email'

export interface Payment {
  public_id: string
  type: 'deposit' | 'withdrawal'
  amount: string
  currency: string
  created_at: Time
  status: 'new' | 'pending' | 'processing' | 'completed' | 'failed' | 'declined' | 'cancelled'
  method: 'crypto' | Rail
  gate: string
  fee: string
  /** What can't be derived from the payment itself. */
  details: { address?: string; confirmation?: number }
}

export interface Transaction {
  type: 'credit' | 'debit'
  status: 'completed' | 'pending' | 'processing' | 'failed'
  amount: string
  currency: string
  created_at: Time
  details: { short: string; long: string }
  meta: { label: string; value: string }[]
  fee: { value: string; asset: string } | null
  card_transaction_id: string | null
  payment_public_id: string | null
}

export interface SavingsTransaction {
  type: 'DEPOSIT' | 'WITHDRAWAL' | 'INTEREST_ACCRUAL'
  time: Time
  amount: Money
}

export interface FixedAccount {
  id: string
  tariff_id: string
  currency: string
  apr: string
  period: string
  status: 'ACTIVE' | 'MATURED' | 'CLOSED'
  opened_at: Time
  matures_at: Time
  principal: { value: Money }
  interest: { value: Money }
  auto_renew: boolean
}

export interface StakingPosition {
  id: string
  asset: string
  stake_balance: { value: Money }
  total_rewards: { value: Money }
  claimable_rewards: { value: Money }
  ready_for_unstake: { value: Money }
  current_apy: string
}

export interface Invitation {
  link: { code: string }
  updated_at: Time
  referee: { email: string }
  status: { type: 'COMPLETED' | 'DECLINED' | 'IN_PROGRESS'; message: string }
  /** Id of the user whose steps it follows. Without one it stays as it is. */
  friend?: string
}

export interface StakingTransaction {
  id: string
  type: 'DEPOSIT' | 'INTEREST' | 'CLAIM_REWARD' | 'WITHDRAWAL'
  status: 'PENDING' | 'CLOSURE' | 'COMPLETE'
  time: Time
  amount: Money
}

export interface UnstakingOperation {
  /** That of its transaction. */
  id: string
  asset: string
  status: 'PENDING' | 'PROCESSING' | 'COMPLETED' | 'FAILED'
  amount: Money
  due: Time
}

export interface AddressEntry {
  id: string
  currency: string
  label: string
  gate: string
  status: 'active' | 'creating' | 'inactive' | 'deleting' | 'error' | 'rejected'
  is_whitelisting_waiting_period: boolean
  wallet_address?: string
  address_tag?: string
  account_number?: string
  sort_code?: string
  beneficiary_name?: string
}

/** An entry that is not in the address book yet. */
export type AddressDraft = Omit<AddressEntry, 'id' | 'status' | 'is_whitelisting_waiting_period'>

interface Whitelisting {
  enabled: boolean
  is_allow_window: boolean
  is_disallow_window: boolean
  can_cancel_enable: boolean
  can_cancel_disable: boolean
  /** Hours that a new entry waits; 0 while whitelisting has never been on. */
  period: number
}

export interface User {
  id: string
  email: string
  password: string | null
  name: string
  country: string
  ip: string
  lang: string
  registered: Time
  account_type: 'personal' | 'corporate'
  activated: boolean
  disabled: boolean
  google: boolean
  verification: Verification
  document_expiry: 'expiring_soon' | 'expired' | null
  tfa: 'disabled' | 'totp'
  totp_secret: string
  display_currency: string
  balances: Record<string, string>
  /** Failures counted towards a lock-out. */
  attempts: Record<string, number>
  bank: Record<Rail | 'registration', string>
  withdrawals: { steps: Step[] | null; disabled: boolean; hold_until: Time | null; max: string; used: string }
  payments: Payment[]
  transactions: Transaction[]
  /** Newest first. */
  address_book: AddressEntry[]
  whitelisting: Whitelisting
  savings: {
    flexible: Record<string, { balance: string; interest: string }>
    fixed: FixedAccount[]
    individual_tariffs: FixedTariff[]
    /** By tariff, the oldest first. */
    transactions: Record<string, SavingsTransaction[]>
  }
  staking: {
    positions: StakingPosition[]
    transactions: StakingTransaction[]
    operations: UnstakingOperation[]
  }
  credit_lines: CreditLine[]
  credit_line_operations: CreditLineOperation[]
  referral: { code: string; reward: Money; invitations: Invitation[] }
  card_application: Application | null
  cards: Card[]
  card_transactions: CardTransaction[]
  push_tokens: { token: string; type: string; device: string }[]
  mobile_info: object | null
  /** The click that led to the registration. */
  tid?: string
}

export type Stage = 'activation' | 'login-tfa' | 'reset-tfa' | 'reset-open' | 'signed-in'

export interface Session {
  /** The secret of the header. */
  id: string
  /** The name under which the user's list shows it. */
  name: string
  user: string
  stage: Stage
  since: number
  lastSeen: number
  os: string
  browser: string
  ip: string
  country: string
  pushTokens: string[]
}

export type MailKind =
  | 'activation'
  | 'password-reset'
  | 'change-email-current'
  | 'change-email-new'
  | 'withdrawal'
  | 'whitelisting-enable'
  | 'whitelisting-disable'
  | 'bank-details'
  | 'card'

export interface Mail {
  id: string
  at: Time
  to: string
  kind: MailKind
  subject: string
  code?: string
  token?: string
  link?: string
}

/** A secret that was mailed and opens something until its time is over. */
export interface Secret {
  user: string
  kind: MailKind
  value: string
  until: number
  /** What it was mailed for: a new address, a payment. */
  purpose: string
}

/** Something that moves on by itself after a while. */
export interface Wait {
  user: string
  /** The member of the user's record that will change, "bank.sepa". */
  member: string
  /** The record within that member, if it is a list. */
  id: string
  /** null: the time has not begun. */
  since: number | null
  /** Seconds, or the name of a waiting time of the terms. */
  lasts: number | string
}

/** A withdrawal that waits for its confirmations. */
export interface WithdrawalRequest {
  payment: Payment
  user: string
  steps: Step[]
  since: number
}

export interface World {
  terms: Terms
  users: User[]
  /** The present moment in milliseconds: of the request, or of what is being settled. */
  now: number
  /** What the world's clock is ahead of the machine's. */
  ahead: number
  waits: Wait[]
  sessions: Session[]
  mail: Mail[]
  secrets: Secret[]
  withdrawalRequests: WithdrawalRequest[]
  /** New entries of address books that wait for the authenticator code. */
  addressRequests: { user: string; tracking_id: string; draft: AddressDraft }[]
  /** Tokens of the identity check, with the id of their user. */
  identityTokens: Map<string, string>
  /** Challenges of the Apple sign-in, with the time until which they hold. */
  challenges: Map<string, number>
  /** Authenticator codes that have been used. */
  usedCodes: Set<string>
  /** Last numbers given out, by what they number. */
  numbers: Record<string, number>
  remoteConfiguration: Record<string, string>
  requests: Entry[]
  answers: QueuedAnswer[]
  maintenance: Maintenance | null
}

export const timeText = (ms: number): Time => new Date(ms).toISOString().slice(0, 19) + 'Z'

export const nextNumber = (world: World, of: string): number =>
  (world.numbers[of] = (world.numbers[of] ?? 0) + 1)

/** Finds a user by id or e-mail address. */
export const findUser = (world: World, name: string): User | undefined =>
  world.users.find((user) => user.id === name || user.email.toLowerCase() === name.toLowerCase())
