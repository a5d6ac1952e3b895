/** Widths of the letters in the app's typefaces, in font sizes: the first kind that a letter is of counts. */
const kinds: readonly (readonly [RegExp, number])[] = [
  [/[\u3000-\u9fff\uff00-\uffef]/u, 1],
  [/[mwMWЖМШЩЫЮ%@]/u, 0.9],
  [/[жмфшщыюДФ]/u, 0.78],
  [/[ijlI.,:;!'’|\sìíîï]/u, 0.26],
  [/[frt\-/()]/u, 0.36],
  [/[гзт]/u, 0.47],
  [/[acekvxyzsà-åç-ëавекстухьяэ]/u, 0.56],
  [/[BEFJLPRSTYZÉБВГЕЗРТУ]/u, 0.63],
  [/\p{Lu}/u, 0.73],
]
const OTHER = 0.59

/** How wide a text is before anything is drawn: some five per cent more or less. */
export function widthInEms(text: string): number {
  const widths = [...text].map((letter) => kinds.find(([kind]) => kind.test(letter))?.[1] ?? OTHER)
  return widths.reduce((sum, width) => sum + width, 0)
}
