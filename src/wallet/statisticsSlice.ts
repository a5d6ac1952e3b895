import { createSlice, type PayloadAction } from '@reduxjs/toolkit'
import { isSignedOut } from '@/session/isSignedOut'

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

interface StatisticsState {
  isLoading: boolean
  period: '24H'
  total: TotalBalance
  /** By lower-case asset code. */
  totalByAsset: Record<string, AssetTotalBalance>
}

const initialState: StatisticsState = {
  isLoading: true,
  period: '24H',
  total: { assetEquivalent: '', amountEquivalent: '', changeInAmount: '', changeInAmountPercent: '0' },
  totalByAsset: {},
}

const statisticsSlice = createSlice({
  name: 'statistics',
  initialState,
  reducers: {
    setTotalBalance: (state, { payload }: PayloadAction<Partial<TotalBalance>>) => {
      Object.assign(state.total, payload)
    },
    setTotalBalanceByAsset: (state, { payload }: PayloadAction<Record<string, AssetTotalBalance>>) => {
      Object.assign(state.totalByAsset, payload)
    },
  },
  extraReducers: (builder) => builder.addMatcher(isSignedOut, () => initialState),
})

export const { setTotalBalance, setTotalBalanceByAsset } = statisticsSlice.actions
export const statisticsReducer = statisticsSlice.reducer
