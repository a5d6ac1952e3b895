import english from 'i18n-iso-countries/langs/en.json'

const names: Readonly<Record<string, string | string[]>> = english.countries

/** The English name for a two-letter ISO code; a code that the table lacks stands for itself. */
export function countryName(code: string): string {
  return [names[code.toUpperCase()] ?? []].flat()[0] ?? code
}
