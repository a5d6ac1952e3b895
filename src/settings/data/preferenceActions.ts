import { setDefaultCurrency, setTheme } from '@/core/applicationSlice'
import type { ThemeMode } from '@/core/constants'
import { createAppThunk } from '@/core/state'
import { setThemeAsyncStorage } from '@/core/storage/asyncStorage'
import { colorScheme } from '@/device/colorScheme'
import { accountAction } from '@/session/accountAction'

let lastCurrency: string | undefined

export const changeDefaultCurrency = accountAction(
  'finance/changeDefaultCurrency',
  async (api, code: string, { dispatch }) => {
    lastCurrency = code
    await api.changeDefaultCurrency(code)
    // The answer may be so slow that the user has chosen again on another visit to the page.
    if (lastCurrency === code) dispatch(setDefaultCurrency(code))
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
