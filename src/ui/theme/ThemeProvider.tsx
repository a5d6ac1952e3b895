import { DefaultTheme, ThemeProvider as NavigationThemeProvider } from 'expo-router'
import type { ReactNode } from 'react'

import type { Theme } from './theme'
import { ThemeContext } from './useTheme'

/** Hands the palette to every control, and to what the navigation draws by itself. */
export function ThemeProvider({ theme, children }: { theme: Theme; children: ReactNode }) {
  return (
    <ThemeContext value={theme}>
      <NavigationThemeProvider value={{ ...theme, fonts: DefaultTheme.fonts }}>
        {children}
      </NavigationThemeProvider>
    </ThemeContext>
  )
}
