import { BaseAPI } from '@/core/api/BaseAPI'
import { config } from '@/core/config'

export interface AssetSummary {
  asset: string
  amount: string
  eq_asset: string
  amount_eq: string
}

export interface WalletSummaryAnswer {
  result?: { total?: { eq_asset: string; amount_eq: string }; by_asset?: AssetSummary[] }
}

export class WalletsAPI extends BaseAPI {
  get base() {
    return `${config().baseURL}/product/application/wallets/v1`
  }

  fetchWalletSummary(body: { period: '24H' }) {
    return this.doPost<WalletSummaryAnswer>('wallet/summary', body)
  }
}
