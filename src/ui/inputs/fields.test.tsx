/*
 * Drives the input components through the rendered tree: a change is fired at the field found by
 * its label, and the result is read from its `value`. Small owners such as `AmountForm` and
 * `CodeForm` keep the text in state and pass it back, since the fields show what their owner hands
 * down. The code tests use fake timers, because a full code is reported one frame late.
 */
import { act, fireEvent, screen } from '@testing-library/react-native'
import { useState } from 'react'
import { Text } from 'react-native'

import { renderUi } from '@/ui/testing/renderUi'

import { DecimalInput, type DecimalInputProps } from './DecimalInput'
import { FieldMessage } from './FieldMessage'
import { UiCodeInputInner, type UiCodeInputInnerProps } from './UiCodeInputInner'
import { UiInput } from './UiInput'

/**
 * Hands over the whole new text in one event, not key by key.
 */
const enter = (text: string) => fireEvent.changeText(screen.getByLabelText('Field'), text)
const shown = () => screen.getByLabelText('Field').props.value

/**
 * Label, value and handler come after the spread, so a test cannot replace them by accident.
 */
function AmountForm({ first = '', ...props }: DecimalInputProps & { first?: string }) {
  const [amount, setAmount] = useState(first)
  return <DecimalInput {...props} label="Field" inputProps={{ value: amount }} onChangeText={setAmount} />
}

test('an amount is cleaned, held below its maximum and tidied when its field is left', async () => {
  await renderUi(<AmountForm max={5} decimalDigits={2} currencyCode="btc" />)
  // The code is given in small letters and drawn in capitals. The query throws if it finds
  // nothing, so it is a check in itself.
  screen.getByText('BTC')

  // The lone comma is a decimal separator: 1.509, cut to two decimals, is "1.50". Its last zero
  // stays until the blur, as more digits could follow while typing.
  await enter('1,509')
  expect(shown()).toBe('1.50')
  await fireEvent(screen.getByLabelText('Field'), 'blur')
  expect(shown()).toBe('1.5')

  await enter('57')
  expect(shown()).toBe('5')
  // A point alone passes the maximum, as it may be the start of ".5"; only the blur removes it.
  await enter('.')
  expect(shown()).toBe('.')
  await fireEvent(screen.getByLabelText('Field'), 'blur')
  expect(shown()).toBe('')
})

test('a calculated amount is shown in plain digits', async () => {
  await renderUi(<AmountForm first="5e-8" />)
  expect(shown()).toBe('0.00000005')
})

test('a field shows what its owner made of the text', async () => {
  function Iban() {
    const [iban, setIban] = useState('')
    return (
      <UiInput
        label="Field"
        inputProps={{ value: iban }}
        onChangeText={(text) => setIban(text.replaceAll(' ', ''))}
      />
    )
  }
  await renderUi(<Iban />)
  await enter('AT61 1904')
  expect(shown()).toBe('AT611904')
  // Stripped of its blank, this is what the owner holds already, so its state does not change. The
  // field must drop the blank all the same.
  await enter('AT611904 ')
  expect(shown()).toBe('AT611904')
})

test('a password is hidden until its eye is pressed; a number field keeps digits', async () => {
  const changed = jest.fn()
  // No value is passed, so the field falls back on the text it keeps itself.
  await renderUi(
    <UiInput label="Field" type="number" onChangeText={changed} inputProps={{ secureTextEntry: true }} />,
  )
  await enter('12 34x')
  expect(changed).toHaveBeenCalledWith('1234')

  expect(screen.getByLabelText('Field').props.secureTextEntry).toBe(true)
  // The eye's name is its action followed by the label, so an exact search for "Field" still finds
  // only the text field.
  await fireEvent.press(screen.getByRole('button', { name: 'Show More: Field' }))
  expect(screen.getByLabelText('Field').props.secureTextEntry).toBe(false)
})

// Android's screen reader tells the text of a field that holds one, and its hint, but not its label.
test.each([
  ['an input', <UiInput key="" label="Email" inputProps={{ value: 'anna@example.com' }} />, 'Email'],
  ['a code', <UiCodeInputInner key="" value="123" onChangeText={() => {}} />, 'Code input'],
])('%s keeps its name when it holds text', async (_, field, name) => {
  await renderUi(field)
  // Hint and label must lead to the very same element.
  expect(screen.getByHintText(name)).toBe(screen.getByLabelText(name))
})

test('what is wrong with a field is announced', async () => {
  await renderUi(<FieldMessage message="Too long" />)
  expect(screen.getByText('Too long')).toHaveProp('accessibilityLiveRegion', 'polite')
})

test('a disabled field can be a button', async () => {
  const press = jest.fn()
  await renderUi(<UiInput label="Field" disabled onPressDisabled={press} />)
  await fireEvent.press(screen.getByRole('button', { name: 'Field' }))
  expect(press).toHaveBeenCalledTimes(1)
})

describe('a code', () => {
  const filled = jest.fn()

  // The value and both handlers come after the spread; a test sets only the other props, such as
  // `disabled`.
  function CodeForm(props: Partial<UiCodeInputInnerProps>) {
    const [code, setCode] = useState('')
    return (
      <>
        <UiCodeInputInner {...props} value={code} onChangeText={setCode} onCodeFilled={filled} />
        <Text onPress={() => setCode('')}>Reset</Text>
      </>
    )
  }
  const enterCode = async (text: string) => {
    await fireEvent.changeText(screen.getByLabelText('Code input'), text)
    // The report waits for an animation frame, which the fake clock runs only when told to.
    // Without this step `filled` would not have been called yet.
    await act(async () => jest.runOnlyPendingTimers())
  }

  beforeEach(() => {
    jest.useFakeTimers()
    filled.mockClear()
  })
  afterEach(() => jest.useRealTimers())

  // Both texts are cut to "123456", and the code stays full between them, so the second one is not
  // reported.
  test('is reported once for each filling', async () => {
    await renderUi(<CodeForm />)
    await enterCode('12 34 56 789')
    await enterCode('1234567')
    expect(filled.mock.calls).toEqual([['123456']])

    // Five digits make the code short again, so the next full one counts as a new filling.
    await enterCode('12345')
    await enterCode('123457')
    expect(filled).toHaveBeenLastCalledWith('123457')

    // Here the owner empties the code, not a key, and even the same digits are reported again: the
    // third call.
    await fireEvent.press(screen.getByText('Reset'))
    await enterCode('123457')
    expect(filled).toHaveBeenCalledTimes(3)
  })

  // The pending timers run here too, so a report that was merely put off would be caught.
  test('is not reported while the form is sending', async () => {
    await renderUi(<CodeForm disabled />)
    await enterCode('123456')
    expect(filled).not.toHaveBeenCalled()
  })
})

// Once the owner's value is gone, the typed "51" must not come back in its place.
test('an amount that its owner takes away leaves the field empty', async () => {
  const { rerender } = await renderUi(<DecimalInput label="Amount" inputProps={{ value: '5' }} />)
  await fireEvent.changeText(screen.getByDisplayValue('5'), '51')
  await rerender(<DecimalInput label="Amount" inputProps={{ value: undefined }} />)
  screen.getByDisplayValue('')
})
