import type { Money, Time } from '../world/state.ts'

export interface AprTier {
  max_ltv_percentage: string
  apr_percent: string
}

export interface LendingTerms {
  borrow_assets: string[]
  /** The smallest limit, in the borrow asset. */
  min: string
  /** In EUR: a line with a higher limit waits for a decision. */
  review_above: string
  apr_tiers: AprTier[]
  liquidation_risk: string
  liquidation: string
  /** What selling collateral costs on top. */
  sale_percent: string
  can_add: boolean
  can_withdraw: boolean
}

export interface CreditLine {
  id: string
  version: number
  status: 'PENDING' | 'ACTIVE' | 'CLOSED' | 'REJECTED' | 'LIQUIDATED'
  borrow_asset: string
  collateral: Money[]
  used: string
  /** The limit when the line was opened. */
  requested: string
  created_at: Time
  closed_at: Time | null
  liquidated_at: Time | null
  rejected_at: Time | null
}

export interface CreditLineOperation {
  id: string
  secured_financing_id: string
  type:
    | 'DAILY_INTEREST_ACCRUAL'
    | 'FULL_REPAYMENT'
    | 'PARTIAL_REPAYMENT'
    | 'USAGE'
    | 'COLLATERAL_ADDITION'
    | 'COLLATERAL_WITHDRAWAL'
  amount: Money
  created_at: Time
  ltv_percent?: string
  apr_percent?: string
  interest?: Money
  principal?: Money
}

export const lendingTerms = (): LendingTerms => ({
  borrow_assets: ['EUR', 'USDT', 'USDC'],
  min: '100',
  review_above: '50000',
  apr_tiers: [
    { max_ltv_percentage: '20', apr_percent: '0' },
    { max_ltv_percentage: '40', apr_percent: '6' },
    { max_ltv_percentage: '65', apr_percent: '10' },
  ],
  liquidation_risk: '70',
  liquidation: '80',
  sale_percent: '0.5',
  can_add: true,
  can_withdraw: true,
})
