/*
 * Compares the messages of each listed language with the English ones, walking both trees together
 * and gathering faults as texts with their path, so that one failure lists all that was found.
 * Plural records are held to the forms that the language's own rule yields, single texts to their
 * placeholders and tags. A second test counts names in the JSON source, since a repeated name is
 * already lost once the file is parsed.
 */
import { readFileSync } from 'node:fs'
import { join } from 'node:path'

import { languageCodes, languages, type LanguageCode } from './languages'
import type { Message } from './messageTable'

type Fault = string

const allForms = ['one', 'few', 'many', 'other']

/** Those that the language's own rule ever asks for. */
function formsOf(language: LanguageCode): string[] {
  // Counts up to 199 reach rules that look at the last two digits; 0.5 asks for the form of a
  // fraction.
  const counts = [...Array.from({ length: 200 }, (_, count) => count), 0.5]
  return [...new Set(counts.map(languages[language].pluralForm))]
}

/**
 * An English group with only "one" and "other" qualifies; a single name outside the four forms
 * makes it an ordinary group.
 */
const isPlural = (value: object) => Object.keys(value).every((name) => allForms.includes(name))

/** The placeholders, each with a unit sign right behind it, and the tag pairs: a translation keeps them all. */
function marksOf(text: string): string[] {
  // In "%{a}%{b}" the second percent sign opens a placeholder, so the lookahead keeps it from
  // counting as a unit.
  const placeholders = text.match(/%\{[^{}]*\}(?:%(?!\{))?|\{\{[^{}]*\}\}%?/g) ?? []
  const tags = [...text.matchAll(/<(\w+)>[^<]*<\/\1>/g)].map(([, tag]) => `<${tag}>`)
  return [...placeholders, ...tags].sort()
}

function faultsOfText(original: string, text: string): Fault[] {
  // Well-formed marks are cut out first, so a brace or "<" that is left over belongs to a broken
  // one.
  const bare = text.replace(/%\{[A-Za-z][\w-]*\}|\{\{[A-Za-z][\w-]*\}\}|<(\w+)>[^<]*<\/\1>/g, '')
  return [
    ...(text.trim() ? [] : ['is empty']),
    ...(/[\u00a0\u2007\u202f\u2060\ufeff]|&nbsp;/.test(text) ? ['holds a non-breaking space'] : []),
    ...(/[{}<]/.test(bare) ? ['holds a malformed placeholder or tag'] : []),
    ...(marksOf(text).join() === marksOf(original).join()
      ? []
      : [`marks: ${marksOf(text)} for ${marksOf(original)}`]),
  ]
}

/** What is wrong with a message, compared with the English one. */
function faultsOf(
  language: LanguageCode,
  original: Message,
  message: Message | undefined,
  path: string,
): Fault[] {
  const at = (faults: Fault[]) => faults.map((fault) => `${path} ${fault}`)
  if (typeof original === 'string') {
    return at(typeof message === 'string' ? faultsOfText(original, message) : ['is no text'])
  }
  if (typeof message !== 'object' || Array.isArray(message) !== Array.isArray(original))
    return at(['has another shape'])

  const plural = !Array.isArray(original) && isPlural(original)
  const names = plural ? formsOf(language) : Object.keys(original)
  if (Object.keys(message).sort().join() !== [...names].sort().join())
    return at([`has ${Object.keys(message)} for ${names}`])

  const members = Object.entries(message as Record<string, Message>)
  const originals = original as Record<string, Message>
  // Each plural form is compared with the English "other", because a language may need "few" or
  // "many", which English lacks.
  return members.flatMap(([name, member]) =>
    faultsOf(language, (plural ? originals.other : originals[name]) ?? '', member, `${path}.${name}`),
  )
}

test.each(languageCodes)('the messages in "%s" match the English ones', (language) => {
  expect(faultsOf(language, languages.en.messages(), languages[language].messages(), language)).toEqual([])
})

/** Two members of one name: the parser keeps the last and drops the other message without a word. */
test.each(languageCodes)('no name stands twice in one group of "%s"', (language) => {
  const source = readFileSync(join(__dirname, 'messages', `${language}.json`), 'utf8')
  const namesIn = (message: unknown): number =>
    typeof message !== 'object' || message === null
      ? 0
      : Object.values(message).reduce(
          (sum: number, member) => sum + namesIn(member),
          Array.isArray(message) ? 0 : Object.keys(message).length,
        )
  // A quoted string before a colon is a name: {"a":"x","a":"y"} shows two in the source but one
  // when parsed.
  expect(source.match(/"(?:[^"\\]|\\.)*"\s*:/g)).toHaveLength(namesIn(languages[language].messages()))
})
