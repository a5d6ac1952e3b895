/*
 * Wraps the finance endpoints in typed methods. Most follow one route: values meant for the path
 * go through pathSegment, the request is sent, and a reader checks the answer before the caller
 * gets it, so an answer of the wrong shape rejects just as a failed request does. The base class
 * offers configuration only; the derived one adds the rest and changes how each response is
 * handled.
 */
import type { AxiosResponse } from 'axios'

import { BaseAPI, pathSegment } from '@/core/api/BaseAPI'
import { decimal, filledText, list, number, optional, read, record, tryRead } from '@/core/api/readers'
import { config } from '@/core/config'

import { currencyConfigWithGates, financeConfig } from './configRecords'
import {
  bankDetails,
  confirmationResult,
  depositAddress,
  paymentRecord,
  withdrawalResult,
} from './paymentRecords'

export type { CurrencyConfig, FinanceConfig, GateCommonConfig, GateConfig } from './configRecords'
export type { BankDetails, DepositAddress, PaymentRecord } from './paymentRecords'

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

/** The currencies configuration. It is also read where a lost session must not sign the user out. */
export class FinanceBaseAPI extends BaseAPI {
  /**
   * A getter, so the base URL is looked up in the configuration at each use and not fixed when the
   * object is created.
   */
  get base() {
    return `${config().baseURL}/finance`
  }

  async fetchConfig() {
    return read(financeConfig, await this.doGet('config'))
  }

  async fetchCurrencyConfig(code: string) {
    return read(currencyConfigWithGates, await this.doGet(`config/${pathSegment(code)}`))
  }
}

/** Balances, deposits, withdrawals and payments. Every request ends a session that the server no longer knows. */
export class FinanceAPI extends FinanceBaseAPI {
  /**
   * Wraps the inherited handling instead of replacing it. The configuration calls inherited from
   * FinanceBaseAPI pass through here as well, so the same fetchConfig can end the session or leave
   * it, depending on the class it is called on.
   */
  handleRequest<Body>(request: Promise<AxiosResponse<Body>>): Promise<Body> {
    return this.auth_redirect(super.handleRequest(request))
  }

  /** The bare balance of one asset; null if the answer is none. */
  async fetchBalance(code: string) {
    // Only an unreadable answer becomes null; a failed request or a refused code still rejects.
    return tryRead(decimal, await this.doGet(`next/balances/${pathSegment(code)}`)) ?? null
  }

  async getCryptoDepositAddress(currency: string) {
    const path = `payment-instructions/crypto/deposit/${pathSegment(currency)}`
    return read(depositAddress, await this.doGet(path))
  }

  async getCryptoDepositAddressWithGate(currency: string, gate: string) {
    const path = `payment-instructions/crypto/deposit/${pathSegment(gate)}/${pathSegment(currency)}`
    return read(depositAddress, await this.doGet(path))
  }

  /** Succeeds when the rail is open to the user. */
  async checkingPossibilityPayment(rail: string) {
    return this.doPost(`payment-check/${pathSegment(rail)}`)
  }

  async getBankDetails(method: string, type: string, currency: string, amount: string) {
    // Each part is checked before joining, so the slashes between them are the only ones added.
    // The amount travels apart from the path.
    const path = [method, type, currency].map(pathSegment).join('/')
    return read(bankDetails, await this.doGet(`payment-instructions/${path}`, { amount }))
  }

  async registerUserStatus() {
    return read(record({ status: filledText }), await this.doGet('payment-instructions/registration_status'))
  }

  async createWithdrawalRequest(request: WithdrawalRequest) {
    return read(withdrawalResult, await this.doPost('payments', request))
  }

  async totpConfirmWithdrawalRequest(paymentId: string, token: string) {
    const path = `payments/${pathSegment(paymentId)}/totp-auth`
    // The reader rejects an answer that neither ends the withdrawal nor names a next step, so a
    // resolved promise means the code was taken.
    return read(confirmationResult, await this.doPost(path, { token }))
  }

  async emailConfirmationWithdrawalRequest(paymentId: string, emailToken: string) {
    // The answer is handed back unread, so callers should rely on success or failure and not on
    // its shape.
    return this.doPost(`payments/${pathSegment(paymentId)}/email-auth`, { email_token: emailToken })
  }

  async getUserWithdrawalFee(currency: string, gate?: string, signal?: AbortSignal) {
    const path = `payments/user-withdrawal-fee/${pathSegment(currency)}`
    // The signal lets a caller drop a request that is no longer wanted, for example when the
    // currency changes before the fee arrives.
    return read(record({ fee: decimal }), await this.doPost(path, { gate }, { signal }))
  }

  async fetchPayments(query: { page: number; page_size: number; currency?: string }) {
    const page = read(
      record({ records: list(paymentRecord), count: optional(number) }),
      await this.doGet('payments/history', query),
    )
    // The page is spread last, so a count in the answer wins over the number of records: 20
    // records with a count of 57 give 57.
    return { count: page.records.length, ...page }
  }

  async fetchPaymentDetails(paymentId: string) {
    return read(paymentRecord, await this.doGet(`payments/history/${pathSegment(paymentId)}`))
  }

  async getWithdrawalLimit(currency: string) {
    const path = `payments/user-withdrawal-limit/${pathSegment(currency)}`
    // Both amounts must be readable decimals; if either is missing the call rejects, so no limit
    // is reported from half an answer.
    return read(record({ max_amount: decimal, used_amount: decimal }), await this.doGet(path))
  }

  async fetchRecentPayments() {
    return read(record({ records: list(paymentRecord) }), await this.doGet('payments/pending'))
  }
}
