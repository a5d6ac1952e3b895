import { getLocales } from 'expo-localization'
import { I18nManager } from 'react-native'

export interface Locale {
  /** The user's preferred language, "de-AT"; "en" if there is none. */
  first(): { tag: string; rtl: boolean }
  /** Mirrors the layout for right-to-left languages, on the phone from the next start. */
  mirror(rtl: boolean): void
}

export const locale: Locale = {
  first() {
    const [first] = getLocales()
    return { tag: first?.languageTag || 'en', rtl: first?.textDirection === 'rtl' }
  },
  mirror(rtl) {
    I18nManager.allowRTL(rtl)
    I18nManager.forceRTL(rtl)
  },
}
