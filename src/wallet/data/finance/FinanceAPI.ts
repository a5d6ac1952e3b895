import type { AxiosResponse } from 'axios'

import { BaseAPI, pathSegment } from '@/core/api/BaseAPI'
import { config } from '@/core/config'

import type { PaymentGateway } from '../assets/gateway'

/** One asset's switches and its routes, as answered: any member may be missing. */
export interface CurrencyConfig {
  deposit_enabled?: boolean
  withdrawal_enabled?: boolean
  wallets_enabled?: boolean
  gates?: GateConfig[]
}

export interface GateConfig {
  name?: string
  type?: PaymentGateway
  network?: { enabled: boolean; default: boolean; code: string; position: number }
  deposit?: {
    enabled?: boolean
    deactivate?: boolean
    minimal_amount?: string
    fee_base?: string
    fee_percent?: string
    confirmations_target?: number | null
    confirmations_mean_min?: number | null
  }
  withdraw?: {
    enabled?: boolean
    deactivate?: boolean
    minimal_amount?: string
    fee_base?: string
    fee_percent?: string
    decimals?: number | null
  }
}

/** How a network is shown, and the pattern that its addresses match. */
export interface GateCommonConfig {
  network: { display_name: string; display_full_name: string; display_asset: string; position: number }
  re: { re_address: string }
}

export interface FinanceConfig {
  circle_enabled: boolean
  currencies: Record<string, CurrencyConfig>
  gates_common: Record<string, GateCommonConfig>
}

interface DepositAddressAnswer {
  deposit_address: string
  destination_tag?: string | null
  memo?: string | null
  details_alternative?: string | null
}

export interface DepositAddress {
  walletAddress: string
  destinationTag: string | null
  memo: string | null
  detailsAlternative: string | null
}

export interface BankDetails {
  /** Any status but "error" and "active" means that the account is still being set up. */
  status: string
  beneficiary_name?: string
  beneficiary_address?: string
  account_number?: string
  iban?: string
  bic?: string
  swift?: string
  bank_name?: string
  bank_address?: string
  reference_id?: string
  sort_code?: string
}

export interface WithdrawalRequest {
  type: 'withdrawal'
  /** "crypto" or a bank rail. */
  method: string
  amount: string
  currency: string
  gate?: string
  /** The fee that the user saw. */
  check_fee: string
  exact_amount: boolean
  recipient_details: Record<string, string | null | undefined>
}

export interface WithdrawalResult {
  payment_id: string
  payment_confirmed: boolean
  tfa_require: boolean
  email_confirmation_required: boolean
}

export interface PaymentRecord {
  public_id: string
  type: 'deposit' | 'withdrawal'
  /** Without a sign. */
  amount: string
  currency: string
  created_at: string
  status: string
  /** "crypto" or a bank rail. */
  method: string
  gate: string
  fee: string
  network: { display_name: string; display_full_name: string } | null
  details: {
    address: string | null
    txid: string | null
    hash: string | null
    block_explorer_link: string | null
    confirmation: number | null
    confirmations_target: number | null
  }
}

function depositAddress(answer: DepositAddressAnswer): DepositAddress {
  return {
    walletAddress: answer.deposit_address,
    destinationTag: answer.destination_tag ?? null,
    memo: answer.memo ?? null,
    detailsAlternative: answer.details_alternative || null,
  }
}

/** The currencies configuration. It is also read where a lost session must not sign the user out. */
export class FinanceBaseAPI extends BaseAPI {
  get base() {
    return `${config().baseURL}/finance`
  }

  fetchConfig() {
    return this.doGet<FinanceConfig>('config')
  }

  async fetchCurrencyConfig(code: string) {
    return this.doGet<CurrencyConfig>(`config/${pathSegment(code)}`)
  }
}

/** Balances, deposits, withdrawals and payments. Every request ends a session that the server no longer knows. */
export class FinanceAPI extends FinanceBaseAPI {
  handleRequest<Body>(request: Promise<AxiosResponse<Body>>): Promise<Body> {
    return this.auth_redirect(super.handleRequest(request))
  }

  /** The bare balance of one asset. */
  async fetchBalance(code: string) {
    return this.doGet(`next/balances/${pathSegment(code)}`)
  }

  async getCryptoDepositAddress(currency: string) {
    const path = `payment-instructions/crypto/deposit/${pathSegment(currency)}`
    return depositAddress(await this.doGet<DepositAddressAnswer>(path))
  }

  async getCryptoDepositAddressWithGate(currency: string, gate: string) {
    const path = `payment-instructions/crypto/deposit/${pathSegment(gate)}/${pathSegment(currency)}`
    return depositAddress(await this.doGet<DepositAddressAnswer>(path))
  }

  /** Succeeds when the rail is open to the user. */
  async checkingPossibilityPayment(rail: string) {
    return this.doPost(`payment-check/${pathSegment(rail)}`)
  }

  async getBankDetails(method: string, type: string, currency: string, amount: string) {
    const path = [method, type, currency].map(pathSegment).join('/')
    return this.doGet<BankDetails>(`payment-instructions/${path}`, { amount })
  }

  registerUserStatus() {
    return this.doGet<{ status: string }>('payment-instructions/registration_status')
  }

  createWithdrawalRequest(request: WithdrawalRequest) {
    return this.doPost<WithdrawalResult>('payments', request)
  }

  async totpConfirmWithdrawalRequest(paymentId: string, token: string) {
    return this.doPost<Pick<WithdrawalResult, 'payment_confirmed' | 'email_confirmation_required'>>(
      `payments/${pathSegment(paymentId)}/totp-auth`,
      { token },
    )
  }

  async emailConfirmationWithdrawalRequest(paymentId: string, emailToken: string) {
    return this.doPost(`payments/${pathSegment(paymentId)}/email-auth`, { email_token: emailToken })
  }

  async getUserWithdrawalFee(currency: string, gate?: string, signal?: AbortSignal) {
    const path = `payments/user-withdrawal-fee/${pathSegment(currency)}`
    return this.doPost<{ fee: string }>(path, { gate }, { signal })
  }

  fetchPayments(query: { page: number; page_size: number; currency?: string }) {
    return this.doGet<{ records: PaymentRecord[]; count: number }>('payments/history', query)
  }

  async fetchPaymentDetails(paymentId: string) {
    return this.doGet<PaymentRecord>(`payments/history/${pathSegment(paymentId)}`)
  }

  async getWithdrawalLimit(currency: string) {
    return this.doGet<{ max_amount: string; used_amount: string }>(
      `payments/user-withdrawal-limit/${pathSegment(currency)}`,
    )
  }

  fetchRecentPayments() {
    return this.doGet<{ records: PaymentRecord[] }>('payments/pending')
  }
}
