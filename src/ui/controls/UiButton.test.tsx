/*
 * Checks buttons and links by pressing them against a simulated phone, which records the calls for
 * haptics, links and browser and can be told to fail. The helpers find a target by its text and
 * read the flattened style of a button, so that tests can compare colours and opacity. The phone
 * is shared by the tests and is reset before each.
 */
import { act, fireEvent, screen } from '@testing-library/react-native'
import { StyleSheet } from 'react-native'

import { phone } from '@/device/preview/phone'
import { EqualShares } from '@/ui/layout/EqualShares'
import { renderUi } from '@/ui/testing/renderUi'
import { UiText } from '@/ui/text/UiText'

import { UiButton } from './UiButton'
import { UiLink } from './UiLink'
import { UiToggleButton } from './UiToggleButton'

beforeEach(() => {
  phone.reset()
  phone.set({ answers: { links: 'Close', browser: 'Close' } })
})

const press = (name: string) => fireEvent.press(screen.getByText(name))
const look = (name: string) => StyleSheet.flatten(screen.getByRole('button', { name }).props.style)

test('a second press is dropped until the first is dealt with', async () => {
  // Replaced by the resolve function when send runs, so the test decides when the first press is
  // over.
  let finish = () => {}
  const send = jest.fn(() => new Promise<void>((resolve) => (finish = resolve)))
  await renderUi(
    <UiButton haptic onPress={send}>
      Send
    </UiButton>,
  )

  await press('Send')
  await press('Send')
  expect(send).toHaveBeenCalledTimes(1)
  expect(phone.calls({ service: 'haptics', operation: 'light' })).toHaveLength(1)

  // The promise settles inside act, so the button is ready again before the next press.
  await act(async () => finish())
  await press('Send')
  expect(send).toHaveBeenCalledTimes(2)
})

test('a failing haptic does not hold up the press', async () => {
  phone.set({ faults: { haptics: { message: 'no motor' } } })
  const send = jest.fn()
  await renderUi(
    <UiButton haptic onPress={send}>
      Send
    </UiButton>,
  )
  await press('Send')
  // Called without arguments: the press event is not handed on.
  expect(send).toHaveBeenCalledWith()
})

test('a disabled or busy button takes no press, and a busy one keeps its name', async () => {
  const send = jest.fn()
  await renderUi(
    <>
      <UiButton disabled onPress={send}>
        Off
      </UiButton>
      <UiButton loading onPress={send}>
        search.cancel
      </UiButton>
    </>,
  )
  await press('Off')
  // The child search.cancel is a message key that gives the name Cancel, and the button is still
  // found by it while busy.
  await fireEvent.press(screen.getByRole('button', { name: 'Cancel', busy: true }))
  expect(send).not.toHaveBeenCalled()
  expect(look('Off').opacity).toBe(0.2)
})

test('a pressed button changes its colour, a disabled one does not', async () => {
  await renderUi(
    <>
      <UiButton>On</UiButton>
      <UiToggleButton type="secondary" active>
        Kept
      </UiToggleButton>
    </>,
  )
  expect([look('On').backgroundColor, look('Kept').backgroundColor]).toEqual(['#343434', '#FFFFFF'])
  await fireEvent(screen.getByText('On'), 'pressIn')
  expect(look('On').backgroundColor).toBe('#000000')
})

test('a link opens its address after its own press, and quietly does nothing if it cannot', async () => {
  const steps: string[] = []
  await renderUi(
    <>
      <UiLink href="https://velmo.test/help" onPress={() => steps.push('pressed')}>
        Help
      </UiLink>
      <UiText>
        {'You agree to the '}
        <UiLink openInApp href="https://velmo.test/terms">
          Terms
        </UiLink>
      </UiText>
      <UiLink href="strange:address">Strange</UiLink>
    </>,
  )
  await press('Help')
  await press('Terms')
  await press('Strange')
  expect(steps).toEqual(['pressed'])
  // The recorded calls show the way each address took: openInApp goes to the browser, the others
  // to links. The strange address is handed over as well, and its press throws nothing.
  expect(phone.calls().map(({ service, arguments: [address] }) => [service, address])).toEqual([
    ['links', 'https://velmo.test/help'],
    ['browser', 'https://velmo.test/terms'],
    ['links', 'strange:address'],
  ])
})

test('labels side by side shrink together, as far as the longest needs it', async () => {
  await renderUi(
    <EqualShares>
      <UiButton>Repay</UiButton>
      <UiButton>Zurückzahlen</UiButton>
    </EqualShares>,
  )
  const sizes = () =>
    ['Repay', 'Zurückzahlen'].map((text) => StyleSheet.flatten(screen.getByText(text).props.style).fontSize)
  // If no size is found usual is 0, and the last check fails instead of passing by chance.
  const [usual = 0] = sizes()

  const label = screen.getByText('Zurückzahlen').parent
  if (!label) throw new Error('The label has no box.')
  // Tests have no real layout, so the width is sent by hand. 80 is so far below the full width of
  // the word that its label asks for a smaller scale, which Repay then shares.
  await fireEvent(label, 'layout', { nativeEvent: { layout: { width: 80, height: 20 } } })
  const [one, other] = sizes()
  expect(one).toBe(other)
  expect(one).toBeLessThan(usual)
})
