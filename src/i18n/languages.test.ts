/*
 * Holds the app's own plural rules against those of `Intl`, and checks how a language is found by
 * its tag.
 */
import { languageCodes, languageOf, languages } from './languages'

test.each(languageCodes)('the plural rule of "%s" is that of its language', (code) => {
  const { pluralForm } = languages[code]
  const rules = new Intl.PluralRules(code)
  // For none and for fractions the app is simpler than French and Portuguese.
  const counts = Array.from({ length: 200 }, (_, index) => index + 1)
  // Counting to 200 takes in 11 to 14 and 111 to 114, where Russian departs from the rule of the
  // last digit.
  expect(counts.map(pluralForm)).toEqual(counts.map((count) => rules.select(count)))
})

// Cases outside the range above. In Russian 0 and -10 leave no units and give "many"; -1 leaves
// units below zero and gives "other", as fractions do.
test.each([
  ['ru', 'many', [0, -10]],
  ['ru', 'other', [0.5, 1.5, -1]],
  ['ja', 'other', [0, 1.5]],
  ['fr', 'other', [0, 1.5]],
] as const)('the plural form in %s is "%s" for %j', (code, form, counts) => {
  expect(counts.map(languages[code].pluralForm)).toEqual(counts.map(() => form))
})

test('a language is found by any of its tags', () => {
  // "pt-PT" is no code of its own and falls back to the record with the same language part. Case
  // makes no difference.
  const names = ['pt-BR', 'pt-PT', 'JA', 'EN-gb', 'xx'].map((tag) => languageOf(tag)?.name)
  expect(names).toEqual(['Português (Brasil)', 'Português (Brasil)', '日本語', 'English', undefined])
})
