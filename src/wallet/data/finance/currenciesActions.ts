import { requiredList, requiredPart } from '@/core/api/requiredPart'
import { createAppThunk } from '@/core/state'

import { FinanceBaseAPI } from './FinanceAPI'

/** Which assets there are, and how money gets in and out of each. */
export const fetchConfig = createAppThunk('currencies/fetchConfig', async (_: void, { dispatch }) => {
  const config = await (await FinanceBaseAPI.open(dispatch)).fetchConfig()
  requiredPart(config.currencies)
  return config
})

/** The same for one asset, where it has to be fresh. */
export const fetchCurrencyConfig = createAppThunk(
  'currencies/fetchCurrencyConfig',
  async (code: string, { dispatch }) => {
    const config = await (await FinanceBaseAPI.open(dispatch)).fetchCurrencyConfig(code)
    requiredList(config.gates)
    return config
  },
)
