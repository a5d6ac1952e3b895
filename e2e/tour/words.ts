import type { MessageKey } from '../../src/i18n/messageKey.ts'
import de from '../../src/i18n/messages/de.json' with { type: 'json' }
import en from '../../src/i18n/messages/en.json' with { type: 'json' }
import ja from '../../src/i18n/messages/ja.json' with { type: 'json' }
import pt from '../../src/i18n/messages/pt-BR.json' with { type: 'json' }
import ru from '../../src/i18n/messages/ru.json' with { type: 'json' }

const tables = { en, de, ja, 'pt-BR': pt, ru }
export type Language = keyof typeof tables

/** Matches a message, whatever fills its placeholders. */
export function wordsOf(key: MessageKey, language: Language = 'en'): RegExp {
  const message = key.split('.').reduce<unknown>((group, name) => Object(group)[name], tables[language])
  const pieces = String(message).split(/%\{\w+}/)
  return new RegExp(`^${pieces.map((piece) => piece.replace(/[^\p{L}\d ]/gu, '.')).join('.*')}$`)
}

const messageKey = new RegExp(`(?<![\\w.@/-])(${Object.keys(en).join('|')})(\\.[a-z][\\w-]*)+(?![\\w.-]*@)`)

/** Text that was meant for the machine. */
export const isGarbled = (text: string) =>
  /%\{|NaN|undefined|\bnull\b|\[object Object]|Invalid Date|<\/?\w+>/.test(text) || messageKey.test(text)

const textsIn = (group: unknown): string[] =>
  typeof group === 'string' ? [group] : Object.values(Object(group)).flatMap(textsIn)
const fixedTexts = textsIn(en)

/** Whether a text is, or is part of, a message in which nothing has been filled in. */
export const isFixedText = (text: string) =>
  /[a-z]{2}/.test(text) && fixedTexts.some((message) => message.includes(text))
