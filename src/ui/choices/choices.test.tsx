/*
 * Runs the switch, checkbox, radio buttons and tab card through presses and changes of props,
 * mostly to settle who holds the state. Where a test uses rerender, the component keeps its own
 * state from the steps before, so the order of the steps matters.
 */
import { fireEvent, screen } from '@testing-library/react-native'
import type { ReactElement } from 'react'
import { SafeAreaInsetsContext } from 'react-native-safe-area-context'

import { TabSection } from '@/ui/controls/TabSection'
import { renderUi } from '@/ui/testing/renderUi'

import { UiCheckbox } from './UiCheckbox'
import { UiRadioButtons } from './UiRadioButtons'
import { UiSwitch } from './UiSwitch'

const isChecked = (role: 'switch' | 'checkbox') => screen.getByRole(role).props.accessibilityState?.checked

test('a switch changes at the press and follows later changes of its owner', async () => {
  const change = jest.fn()
  const { rerender } = await renderUi(<UiSwitch onValueChange={change} />)
  await fireEvent.press(screen.getByRole('switch'))
  expect(change).toHaveBeenCalledWith(true)
  expect(isChecked('switch')).toBe(true)

  // The owner's value was false from the start, so passing false now would be no change; it goes
  // to true first, and the way back to false is then a change the switch follows.
  await rerender(<UiSwitch value onValueChange={change} />)
  await rerender(<UiSwitch value={false} onValueChange={change} />)
  expect(isChecked('switch')).toBe(false)

  await rerender(<UiSwitch value={false} disabled onValueChange={change} />)
  await fireEvent.press(screen.getByRole('switch'))
  expect(change).toHaveBeenCalledTimes(1)
})

test('a checkbox passes over what changes while it is disabled', async () => {
  const press = jest.fn()
  const { rerender } = await renderUi(<UiCheckbox value={false} disabled onPress={press} />)
  await rerender(<UiCheckbox value disabled onPress={press} />)
  // The value became true while the box was disabled, so enabling it brings no change to follow
  // and it stays unchecked. The later change from false to true, made while it is enabled, counts.
  await rerender(<UiCheckbox value onPress={press} />)
  expect(isChecked('checkbox')).toBe(false)
  await rerender(<UiCheckbox value={false} onPress={press} />)
  await rerender(<UiCheckbox value onPress={press} />)
  expect(isChecked('checkbox')).toBe(true)
})

test('radio buttons choose by themselves, unless their owner holds the value', async () => {
  const options = [
    { value: 1, label: 'One' },
    { value: 2, label: 'Two' },
  ]
  const select = jest.fn()
  const chosen = () => screen.getByRole('radio', { checked: true })

  const { rerender } = await renderUi(<UiRadioButtons options={options} onSelect={select} />)
  // With neither value nor default, the first option counts as selected.
  expect(chosen()).toHaveTextContent('One')
  await fireEvent.press(screen.getByText('Two'))
  expect(chosen()).toHaveTextContent('Two')

  await rerender(<UiRadioButtons options={options} value={2} onSelect={select} />)
  await fireEvent.press(screen.getByText('One'))
  // The held value does not silence the press: 1 is reported, though 2 stays checked.
  expect(select.mock.calls).toEqual([[2], [1]])
  expect(chosen()).toHaveTextContent('Two')
})

test('the tabs of a card', async () => {
  const items = (title: string) => [{ logo: () => null, title, description: '' }]
  const tabs = [
    { label: 'Card', items: items('Spend') },
    { label: 'Wallet', items: items('Hold') },
  ]
  const insets = { top: 24, bottom: 24, left: 0, right: 0 }
  const inPhone = (card: ReactElement) => <SafeAreaInsetsContext value={insets}>{card}</SafeAreaInsetsContext>
  const change = jest.fn()
  const { rerender } = await renderUi(inPhone(<TabSection tabs={tabs} />))
  await fireEvent.press(screen.getByText('Wallet'))
  // getByText throws when nothing matches, so the bare call is a check.
  screen.getByText('Hold')

  // The card's own index is 1 from the press before, and activeIndex 0 wins over it. The owner
  // does not move it after the next press either, so Spend stays.
  await rerender(inPhone(<TabSection tabs={tabs} activeIndex={0} onActiveIndexChange={change} />))
  await fireEvent.press(screen.getByText('Wallet'))
  expect(change).toHaveBeenCalledWith(1)
  screen.getByText('Spend')

  await rerender(inPhone(<TabSection tabs={tabs.slice(0, 1)} />))
  expect(screen.queryByRole('tab')).toBeNull()
})

test('a double tap on a switch is one change', async () => {
  const onValueChange = jest.fn()
  await renderUi(<UiSwitch onValueChange={onValueChange} />)
  await fireEvent.press(screen.getByRole('switch'))
  await fireEvent.press(screen.getByRole('switch'))
  // A second press that got through would have added [false], as the switch is on by then.
  expect(onValueChange.mock.calls).toEqual([[true]])
})
