import { BaseAPI } from '@/core/api/BaseAPI'
import { config } from '@/core/config'

import type { WalletSummaryResult } from './walletSummary'

export interface WalletTransaction {
  type: 'credit' | 'debit'
  status: string
  /** Decimal text with its own sign: a debit is negative. */
  amount: string
  currency: string
  created_at: string
  details: { short: string; long: string }
  meta: { label: string; value: string }[]
  fee: { value: string; asset: string } | null
  card_transaction_id: string | null
  payment_public_id: string | null
}

export interface TransactionsRequest {
  offset: number
  limit: number
  currency?: string
  type?: WalletTransaction['type']
}

/** Balances and transactions. None of these requests ends a session. */
export class WalletsAPI extends BaseAPI {
  get base() {
    return `${config().baseURL}/product/application/wallets/v1`
  }

  /** The period is that of the changes in value. */
  fetchWalletSummary(request: { period: string }) {
    return this.doPost<{ result?: WalletSummaryResult }>('wallet/summary', request)
  }

  fetchWalletTransactions(request: TransactionsRequest) {
    return this.doPost<{ result?: { records?: WalletTransaction[]; count?: number } }>(
      'wallet/transactions',
      request,
    )
  }
}
