import { useSyncExternalStore } from 'react'

import { i18n, onLanguageChange, type Translate } from './i18n'

const forwarders = new Map<string, Translate>()

/** One function for each language: whatever was computed with it is computed again when the language changes. */
function translateFor(language: string): Translate {
  const known = forwarders.get(language)
  if (known) return known
  const forward = i18n.t.bind(undefined)
  forwarders.set(language, forward)
  return forward
}

/** The language and its translator; the calling component is drawn again when the language changes. */
export function useLocale() {
  const locale = useSyncExternalStore(onLanguageChange, () => i18n.locale)
  return { locale, t: translateFor(locale) }
}
