import { i18n } from '@/i18n/i18n'
import { languageOf } from '@/i18n/languages'

export type ListType = 'conjunction' | 'disjunction'

/** "BTC, ETH, and USDT". A component gives the locale of `useLocale`, so that the list changes with the language. */
export function formatList(
  items: readonly unknown[],
  type: ListType = 'conjunction',
  locale: string = i18n.locale,
): string {
  const texts = items.map(String)
  if (texts.length < 2) return texts[0] ?? ''
  // Not every phone's script engine has the list patterns of the locales.
  return 'ListFormat' in Intl
    ? new Intl.ListFormat(locale || 'en', { type, style: 'long' }).format(texts)
    : joinByHand(texts, type, locale)
}

export function formatDisjunctionList(items: readonly unknown[], locale?: string): string {
  return formatList(items, 'disjunction', locale)
}

function joinByHand(texts: string[], type: ListType, locale: string): string {
  const words = languageOf(locale)?.listWords
  if (!words) return texts.join(', ')
  const others = texts.slice(0, -1)
  const [betweenTwo, beforeTheLast] = words[type]
  return `${others.join(words.comma)}${others.length > 1 ? beforeTheLast : betweenTwo}${texts.at(-1)}`
}
