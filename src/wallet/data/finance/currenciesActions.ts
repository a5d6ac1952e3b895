import { apiActions } from '@/core/state'

import type { CurrencyConfig } from './configRecords'
import { FinanceBaseAPI, type FinanceConfig } from './FinanceAPI'

const currenciesAction = apiActions((dispatch) => FinanceBaseAPI.open(dispatch), 'currencies/')

let asked = 0
/** What has been said last of each asset, and by the answer to which request. */
const latest = new Map<string, { turn: number; config: CurrencyConfig }>()

/** An answer that a later request has overtaken says how things were before. */
function latestOf(code: string, turn: number, config: CurrencyConfig): CurrencyConfig {
  const known = latest.get(code.toLowerCase())
  if (known && known.turn > turn) return known.config
  latest.set(code.toLowerCase(), { turn, config })
  return config
}

/** Which assets there are, and how money gets in and out of each. */
export const fetchConfig = currenciesAction('fetchConfig', async (api) => {
  const turn = ++asked
  const answer = await api.fetchConfig()
  const currencies = Object.entries(answer.currencies).map(([code, config]) => [
    code,
    latestOf(code, turn, config),
  ])
  return { ...answer, currencies: Object.fromEntries(currencies) as FinanceConfig['currencies'] }
})

/** The same for one asset, where it has to be fresh. */
export const fetchCurrencyConfig = currenciesAction('fetchCurrencyConfig', async (api, code: string) => {
  const turn = ++asked
  return latestOf(code, turn, await api.fetchCurrencyConfig(code))
})
