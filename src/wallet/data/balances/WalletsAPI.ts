/*
 * Sends the wallet's two requests, for the summary and for a page of transactions, and checks the
 * answers before anyone uses them. Both are posted below `base`, and `readResult` turns the raw
 * answer into the shape described by the reader it is given.
 */
import { BaseAPI } from '@/core/api/BaseAPI'
import { list, number, optional, readResult, record } from '@/core/api/readers'
import { config } from '@/core/config'

import { walletSummary } from './walletSummary'
import { walletTransaction, type WalletTransaction } from './walletTransaction'

export type { WalletTransaction } from './walletTransaction'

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
  async fetchWalletSummary(request: { period: string }) {
    return readResult(walletSummary, await this.doPost('wallet/summary', request))
  }

  async fetchWalletTransactions(request: TransactionsRequest) {
    const page = readResult(
      record({ records: list(walletTransaction), count: optional(number) }),
      await this.doPost('wallet/transactions', request),
    )
    // The page is spread last, so the server's count wins over the number of records: an empty
    // page with a count of 70 gives 70.
    return { count: page.records.length, ...page }
  }
}
