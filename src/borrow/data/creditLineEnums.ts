export type RepaymentSourceType = 'WALLET' | 'COLLATERAL'

/** The lines of the list. */
export type ActivePublicSecuredFinancingStatus = 'PENDING' | 'ACTIVE'

/** The lines of the archive. */
export type ArchivePublicSecuredFinancingStatus = 'CLOSED' | 'LIQUIDATED' | 'REJECTED'

export type PublicSecuredFinancingStatus =
  ActivePublicSecuredFinancingStatus | ArchivePublicSecuredFinancingStatus

export type PublicOperationType =
  | 'DAILY_INTEREST_ACCRUAL'
  | 'FULL_REPAYMENT'
  | 'PARTIAL_REPAYMENT'
  | 'USAGE'
  | 'COLLATERAL_ADDITION'
  | 'COLLATERAL_WITHDRAWAL'

/** The server may send a value that the app doesn't know yet; its record is shown all the same. */
export type OrUnknown<Known extends string> = Known | (string & {})

export function isArchived(status: string): status is ArchivePublicSecuredFinancingStatus {
  return status === 'CLOSED' || status === 'LIQUIDATED' || status === 'REJECTED'
}
