import { requireNativeModule } from 'expo'
import { setStatusBarStyle } from 'expo-status-bar'
import { setBackgroundColorAsync } from 'expo-system-ui'

export interface SystemBars {
  /** `dark`: the palette is dark, so the bars' own signs are light. */
  set(colors: { dark: boolean; background: string }): Promise<void>
}

interface NavigationBarModule {
  setStyle(signs: 'light' | 'dark'): Promise<void>
}

export const systemBars: SystemBars = {
  async set({ dark, background }) {
    const signs = dark ? 'light' : 'dark'
    setStatusBarStyle(signs)
    await Promise.all([
      // Not through the library's script, which keeps a colour that it has set before from a new window.
      requireNativeModule<NavigationBarModule>('ExpoNavigationBar').setStyle(signs),
      // The navigation bar has no colour of its own: the root's background shows through.
      setBackgroundColorAsync(background),
    ])
  },
}
