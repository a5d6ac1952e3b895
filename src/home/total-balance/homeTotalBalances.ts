/*
 * Turns the server's answer into the amounts that the home tab shows, and tells whether they hold
 * any money. Amounts stay texts and are parsed only to be compared.
 */
import { toDecimal } from '@/core/decimal'
import type { HomeTotalBalanceResult } from '@/wallet/data/statistics/StatisticsAPI'

/** Decimal texts in `currency`. */
export interface HomeTotalBalances {
  currency: string
  total: string
  wallet: string
  savings: string
  markets: string
  collateral: string
}

/** In place of a total that could not be loaded: every amount reads "N/A". */
export const unknownBalances: HomeTotalBalances = {
  currency: '',
  total: '',
  wallet: '',
  savings: '',
  markets: '',
  collateral: '',
}

/**
 * `||` and not `??`, because an empty text has to become "0" too; left empty, it would read as an
 * unknown amount.
 */
export function homeTotalBalances(answer: HomeTotalBalanceResult): HomeTotalBalances {
  return {
    currency: answer.eq_asset,
    total: answer.total || '0',
    wallet: answer.wallet || '0',
    savings: answer.earn || '0',
    markets: answer.trade || '0',
    collateral: answer.collateral || '0',
  }
}

/**
 * Collateral is left out on purpose of the comparison, and the parts are looked at beside the
 * total: an empty total reads as 0 even when the wallet holds 5.
 */
export function hasBalance({ total, wallet, savings, markets }: HomeTotalBalances): boolean {
  return [total, wallet, savings, markets].some((amount) => toDecimal(amount).greaterThan(0))
}
