import {
  decimal,
  filledText,
  flag,
  identifier,
  list,
  money,
  nullable,
  number,
  optional,
  orElse,
  type Read,
  type Reader,
  record,
  textOrEmpty,
  time,
  wholeList,
} from '@/core/api/readers'

import type { OrUnknown, PublicOperationType, PublicSecuredFinancingStatus } from './creditLineEnums'

/** A line that lacks one of its figures is still shown, with "N/A" in that place: a debt must never go unseen. */
const figure = orElse(record({ asset: textOrEmpty, amount: optional(decimal) }), { asset: '' })
export type Figure = Read<typeof figure>

const percent = optional(decimal)

const aprTier = record({ max_ltv_percentage: decimal, apr_percent: decimal })
export type AprTier = Read<typeof aprTier>

const ltvThresholds = record({ liquidation: percent, liquidation_risk: percent })
export type LtvThresholds = Read<typeof ltvThresholds>

const collateralLtv = record({ asset: filledText, ltv: percent })
export type CollateralLtv = Read<typeof collateralLtv>

const collateralEntry = record({
  value: money,
  equivalent: figure,
  /** How much of its value may be borrowed. */
  ltv: percent,
  /** Of collateral that can still be pledged: the limit that it alone would give. */
  borrowing_power: optional(money),
})
export type CollateralEntry = Read<typeof collateralEntry>

const status: Reader<OrUnknown<PublicSecuredFinancingStatus>> = filledText

export const securedFinancing = record({
  id: identifier,
  version: orElse(number, 0),
  status,
  at_liquidation_risk: orElse(flag, false),
  created_at: nullable(time),
  closed_at: nullable(time),
  liquidated_at: nullable(time),
  rejected_at: nullable(time),
  ltv: percent,
  apr_percent: percent,
  apr_tiers: optional(wholeList(aprTier)),
  ltv_threshold_percents: optional(ltvThresholds),
  /** The credit limit. */
  borrowing_power: figure,
  used: figure,
  available_to_use: figure,
  requested_borrow: figure,
  /** The outstanding balance. */
  repayment: figure,
  /** The same with the day's interest: what pays the line off. */
  total_repayment: optional(money),
  pending_interest: optional(money),
  collateral_value: figure,
  liquidation_threshold_value: optional(money),
  collateral: orElse(list(collateralEntry), []),
  collateral_assets: orElse(list(filledText), []),
})
export type SecuredFinancing = Read<typeof securedFinancing>

const operationType: Reader<OrUnknown<PublicOperationType>> = textOrEmpty

export const securedFinancingOperation = record({
  id: identifier,
  secured_financing_id: orElse(identifier, ''),
  type: operationType,
  amount: figure,
  created_at: nullable(time),
  ltv_percent: percent,
  apr_percent: percent,
  interest: figure,
  principal: figure,
})
export type SecuredFinancingOperation = Read<typeof securedFinancingOperation>

export const pageOf = <Item>(item: Reader<Item>) => record({ list: list(item), count: number })

const proposal = {
  borrowing_power: record({ value: money }),
  borrowing_power_min_limit: optional(money),
  pledged_collateral_value: optional(money),
  // The next request is made of this list: an entry left out would drop out of the proposal unseen.
  pledged_collateral: wholeList(collateralEntry),
}

export const securedFinancingPreview = record({
  ...proposal,
  operation_id: identifier,
  total_borrowing_power: optional(money),
  available_collateral: list(collateralEntry),
})
export type SecuredFinancingPreview = Read<typeof securedFinancingPreview>

export const securedFinancingEstimate = record({
  ...proposal,
  available_collateral: list(collateralLtv),
  ltv_threshold_percents: optional(ltvThresholds),
  max_apr: percent,
})
export type SecuredFinancingEstimate = Read<typeof securedFinancingEstimate>

export type PricedProposal = SecuredFinancingPreview | SecuredFinancingEstimate

export const securedFinancingInitiation = record({
  idempotency_key: orElse(identifier, ''),
  secured_financing_id: orElse(identifier, ''),
  borrowing_power: record({ value: money }),
  collateral_value: optional(money),
  collateral: wholeList(collateralEntry),
  ltv_threshold_percents: optional(ltvThresholds),
  max_apr: percent,
})
export type SecuredFinancingInitiation = Read<typeof securedFinancingInitiation>

export const securedFinancingOverview = record({
  apr_tiers: orElse(wholeList(aprTier), []),
  borrowing_power: optional(money),
  collateral: orElse(list(collateralLtv), []),
  borrow_assets: orElse(list(filledText), []),
  has_enough_balance: orElse(flag, false),
})
export type SecuredFinancingOverview = Read<typeof securedFinancingOverview>

const percentChange = record({ before: decimal, after: decimal })
const moneyChange = optional(record({ before: optional(money), after: optional(money) }))

/** The what-if of a draw or of a change of the collateral. */
export const securedFinancingImpact = record({
  amount: money,
  impact: record({
    ltv_percent: percentChange,
    apr_percent: percentChange,
    available_to_use: moneyChange,
    borrowing_power: moneyChange,
    ltv_threshold_percents: optional(record({ after: ltvThresholds })),
  }),
})
export type SecuredFinancingImpact = Read<typeof securedFinancingImpact>

/** Once all is repaid there may be no LTV or APR left to tell of. */
const repaidPercent = optional(record({ before: percent, after: percent }))

export const repaymentImpact = record({
  impact: record({
    ltv_percent: repaidPercent,
    apr_percent: repaidPercent,
    available_to_use: moneyChange,
    borrowing_power: moneyChange,
    used: moneyChange,
    repayment: moneyChange,
  }),
  /** In the borrow asset. */
  repayment_allocation: optional(record({ total: money })),
  /** In the asset of the source. */
  repayment_source: optional(record({ amount: money })),
})
export type RepaymentImpact = Read<typeof repaymentImpact>

export const availableCollateral = record({ available_collateral: list(collateralEntry) })
export type AvailableCollateral = Read<typeof availableCollateral>

export const collateralWithdrawalLimits = record({ max_withdrawable_collateral: money })
export type CollateralWithdrawalLimits = Read<typeof collateralWithdrawalLimits>
