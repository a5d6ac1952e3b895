/*
 * Turns the record kept on the phone back into store state at launch. The whole record passes
 * through one reader, so the store receives either a complete set of balances, totals and
 * currencies or none of it. With a complete set, the default currency is dispatched first and the
 * balances after it; otherwise a fetch is started instead.
 */
import {
  decimal,
  dictionary,
  filledText,
  flag,
  json,
  nullable,
  orElse,
  record,
  textOrEmpty,
  tryRead,
} from '@/core/api/readers'
import { setDefaultCurrency } from '@/core/applicationSlice'
import { dispatch } from '@/core/state'
import type { CachedDataRecord } from '@/core/storage/asyncStorage'

import { totalValue } from './walletSummary'
import { currencyConfig } from '../finance/configRecords'
import { balancesRestored, fetchBalances } from '../finance/financeActions'

const figure = orElse(decimal, '')

const totals = {
  assetEquivalent: textOrEmpty,
  amountEquivalent: figure,
  changeInAmount: figure,
  changeInAmountPercent: figure,
}

/**
 * The shape follows what rememberBalances writes, so the totals by asset are JSON text inside the
 * record. A total_value of null, written when no total was known, does not fit and leads to a
 * fetch.
 */
const cachedBalances = record({
  config: record({ currencies: dictionary(currencyConfig) }),
  balances: dictionary(
    record({
      balance: nullable(decimal),
      on_hold: orElse(decimal, '0'),
      balance_value: nullable(decimal),
      on_hold_value: orElse(decimal, '0'),
      balance_is_small: orElse(flag, true),
    }),
  ),
  total_value: record({ currency: filledText, value: decimal }),
  statisticsTotalBalance: record(totals),
  statisticsTotalBalanceByAsset: json(dictionary(record({ ...totals, asset: filledText, amount: figure }))),
})

/**
 * Shows the balances of the last run, if all of them are there; the screens bring them up to date. Otherwise they are
 * asked for, and nobody waits for that.
 */
export async function restoreBalances(stored: CachedDataRecord): Promise<void> {
  const cached = tryRead(cachedBalances, stored)
  if (!cached) return void dispatch(fetchBalances())
  const { currency, value } = cached.total_value
  // The default currency is set in lower case, while the total keeps the code as stored: "USD"
  // gives "usd" here and "USD" in totalValue.
  dispatch(setDefaultCurrency(currency.toLowerCase()))
  dispatch(
    balancesRestored({
      currencies: cached.config.currencies,
      balances: cached.balances,
      totalValue: totalValue(currency, value),
      total: cached.statisticsTotalBalance,
      totalByAsset: cached.statisticsTotalBalanceByAsset,
    }),
  )
}
