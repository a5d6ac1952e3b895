import { readFileSync } from 'node:fs'
import { join } from 'node:path'

import { languageCodes, languages } from '@/i18n/languages'

const files = { fivo: 'Geist', inter: 'Inter', 'noto-sans-jp': 'NotoSansJP' }

/** Reads the font's table of characters, which is a list of ranges. */
function charactersOf(file: string): (character: string) => boolean {
  const font = readFileSync(join(__dirname, '../../../assets/fonts', file))
  const tables = Array.from({ length: font.readUInt16BE(4) }, (_, index) => 12 + 16 * index)
  const cmap = tables.find((table) => font.toString('latin1', table, table + 4) === 'cmap') ?? 0
  const start = font.readUInt32BE(cmap + 8)
  const ranges = start + font.readUInt32BE(start + 8)
  const size = font.readUInt16BE(ranges + 6)
  const bounds = Array.from({ length: size / 2 }, (_, index) => ({
    last: font.readUInt16BE(ranges + 14 + 2 * index),
    first: font.readUInt16BE(ranges + 16 + size + 2 * index),
  }))
  return (character) => {
    const code = character.codePointAt(0) ?? 0
    return bounds.some(({ first, last }) => first <= code && code <= last)
  }
}

test.each(languageCodes)('the typeface of "%s" has every character of its texts', (code) => {
  const { typeface, messages } = languages[code]
  const characters = new Set(JSON.stringify(messages()).replace(/\\n/g, ''))
  const has = charactersOf(`${files[typeface]}-Regular.ttf`)
  expect([...characters].filter((character) => !has(character))).toEqual([])
})
