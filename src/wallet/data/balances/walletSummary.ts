import type { CachedBalance } from '@/core/asyncStorage'
import { isNumeric, toDecimal } from '@/core/decimal'

import { getDecimalDigits } from '../assets/assetKinds'

interface Equivalent {
  /** Code of the display currency. */
  eq_asset?: string
  amount_eq?: string | number | null
  amount_change_eq?: string | number | null
  amount_change_percent_eq?: string | number | null
}

export interface WalletSummaryResult {
  /** An error record when something that the user holds has no price. */
  total?: Equivalent | { code: string }
  by_asset?: (Equivalent & {
    asset?: string
    amount?: string | number | null
    balance_is_small?: boolean
  })[]
}

/** A total in the display currency and its change over the period; amounts are decimal texts. */
export interface TotalBalance {
  assetEquivalent: string
  amountEquivalent: string
  changeInAmount: string
  changeInAmountPercent: string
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
  /** By lower-case asset code. */
  totalByAsset?: Record<string, AssetTotalBalance>
}

export const unknownTotal: TotalBalance = {
  assetEquivalent: '',
  amountEquivalent: '',
  changeInAmount: '',
  changeInAmountPercent: '0',
}

/** An amount as decimal text, or null if the value is none: what is unknown is not zero. */
export function amountText(value: unknown): string | null {
  if (!isNumeric(value)) return null
  return typeof value === 'string' ? value.trim() : toDecimal(value).toString()
}

export function totalValue(code: string, value: string): TotalValue {
  return { value, currency: { code, decimalDigits: getDecimalDigits(code) } }
}

function readTotal(equivalent: Equivalent): TotalBalance {
  return {
    assetEquivalent: equivalent.eq_asset ?? '',
    amountEquivalent: amountText(equivalent.amount_eq) ?? '',
    changeInAmount: amountText(equivalent.amount_change_eq) ?? '',
    changeInAmountPercent: amountText(equivalent.amount_change_percent_eq) ?? '0',
  }
}

export function readWalletSummary({ total, by_asset }: WalletSummaryResult): WalletBalances {
  return { ...readWalletTotal(total), ...readWalletAssets(by_asset) }
}

function readWalletTotal(total: WalletSummaryResult['total']): WalletBalances {
  if (!total) return {}
  if ('code' in total) return { total: unknownTotal }
  const { eq_asset } = total
  const value = amountText(total.amount_eq)
  if (!eq_asset || value === null) return { total: unknownTotal }
  return { total: readTotal(total), totalValue: totalValue(eq_asset, value) }
}

function readWalletAssets(entries: WalletSummaryResult['by_asset']): WalletBalances {
  if (!Array.isArray(entries)) return {}
  const balances: Record<string, CachedBalance> = {}
  const totalByAsset: Record<string, AssetTotalBalance> = {}
  for (const entry of entries) {
    const { asset } = entry
    if (!asset) continue
    const amount = amountText(entry.amount)
    balances[asset] = {
      balance: amount,
      on_hold: '0',
      balance_value: amountText(entry.amount_eq),
      on_hold_value: '0',
      balance_is_small: entry.balance_is_small ?? true,
    }
    totalByAsset[asset.toLowerCase()] = { ...readTotal(entry), asset, amount: amount ?? '' }
  }
  return { balances, totalByAsset }
}
