import { useEffect, useState, type ReactNode } from 'react'

import { useAppSelector } from '@/core/state'
import { colorScheme } from '@/device/colorScheme'
import { systemBars } from '@/device/systemBars'
import { darkTheme, lightTheme } from '@/ui/theme/theme'
import { ThemeProvider } from '@/ui/theme/ThemeProvider'

/** The palette that the user chose, or the phone's own. */
export function ThemedApp({ children }: { children: ReactNode }) {
  const mode = useAppSelector((state) => state.applicationStore.theme)
  const [systemScheme, setSystemScheme] = useState(colorScheme.get)
  useEffect(() => colorScheme.onChange(setSystemScheme), [])

  const theme = (mode === 'automatic' ? systemScheme : mode) === 'dark' ? darkTheme : lightTheme
  useEffect(() => {
    void systemBars.set({ dark: theme.dark, background: theme.colors.background }).catch(() => {})
  }, [theme])

  return <ThemeProvider theme={theme}>{children}</ThemeProvider>
}
