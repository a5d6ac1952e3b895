// Makes assets/fonts from the complete typefaces: only the characters that the app's languages need, and for
// Japanese those of its own texts. What is missing (a name, a text of the server) comes from the system's font.
// Run it again whenever a Japanese text gets new characters: node scripts/subset-fonts.mjs

import { copyFile, mkdir, readFile, writeFile } from 'node:fs/promises'
import { join } from 'node:path'
import subsetFont from 'subset-font'

const root = join(import.meta.dirname, '..')
const target = join(root, 'assets/fonts')
const packages = join(root, 'node_modules/@expo-google-fonts')

/** Those that a text has without asking, and figures of equal width. */
const keepFeatures = ['calt', 'ccmp', 'clig', 'kern', 'liga', 'locl', 'mark', 'mkmk', 'rlig', 'tnum']

function range(first, last) {
  return String.fromCodePoint(...Array.from({ length: last - first + 1 }, (_, index) => first + index))
}

const latin = range(0x20, 0x7e) + range(0xa0, 0x17f)
const signs =
  range(0x2010, 0x2027) + range(0x2030, 0x203a) + range(0x20a0, 0x20c0) + '\u202f\u2122−×≈≠≤≥←↑→↓•'
const cyrillic = range(0x400, 0x45f)
const kana = range(0x3000, 0x30ff) + range(0xff01, 0xff9f) + range(0xffe0, 0xffe6)
const japaneseTexts = await readFile(join(root, 'src/i18n/messages/ja.json'), 'utf8')

const typefaces = [
  { name: 'Geist', folder: 'geist', text: latin + signs },
  { name: 'Inter', folder: 'inter', text: latin + signs + cyrillic },
  { name: 'NotoSansJP', folder: 'noto-sans-jp', text: latin + signs + kana + japaneseTexts },
]

await mkdir(target, { recursive: true })
for (const { name, folder, text } of typefaces) {
  for (const weight of ['400Regular', '500Medium', '700Bold']) {
    const font = await readFile(join(packages, folder, weight, `${name}_${weight}.ttf`))
    const subset = await subsetFont(font, text, { targetFormat: 'truetype', keepFeatures, noHinting: true })
    await writeFile(join(target, `${name}-${weight.slice(3)}.ttf`), subset)
    console.log(`${name}-${weight.slice(3)}.ttf ${Math.round(subset.length / 1024)} KB`)
  }
  await copyFile(join(packages, folder, 'LICENSE_FONT'), join(target, `LICENSE-${name}.txt`))
}
