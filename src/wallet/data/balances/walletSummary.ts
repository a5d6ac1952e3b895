import {
  decimal,
  filledText,
  flag,
  isRecord,
  list,
  mapped,
  nullable,
  optional,
  orElse,
  present,
  record,
  type Read,
} from '@/core/api/readers'
import type { CachedBalance } from '@/core/storage/asyncStorage'

import { getDecimalDigits } from '../assets/assetKinds'

const equivalent = {
  /** Code of the display currency. */
  eq_asset: nullable(filledText),
  amount_eq: nullable(decimal),
  amount_change_eq: nullable(decimal),
  amount_change_percent_eq: nullable(decimal),
}

const errorRecord = record({ message: filledText })

/** With a `code` it is an error record: something that the user holds has no price. So may be its change alone. */
const summaryTotal = record({
  ...equivalent,
  amount_change_eq: nullable<string | Read<typeof errorRecord>>((value) =>
    isRecord(value) ? errorRecord(value) : decimal(value),
  ),
  code: optional(present),
})

const holding = record({
  ...equivalent,
  asset: filledText,
  amount: nullable(decimal),
  balance_is_small: orElse(flag, true),
})

/** A total in the display currency and its change over the period; amounts are decimal texts. */
export interface TotalBalance {
  assetEquivalent: string
  amountEquivalent: string
  changeInAmount: string
  changeInAmountPercent: string
  /** In place of the change: why there is none. */
  changeError?: string
}

export interface AssetTotalBalance extends TotalBalance {
  asset: string
  amount: string
}

export interface TotalValue {
  /** Decimal text. */
  value: string
  currency: { code: string; decimalDigits: number }
}

/** What the wallet holds. A part that is missing leaves what was known before. */
export interface WalletBalances {
  total?: TotalBalance
  totalValue?: TotalValue
  /** By asset code, as the server writes it. */
  balances?: Record<string, CachedBalance>
  /** No entry of the answer had to be left out. */
  listsAll?: boolean
  /** By lower-case asset code. */
  totalByAsset?: Record<string, AssetTotalBalance>
}

export const unknownTotal: TotalBalance = {
  assetEquivalent: '',
  amountEquivalent: '',
  changeInAmount: '',
  changeInAmountPercent: '0',
}

export function totalValue(code: string, value: string): TotalValue {
  return { value, currency: { code, decimalDigits: getDecimalDigits(code) } }
}

/** The code in which the equivalents are told; without a total the assets still name it. */
export function displayCurrency({
  totalValue: total,
  totalByAsset = {},
}: WalletBalances): string | undefined {
  return (
    total?.currency.code ?? Object.values(totalByAsset).find((one) => one.assetEquivalent)?.assetEquivalent
  )
}

export const walletSummary = mapped(
  record({ total: optional(summaryTotal), by_asset: optional(list(nullable(holding))) }),
  ({ total, by_asset }): WalletBalances | undefined =>
    total || by_asset ? { ...(total && totalsOf(total)), ...(by_asset && balancesOf(by_asset)) } : undefined,
)

function totalBalance(figures: Omit<Read<typeof summaryTotal>, 'code'>): TotalBalance {
  const change = figures.amount_change_eq
  return {
    assetEquivalent: figures.eq_asset ?? '',
    amountEquivalent: figures.amount_eq ?? '',
    changeInAmountPercent: figures.amount_change_percent_eq ?? '',
    ...(isRecord(change)
      ? { changeInAmount: '', changeError: change.message }
      : { changeInAmount: change ?? '' }),
  }
}

function totalsOf(total: Read<typeof summaryTotal>): WalletBalances {
  const { code, eq_asset, amount_eq } = total
  if (code !== undefined || eq_asset === null || amount_eq === null) return { total: unknownTotal }
  return { total: totalBalance(total), totalValue: totalValue(eq_asset, amount_eq) }
}

function balancesOf(entries: (Read<typeof holding> | null)[]): WalletBalances {
  const holdings = entries.filter((entry) => entry !== null)
  const balances = holdings.map(({ asset, amount, amount_eq, balance_is_small }): [string, CachedBalance] => [
    asset,
    { balance: amount, on_hold: '0', balance_value: amount_eq, on_hold_value: '0', balance_is_small },
  ])
  const totals = holdings.map((entry): [string, AssetTotalBalance] => [
    entry.asset.toLowerCase(),
    { ...totalBalance(entry), asset: entry.asset, amount: entry.amount ?? '' },
  ])
  return {
    balances: Object.fromEntries(balances),
    totalByAsset: Object.fromEntries(totals),
    listsAll: holdings.length === entries.length,
  }
}
