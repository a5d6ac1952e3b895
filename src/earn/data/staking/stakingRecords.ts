import {
  decimal,
  filledText,
  identifier,
  mapped,
  money,
  nullable,
  number,
  optional,
  orElse,
  record,
  text,
  textOrEmpty,
  time,
  type Read,
} from '@/core/api/readers'

import { valued } from '../savings/savingsRecords'

export enum TransactionStatus {
  PENDING = 'PENDING',
  CLOSURE = 'CLOSURE',
  COMPLETE = 'COMPLETE',
}

export enum TransactionType {
  DEPOSIT = 'DEPOSIT',
  INTEREST = 'INTEREST',
  CLAIM_REWARD = 'CLAIM_REWARD',
  WITHDRAWAL = 'WITHDRAWAL',
  DEPOSIT_PENDING = 'DEPOSIT_PENDING',
  DEPOSIT_COMPLETE = 'DEPOSIT_COMPLETE',
  WITHDRAWAL_CLOSURE = 'WITHDRAWAL_CLOSURE',
  WITHDRAWAL_PENDING = 'WITHDRAWAL_PENDING',
  WITHDRAWAL_COMPLETE = 'WITHDRAWAL_COMPLETE',
}

/** Stake, unstake and claim. */
export enum OperationType {
  DEPOSIT = 'DEPOSIT',
  WITHDRAWAL = 'WITHDRAWAL',
  CLAIM_REWARD = 'CLAIM_REWARD',
}

export enum OperationStatus {
  PENDING = 'PENDING',
  PROCESSING = 'PROCESSING',
  COMPLETED = 'COMPLETED',
  FAILED = 'FAILED',
}

const bound = nullable(number)
const waitingPeriod = record({ from_days: bound, to_days: bound, from_hours: bound, to_hours: bound })
export type StakingWaitingPeriod = Read<typeof waitingPeriod>

const decimals = mapped(number, (digits) => (Number.isInteger(digits) && digits >= 0 ? digits : undefined))

/** The terms of one asset. Its code is used exactly as it stands here. */
export const stakingAssetInfo = record({
  asset: filledText,
  /** Percent a year; empty while the server names none. */
  apy: orElse(decimal, ''),
  min_deposit_amount: orElse(decimal, '0'),
  min_withdrawal_amount: orElse(decimal, '0'),
  deposit_decimals: decimals,
  withdrawal_decimals: decimals,
  /** Until a stake is active. */
  staking_waiting: nullable(waitingPeriod),
  /** Until an unstaked amount is back in the wallet. */
  unstaking_waiting: nullable(waitingPeriod),
})
export type StakingAssetInfo = Read<typeof stakingAssetInfo>

const part = record({ value: money })

export const stakingPosition = record({
  id: optional(identifier),
  asset: filledText,
  stake_balance: valued,
  total_rewards: part,
  claimable_rewards: part,
  /** The part of the stake that is active. */
  ready_for_unstake: part,
  current_apy: optional(decimal),
})
export type StakingPosition = Read<typeof stakingPosition>

/** Type and status may be ones that the app has no name for. */
export const stakingTransaction = record({
  id: identifier,
  type: textOrEmpty,
  status: textOrEmpty,
  time: optional(time),
  amount: money,
})
export type StakingTransaction = Read<typeof stakingTransaction>

export const unstakingOperation = record({ status: text, amount: money })
export type UnstakingOperation = Read<typeof unstakingOperation>

export const isUnderWay = ({ status }: UnstakingOperation): boolean =>
  status === OperationStatus.PENDING || status === OperationStatus.PROCESSING
