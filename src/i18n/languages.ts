import type { MessageTable } from './messageTable'

type PluralForm = 'one' | 'few' | 'many' | 'other'

/** All that the app knows of a language. Another one is its table of messages and its record here. */
interface Language {
  /** As the language itself writes it, whichever is current. */
  name: string
  typeface: 'fivo' | 'inter' | 'noto-sans-jp'
  /** A rule of our own: the phone's script engine has none. */
  pluralForm: (count: number) => PluralForm
  /** Dates begin with the year; elsewhere the app writes the day first. */
  yearFirst?: boolean
  /** For phones whose script engine has no list patterns; without them there are only commas. */
  listWords?: ListWords
  /** The table is built when it is first asked for. */
  messages: () => MessageTable
}

interface ListWords {
  comma: string
  conjunction: readonly [betweenTwo: string, beforeTheLast: string]
  disjunction: readonly [betweenTwo: string, beforeTheLast: string]
}

const oneOrOther = (count: number) => (count === 1 ? 'one' : 'other')

function russianForm(count: number): PluralForm {
  const units = count % 10
  const tens = count % 100
  if (!Number.isInteger(count) || units < 0) return 'other'
  if (units === 1 && tens !== 11) return 'one'
  return units >= 2 && units <= 4 && (tens < 12 || tens > 14) ? 'few' : 'many'
}

/** In the order in which they are offered. */
const records = {
  en: {
    name: 'English',
    typeface: 'fivo',
    pluralForm: oneOrOther,
    listWords: { comma: ', ', conjunction: [' and ', ', and '], disjunction: [' or ', ', or '] },
    messages: () => require('./messages/en.json'),
  },
  de: {
    name: 'Deutsch',
    typeface: 'inter',
    pluralForm: oneOrOther,
    messages: () => require('./messages/de.json'),
  },
  es: {
    name: 'Español',
    typeface: 'inter',
    pluralForm: oneOrOther,
    messages: () => require('./messages/es.json'),
  },
  fr: {
    name: 'Français',
    typeface: 'inter',
    pluralForm: oneOrOther,
    messages: () => require('./messages/fr.json'),
  },
  it: {
    name: 'Italiano',
    typeface: 'inter',
    pluralForm: oneOrOther,
    messages: () => require('./messages/it.json'),
  },
  ja: {
    name: '日本語',
    typeface: 'noto-sans-jp',
    pluralForm: () => 'other',
    yearFirst: true,
    listWords: { comma: '、', conjunction: ['、', '、'], disjunction: ['、または', '、または'] },
    messages: () => require('./messages/ja.json'),
  },
  'pt-BR': {
    name: 'Português (Brasil)',
    typeface: 'inter',
    pluralForm: oneOrOther,
    messages: () => require('./messages/pt-BR.json'),
  },
  ru: {
    name: 'Русский',
    typeface: 'inter',
    pluralForm: russianForm,
    messages: () => require('./messages/ru.json'),
  },
} satisfies Record<string, Language>

export type LanguageCode = keyof typeof records

export const languages: Readonly<Record<LanguageCode, Language>> = records

export const languageCodes = Object.keys(records) as LanguageCode[]

export const defaultLocale: LanguageCode = 'en'

export function isLanguageCode(value: unknown): value is LanguageCode {
  return typeof value === 'string' && Object.hasOwn(languages, value)
}

/** The language part of a tag: "pt" for "pt-BR". */
export function getLanguageCode(tag: string): string {
  return (tag.split('-')[0] ?? '').toLowerCase()
}

/** The record behind any tag of the language, "ja-JP" for one; none for a language that the app doesn't speak. */
export function languageOf(tag: string): Language | undefined {
  const sameLanguage = (code: LanguageCode) => getLanguageCode(code) === getLanguageCode(tag)
  const code = isLanguageCode(tag) ? tag : languageCodes.find(sameLanguage)
  return code && languages[code]
}
