import { fireEvent, screen } from '@testing-library/react-native'
import { StyleSheet } from 'react-native'

import { phone } from '@/device/preview/phone'
import { renderUi } from '@/ui/testing/renderUi'
import { lightTheme } from '@/ui/theme/theme'

import { BalanceAmountText } from './BalanceAmountText'
import { LabelMoreLess } from './LabelMoreLess'
import { Status } from './Status'
import { ToggleBalanceVisibility } from './ToggleBalanceVisibility'
import { UiAvatarGroup } from './UiAvatarGroup'
import { UiSimpleCarousel } from './UiSimpleCarousel'

const { colors } = lightTheme
const groundOf = (text: string) =>
  StyleSheet.flatten(screen.getByText(text).parent?.props.style).backgroundColor

test('one eye hides every amount, whatever its length', async () => {
  phone.reset()
  await renderUi(
    <>
      <ToggleBalanceVisibility />
      <BalanceAmountText>$5</BalanceAmountText>
      <BalanceAmountText>1,000,000 BTC</BalanceAmountText>
    </>,
  )
  screen.getByText('$5')
  await fireEvent.press(screen.getByRole('switch'))
  expect(screen.getAllByText('************')).toHaveLength(2)
  expect(screen.queryByText('$5')).toBeNull()
  await fireEvent.press(screen.getByRole('switch'))
  screen.getByText('$5')
})

test.each([
  ['COMPLETED', 'Completed', colors.labelStatusGreenBg],
  ['lent', 'Filled', colors.labelStatusYellowBg],
  ['closed', 'Closed', colors.textGray],
])('the status %s', async (code, text, color) => {
  await renderUi(<Status type={code} />)
  expect(groundOf(text)).toBe(color)
})

test.each([
  [{ value: '0' }, colors.labelStatusGreenBg],
  [{ value: '-0.01' }, colors.labelStatusRedBg],
  [{ value: 'n/a' }, colors.labelStatusGreenBg],
  [{ more: true }, colors.labelStatusGreenBg],
  [{}, colors.labelStatusRedBg],
])('a change of %j', async (change, color) => {
  await renderUi(<LabelMoreLess {...change} label="1%" />)
  expect(groundOf('1%')).toBe(color)
})

test('a fall is heard too, where only its colour and arrow show it', async () => {
  await renderUi(<LabelMoreLess asText value="-1" label="1%" />)
  expect(screen.getByText('1%')).toHaveProp('aria-label', '-1%')
})

test.each([
  [6, undefined, null],
  [8, undefined, '+3'],
  [7, 5, '+3'],
])('of %d assets with room for %s the last circle says %s', async (count, maxItems, rest) => {
  const items = Array.from({ length: count }, () => ({ asset: 'btc' }))
  await renderUi(<UiAvatarGroup items={items} maxItems={maxItems} />)
  expect(screen.queryByText(/^\+/)?.props.children ?? null).toBe(rest)
})

test('the footer moves the pages and stops at the last', async () => {
  await renderUi(
    <UiSimpleCarousel
      data={['a', 'b']}
      renderItem={() => null}
      renderFooter={({ activeIndex, isFirst, isLast, goToNext }) => (
        <BalanceAmountText onPress={goToNext}>{`${activeIndex} ${isFirst} ${isLast}`}</BalanceAmountText>
      )}
    />,
  )
  await fireEvent.press(screen.getByText('0 true false'))
  await fireEvent.press(screen.getByText('1 false true'))
  screen.getByText('1 false true')
})
