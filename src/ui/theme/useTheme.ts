import { createContext, use } from 'react'

import { lightTheme, type Theme } from './theme'

export const ThemeContext = createContext<Theme>(lightTheme)

export function useTheme(): Theme {
  return use(ThemeContext)
}
