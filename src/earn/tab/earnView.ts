import type { Money } from '@/core/api/readers'
import { balanceIsZero } from '@/core/decimal'

import type { StakingPosition } from '../data/staking/stakingRecords'

export type ViewMode = 'loading' | 'content' | 'zeroState'

export interface EarnFacts {
  /** Whether the user has passed the introduction by; undefined until the phone has been asked. */
  skipped: boolean | undefined
  /** Undefined while it is awaited; null if it has arrived without a value. */
  totalBalance: Money | null | undefined
  totalInterest: Money | null
  totalFailed: boolean
  /** Undefined while they are awaited; none without staking. */
  positions: readonly Pick<StakingPosition, 'stake_balance'>[] | undefined
  /** The introduction names the fixed terms. */
  tariffsLoaded: boolean
}

export function earnView({
  skipped,
  totalBalance,
  totalInterest,
  totalFailed,
  positions,
  tariffsLoaded,
}: EarnFacts): ViewMode {
  if (skipped === undefined) return 'loading'
  if (totalBalance === null) return 'content'
  if (totalBalance === undefined) return totalFailed ? 'content' : 'loading'
  if (!positions) return 'loading'
  const holdings = [
    totalBalance,
    totalInterest,
    ...positions.map(({ stake_balance }) => stake_balance.equivalent),
  ]
  if (skipped || holdings.some((money) => !balanceIsZero(money?.amount))) return 'content'
  return tariffsLoaded ? 'zeroState' : 'loading'
}
