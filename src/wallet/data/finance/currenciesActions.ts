import { createAppThunk } from '@/core/state'

import { FinanceBaseAPI } from './FinanceAPI'

/** Which assets there are, and how money gets in and out of each. */
export const fetchConfig = createAppThunk('currencies/fetchConfig', async (_: void, { dispatch }) =>
  (await FinanceBaseAPI.open(dispatch)).fetchConfig(),
)

/** The same for one asset, where it has to be fresh. */
export const fetchCurrencyConfig = createAppThunk(
  'currencies/fetchCurrencyConfig',
  async (code: string, { dispatch }) => (await FinanceBaseAPI.open(dispatch)).fetchCurrencyConfig(code),
)
