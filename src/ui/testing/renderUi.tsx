import { configureStore } from '@reduxjs/toolkit'
import { render } from '@testing-library/react-native'
import type { ReactElement, ReactNode } from 'react'
import { Provider } from 'react-redux'

import { applicationReducer, setAppLanguage } from '@/core/applicationSlice'
import { connectStore } from '@/core/state'
import { setLanguage } from '@/i18n/i18n'
import type { LanguageCode } from '@/i18n/languages'
import { lightTheme, type Theme } from '@/ui/theme/theme'
import { ThemeContext } from '@/ui/theme/useTheme'

/** Draws a control by itself, with all that controls take from around them. For tests. */
export async function renderUi(
  element: ReactElement,
  { language = 'en', theme = lightTheme }: { language?: LanguageCode; theme?: Theme } = {},
) {
  const store = configureStore({ reducer: { applicationStore: applicationReducer } })
  connectStore(store as never)
  const switchLanguage = (code: LanguageCode) => {
    setLanguage(code)
    store.dispatch(setAppLanguage(code))
  }
  switchLanguage(language)

  const wrapper = ({ children }: { children: ReactNode }) => (
    <Provider store={store}>
      <ThemeContext value={theme}>{children}</ThemeContext>
    </Provider>
  )
  return { ...(await render(element, { wrapper })), store, switchLanguage }
}
