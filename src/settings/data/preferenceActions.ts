import { setDefaultCurrency, setTheme } from '@/core/applicationSlice'
import type { ThemeMode } from '@/core/constants'
import { createAppThunk } from '@/core/state'
import { setThemeAsyncStorage } from '@/core/storage/asyncStorage'
import { colorScheme } from '@/device/colorScheme'
import { accountAction } from '@/session/accountAction'

export const changeDefaultCurrency = accountAction(
  'finance/changeDefaultCurrency',
  async (api, code: string, { dispatch }) => {
    await api.changeDefaultCurrency(code)
    dispatch(setDefaultCurrency(code))
  },
)

export const changeTheme = createAppThunk(
  'application/changeTheme',
  async (mode: ThemeMode, { dispatch }) => {
    await setThemeAsyncStorage(mode)
    colorScheme.override(mode === 'automatic' ? 'unspecified' : mode)
    dispatch(setTheme(mode))
    return mode
  },
)
