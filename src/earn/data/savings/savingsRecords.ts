import {
  decimal,
  filledText,
  flag,
  identifier,
  mapped,
  money,
  nullable,
  optional,
  orElse,
  record,
  textOrEmpty,
  time,
  type Read,
} from '@/core/api/readers'

/** An amount, and what it is worth in the display currency. */
export const valued = record({ value: money, equivalent: nullable(money) })
export type Valued = Read<typeof valued>

/** A limit that the server leaves out is none. */
const limit = orElse(money, { asset: '', amount: '0' })

/** Rates are percents a year. That of a flexible tariff is empty while the server names none. */
export const flexTariff = record({
  id: identifier,
  currency: filledText,
  apy: orElse(decimal, ''),
  min_deposit: limit,
  min_withdrawal: limit,
})
export type FlexTariff = Read<typeof flexTariff>

export const fixedTariff = record({
  id: identifier,
  currency: filledText,
  apr: decimal,
  old_apr: optional(decimal),
  /** "M3": three months. */
  period: filledText,
  min_deposit: limit,
  balance_limit: limit,
})
export type FixedTariff = Read<typeof fixedTariff>

/** A term ends on the server's day, in whatever zone the phone is. */
const maturityDay = optional(mapped(time, (moment) => moment.slice(0, 10)))

/** It has no id of its own: that of its tariff names it. */
export const savingsAccount = record({
  tariff: flexTariff,
  position: record({ balance: valued, interest: valued }),
})
export type SavingsAccount = Read<typeof savingsAccount>

export const fixedAccount = record({
  id: identifier,
  currency: filledText,
  apr: orElse(decimal, ''),
  period: textOrEmpty,
  /** "ACTIVE", "MATURED" or "CLOSED". */
  status: textOrEmpty,
  matures_at: maturityDay,
  principal: valued,
  /** Of the whole term. */
  interest: valued,
  auto_renew: orElse(flag, false),
})
export type FixedAccount = Read<typeof fixedAccount>

export const fixedDepositPreview = record({
  apr: decimal,
  period: filledText,
  operation_id: identifier,
  maturity_date: maturityDay,
})
export type FixedDepositPreview = Read<typeof fixedDepositPreview>

export const savingsTransaction = record({ type: textOrEmpty, time: optional(time), amount: money })
export type SavingsTransaction = Read<typeof savingsTransaction>
