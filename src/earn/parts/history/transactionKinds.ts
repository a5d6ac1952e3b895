import type { MessageKey } from '@/i18n/i18n'

import {
  TransactionStatus,
  TransactionType,
  type StakingTransaction,
} from '../../data/staking/stakingRecords'

/** Into the account or the stake, or out of it. */
export type Direction = 'in' | 'out'

export interface TransactionKind {
  label: MessageKey
  direction: Direction
}

/** Nothing for a type that the app has no name for. */
export function savingsKind(type: string): TransactionKind | undefined {
  switch (type) {
    case 'DEPOSIT':
      return { label: 'earn.transactions.types.deposit', direction: 'in' }
    case 'WITHDRAWAL':
      return { label: 'earn.transactions.types.withdrawal', direction: 'out' }
    case 'INTEREST_ACCRUAL':
      return { label: 'earn.transactions.types.earnings', direction: 'in' }
    default:
      return undefined
  }
}

export function stakingKind({ type, status }: StakingTransaction): TransactionKind | undefined {
  switch (type) {
    case TransactionType.DEPOSIT:
      return { label: 'earn.staking.transactions.types.stake', direction: 'in' }
    case TransactionType.INTEREST:
      return { label: 'earn.staking.transactions.types.reward-accrual', direction: 'in' }
    case TransactionType.CLAIM_REWARD:
      return { label: 'earn.staking.transactions.types.claim', direction: 'out' }
    case TransactionType.WITHDRAWAL: {
      const stage = status === TransactionStatus.COMPLETE ? 'complete' : 'request'
      return { label: `earn.staking.transactions.types.unstake-${stage}`, direction: 'out' }
    }
    default:
      return undefined
  }
}
