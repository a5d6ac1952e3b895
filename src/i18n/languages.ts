import en from './messages/en.json'
import type { MessageTable } from './messageTable'

/**
 * The message tables by language code, in the order in which languages are offered. Only English, to which
 * every lookup may fall back, is built at start; another table when its language is first asked for.
 */
export const translations = {
  en: en as MessageTable,
  get de(): MessageTable {
    return require('./messages/de.json')
  },
  get es(): MessageTable {
    return require('./messages/es.json')
  },
  get fr(): MessageTable {
    return require('./messages/fr.json')
  },
  get it(): MessageTable {
    return require('./messages/it.json')
  },
  get ja(): MessageTable {
    return require('./messages/ja.json')
  },
  get 'pt-BR'(): MessageTable {
    return require('./messages/pt-BR.json')
  },
  get ru(): MessageTable {
    return require('./messages/ru.json')
  },
}

export type LanguageCode = keyof typeof translations

/** The codes of the languages that the app speaks, in the order in which they are offered. */
export const languages = Object.keys(translations) as LanguageCode[]

export const defaultLocale: LanguageCode = 'en'

export function isLanguageCode(value: unknown): value is LanguageCode {
  return typeof value === 'string' && Object.hasOwn(translations, value)
}

/** The language part of a tag: "pt" for "pt-BR". */
export function getLanguageCode(tag: string): string {
  return (tag.split('-')[0] ?? '').toLowerCase()
}
