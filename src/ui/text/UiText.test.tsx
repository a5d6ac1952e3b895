import { act, screen } from '@testing-library/react-native'
import { StyleSheet } from 'react-native'

import { renderUi } from '@/ui/testing/renderUi'
import { darkTheme } from '@/ui/theme/theme'

import { resolveFont, resolveFontLineHeight } from './fonts'
import { UiText } from './UiText'

// The window that Jest gives is as high as a tablet's.
jest.mock('@/ui/theme/tokens', () => ({ ...jest.requireActual('@/ui/theme/tokens'), tablet: false }))

const styleOf = (text: string) => StyleSheet.flatten(screen.getByText(text).props.style)

test.each([
  ['en', 'regular', 'fivo-regular'],
  ['ja', 'bold', 'noto-sans-jp-bold'],
  ['pt-BR', 'medium', 'inter-medium'],
  ['de', 'monospace', 'monospace'],
] as const)('%s %s is set in %s', (locale, font, family) => {
  expect(resolveFont(font, locale)).toBe(family)
})

test('only Japanese lines grow, and only to what their glyphs need', () => {
  const heights = [10, 12, 14, 16, 24, 32].map((size) =>
    resolveFontLineHeight('android', 'noto-sans-jp-bold', size, 5),
  )
  expect(heights).toEqual([15, 18, 21, 24, 35, 47])
  expect(resolveFontLineHeight('android', 'noto-sans-jp-bold', 10, 40)).toBe(40)
  expect(resolveFontLineHeight('android', 'noto-sans-jp-bold', 20, undefined)).toBeUndefined()
  expect(resolveFontLineHeight('android', 'inter-bold', 16, 19.2)).toBe(19.2)
})

test('a key is translated, follows the language, and a text that is no key stays', async () => {
  const { switchLanguage } = await renderUi(
    <>
      <UiText tx="search.cancel" size={16}>
        unseen
      </UiText>
      <UiText tx="No key">No key</UiText>
    </>,
  )
  expect(styleOf('Cancel')).toMatchObject({ fontFamily: 'fivo-regular', fontSize: 16, lineHeight: 19.2 })

  await act(() => switchLanguage('ja'))
  expect(styleOf('キャンセル')).toMatchObject({ fontFamily: 'noto-sans-jp-regular', lineHeight: 24 })
  screen.getByText('No key')
})

test('colours come by role or by value, and no style overrides them', async () => {
  await renderUi(
    <>
      <UiText style={{ color: 'red', fontSize: 50, lineHeight: 28 }} size={20} lineHeight={99} center right>
        plain
      </UiText>
      <UiText color="textGray">role</UiText>
      <UiText color="black">value</UiText>
    </>,
    { theme: darkTheme },
  )
  expect(styleOf('plain')).toMatchObject({
    color: '#FFFFFF',
    fontSize: 20,
    lineHeight: 28,
    textAlign: 'right',
  })
  expect(['role', 'value'].map((text) => styleOf(text).color)).toEqual(['#888A8D', 'black'])
})

test('a text that only counts its presses is no link', async () => {
  await renderUi(<UiText onPress={() => {}}>€100</UiText>)
  expect(screen.queryByRole('link')).toBeNull()
})
