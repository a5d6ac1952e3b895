import { keyValueStore } from '@/device/keyValueStore'
import { locale as deviceLocale } from '@/device/locale'

import { defaultLocale, isLanguageCode, languageCodes, languages, type LanguageCode } from './languages'
import type { MessageKey, MessageListKey, MessageLists } from './messageKey'
import { fillPlaceholders, findMessage, type MessageTable, type MessageValues } from './messageTable'

export type { MessageKey, MessageListKey } from './messageKey'

/** Named values for the placeholders of the same names, and: */
export interface TranslateOptions extends MessageValues {
  /** Picks the form of a plural message, and fills the placeholder "count". */
  count?: number
  /** The language to answer in, in place of the current one. */
  locale?: string
  /** Stands in for a missing message. */
  defaultValue?: string
}

/** A list is given whole, every other message as a text; what no table has is the empty text. */
export interface Translate {
  <Key extends MessageListKey>(key: Key, options?: TranslateOptions): MessageLists[Key]
  (key: MessageKey, options?: TranslateOptions): string
}

const firstLocale = deviceLocale.first()

/** The layout follows the device: none of the app's languages is written from right to left. */
export const isRTL = firstLocale.rtl
deviceLocale.mirror(isRTL)

let current: LanguageCode = defaultLocale
const listeners = new Set<(language: LanguageCode) => void>()

function messageIn(language: LanguageCode, key: string, options: TranslateOptions): unknown {
  const { messages, pluralForm } = languages[language]
  const message = findMessage(messages(), key)
  if (typeof message === 'string') return fillPlaceholders(message, options)
  if (Array.isArray(message)) {
    return message.map((item) => (typeof item === 'string' ? fillPlaceholders(item, options) : item))
  }
  if (message === undefined || options.count === undefined) return undefined

  const form = findMessage(messages(), `${key}.${pluralForm(options.count)}`)
  return typeof form === 'string' ? fillPlaceholders(form, options) : undefined
}

function translate<Key extends MessageListKey>(key: Key, options?: TranslateOptions): MessageLists[Key]
function translate(key: MessageKey, options?: TranslateOptions): string
function translate(key: string, options: TranslateOptions = {}): unknown {
  const language = isLanguageCode(options.locale) ? options.locale : current
  return (
    messageIn(language, key, options) ??
    messageIn(defaultLocale, key, options) ??
    fillPlaceholders(options.defaultValue ?? '', options)
  )
}

/**
 * The translator. In components take `t` from `useLocale`: the React Compiler keeps what a call of `i18n.t`
 * gave while its arguments stay the same, also when the language changes.
 */
export const i18n = {
  t: translate as Translate,

  /** The message of a text that may or may not be a key; the empty text when it is none. */
  find(text: string, options?: TranslateOptions): string {
    const message: unknown = translate(text as MessageKey, options)
    return typeof message === 'string' ? message : ''
  },

  /** The current language. `setLanguage` changes it. */
  get locale(): LanguageCode {
    return current
  },

  /** The message tables by language code. Asking for them builds them all. */
  get translations(): Readonly<Record<string, MessageTable>> {
    return Object.fromEntries(languageCodes.map((code) => [code, languages[code].messages()]))
  },
}

/** Changes the language of every later look-up, and redraws what shows texts. */
export function setLanguage(code: LanguageCode): void {
  current = code
  setDocumentLanguage(code)
  for (const listener of listeners) listener(code)
}

/** Gives the function that ends the subscription. */
export function onLanguageChange(listener: (language: LanguageCode) => void): () => void {
  listeners.add(listener)
  return () => listeners.delete(listener)
}

/** Tells a browser which language the page is in; a phone has no page. */
function setDocumentLanguage(code: string): void {
  if (typeof document !== 'undefined') document.documentElement.lang = code
}

/** The language to start in: the stored choice, else the device's first language, else English. */
async function getLocale(): Promise<LanguageCode> {
  const candidates = [await readStoredLanguage(), firstLocale.tag, firstLocale.tag.split('-')[0]]
  return candidates.find(isLanguageCode) ?? defaultLocale
}

async function readStoredLanguage(): Promise<unknown> {
  try {
    return JSON.parse((await keyValueStore.get('language')) ?? 'null')
  } catch {
    return null
  }
}

export async function i18nInitLocale(): Promise<void> {
  setLanguage(await getLocale())
}
