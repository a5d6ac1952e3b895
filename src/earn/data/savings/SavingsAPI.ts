import { BaseAPI } from '@/core/api/BaseAPI'
import {
  flag,
  identifier,
  list,
  money,
  nullable,
  orElse,
  present,
  readResult,
  record,
  type Money,
  type Reader,
} from '@/core/api/readers'
import { config } from '@/core/config'

import {
  fixedAccount,
  fixedDepositPreview,
  fixedTariff,
  flexTariff,
  savingsAccount,
  savingsTransaction,
} from './savingsRecords'
import { transactionsAnswer, type Paging } from '../transactionPages'

export interface SavingsTransfer {
  tariff_id: string
  amount: Money
}

export interface FixedDepositRequest extends SavingsTransfer {
  /** These three as the preview gave them. */
  apr: string
  period: string
  operation_id: string
  auto_renew: boolean
}

export interface AutoRenewal {
  account_id: string
  auto_renew: boolean
}

export interface SavingsTransactionsRequest extends Paging {
  tariff_id: string
  type?: string
}

const totals = { total_balance_eq: nullable(money), total_interest_eq: nullable(money) }
const transactions = transactionsAnswer(savingsTransaction)

/** Flexible and fixed-term savings. None of the requests ends a session. */
export class SavingsAPI extends BaseAPI {
  get base() {
    return `${config().baseURL}/product/application/savings/v1`
  }

  listFlexTariffs(request: { currency?: string } = {}) {
    return this.ask('tariffs/flex/list', request, record({ tariffs: list(flexTariff) }))
  }

  listAccounts() {
    return this.ask('accounts/flex/list', {}, record({ accounts: list(savingsAccount), ...totals }))
  }

  getAccount(request: { tariff_id: string; period: string }) {
    return this.ask('accounts/flex/get', request, record({ account: savingsAccount }))
  }

  deposit(request: SavingsTransfer) {
    return this.ask('accounts/flex/deposit', request, present)
  }

  withdraw(request: SavingsTransfer) {
    return this.ask('accounts/flex/withdraw', request, present)
  }

  listTransactions(request: SavingsTransactionsRequest) {
    return this.ask('transactions/flex/list', request, transactions)
  }

  accountsSummary() {
    return this.ask('accounts/summary', {}, record(totals))
  }

  listFixedTariffs(request: { currency?: string } = {}) {
    const tariffs = list(fixedTariff)
    return this.ask(
      'tariffs/fixed/list',
      request,
      record({ tariffs, individual_tariffs: orElse(tariffs, []) }),
    )
  }

  listFixedAccounts(request: { status?: string } = {}) {
    const answer = record({
      accounts: list(fixedAccount),
      total_principal_eq: nullable(money),
      total_interest_eq: nullable(money),
    })
    return this.ask('accounts/fixed/list', request, answer)
  }

  getFixedAccount(request: { account_id: string }) {
    return this.ask('accounts/fixed/get', request, record({ account: fixedAccount }))
  }

  previewFixedDeposit(request: SavingsTransfer) {
    return this.ask('accounts/fixed/deposit/preview', request, fixedDepositPreview)
  }

  depositFixed(request: FixedDepositRequest) {
    return this.ask('accounts/fixed/deposit', request, present)
  }

  toggleAutoRenew(request: AutoRenewal) {
    return this.ask(
      'accounts/fixed/toggle-auto-renew',
      request,
      record({ account_id: identifier, auto_renew: flag }),
    )
  }

  listFixedTransactions(request: Partial<SavingsTransactionsRequest> = {}) {
    return this.ask('transactions/fixed/list', request, transactions)
  }

  private async ask<Result>(path: string, body: object, result: Reader<Result>): Promise<Result> {
    return readResult(result, await this.doPost(path, body))
  }
}
