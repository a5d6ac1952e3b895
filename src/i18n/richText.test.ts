/*
 * Pins the splitting rules: tag names keep their case, an empty pair still gives a piece, only the
 * innermost pair counts, and a tag with attributes stays text.
 */
import { splitRichText } from './richText'

const link = (text: string) => ({ tag: 'link', text })

test.each([
  ['', []],
  ['No link', [{ text: 'No link' }]],
  ['<link>A</link><link></link>', [link('A'), link('')]],
  [
    'See <link>A</link>, <Link>B</Link>.',
    [{ text: 'See ' }, link('A'), { text: ', ' }, { tag: 'Link', text: 'B' }, { text: '.' }],
  ],
  ['<a><link>in</link></a>', [{ text: '<a>' }, link('in'), { text: '</a>' }]],
  ['1 < 2 <link>open <link x="1">B</link>', [{ text: '1 < 2 <link>open <link x="1">B</link>' }]],
])('%s', (message, pieces) => {
  expect(splitRichText(message)).toEqual(pieces)
})
