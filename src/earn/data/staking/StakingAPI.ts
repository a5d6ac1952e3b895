import { BaseAPI } from '@/core/api/BaseAPI'
import { list, present, readResult, record, type Reader } from '@/core/api/readers'
import { config } from '@/core/config'

import { stakingAssetInfo, stakingPosition, stakingTransaction, unstakingOperation } from './stakingRecords'
import { transactionsAnswer, type Paging } from '../transactionPages'

export interface StakingOperation {
  /** The server carries an id out once: a retry sends the same one. */
  operation_id: string
  asset: string
  amount: string
}

export type StakingTransactionsRequest = Paging & { asset?: string }

/** None of the requests ends a session. */
export class StakingAPI extends BaseAPI {
  get base() {
    return `${config().baseURL}/product/application/staking/v1`
  }

  assetsInfo() {
    return this.ask('assets/info', {}, record({ assets: list(stakingAssetInfo) }))
  }

  deposit(request: StakingOperation) {
    return this.ask('positions/deposit', request, present)
  }

  withdraw(request: StakingOperation) {
    return this.ask('positions/withdraw', request, present)
  }

  claimRewards(request: StakingOperation) {
    return this.ask('positions/claim_rewards', request, present)
  }

  listPositions(request: { asset?: string | null } = {}) {
    return this.ask('positions/list', request, record({ stake_positions: list(stakingPosition) }))
  }

  listTransactions(request: StakingTransactionsRequest = {}) {
    return this.ask('transactions/list', request, transactionsAnswer(stakingTransaction))
  }

  listUnstakingOperations(request: { asset: string }) {
    return this.ask('operations/unstaking', request, record({ operations: list(unstakingOperation) }))
  }

  private async ask<Result>(path: string, body: object, result: Reader<Result>): Promise<Result> {
    return readResult(result, await this.doPost(path, body))
  }
}
