/*
 * Tests the sheet service from the outside, as a screen would use it. `Screen` passes the service
 * out to module variables, and the tests show and hide sheets through it, then look at what is
 * drawn and which callbacks ran. They cover replacing, closing by hand or by route, confirmations
 * that outlast their sheet, focus, and waiting while the app is covered.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import { useSegments } from 'expo-router'
import { useEffect } from 'react'
import { Text } from 'react-native'

import { setScreenCovered } from '@/core/applicationSlice'
import { backButton } from '@/device/backButton'
import { screenReader } from '@/device/screenReader'
import { NotificationsProvider } from '@/ui/feedback/NotificationsProvider'
import { renderUi } from '@/ui/testing/renderUi'

import { BottomSheetCommonConfirmation, type ConfirmationForm } from './BottomSheetCommonConfirmation'
import { BottomSheetProvider } from './BottomSheetProvider'
import { BottomSheetSelector } from './pickers/BottomSheetSelector'
import { UiSelector } from './pickers/UiSelector'
import type { SheetContents } from './sheetKinds'
import { type BottomSheetService, useBottomSheet, useIsSheetOpen } from './useBottomSheet'

jest.mock(
  'react-native-safe-area-context',
  () => jest.requireActual('react-native-safe-area-context/jest/mock').default,
)
jest.mock('expo-router', () => ({ useSegments: jest.fn() }))
/**
 * Makes a new array at each call, so naming the same route twice gives equal segments that are not
 * the same object.
 */
const routeIs = (...segments: string[]) => jest.mocked(useSegments).mockReturnValue(segments as never)

/**
 * The cast is needed because just two kinds of sheet are given content here; showing another kind
 * in these tests would find none.
 */
const contents = {
  component: ({ component }) => component,
  selector: (props) => <BottomSheetSelector {...props} />,
} as SheetContents

/**
 * Filled by `Screen` once it has rendered, so a test must render the app with it before using
 * them. They are not reset between tests.
 */
let sheets: BottomSheetService
let isOpen: boolean
function Screen() {
  const service = useBottomSheet()
  const open = useIsSheetOpen()
  // Has no dependency list on purpose: it runs after each render of `Screen`, which keeps `isOpen`
  // up to date.
  useEffect(() => {
    sheets = service
    isOpen = open
  })
  return null
}

const app = (screenContent = <Screen />) => (
  <NotificationsProvider>
    <BottomSheetProvider contents={contents}>{screenContent}</BottomSheetProvider>
  </NotificationsProvider>
)
const text = (content: string) => ({ component: <Text>{content}</Text> })

beforeEach(() => routeIs('wallet'))

test('a second sheet takes the place of the first, with its own close callback', async () => {
  await renderUi(app())
  const first = jest.fn()
  const second = jest.fn()
  await act(() => sheets.showBottomSheet('component', text('first'), { onClose: first }))
  await act(() => sheets.showBottomSheet('component', text('second'), { onClose: second }))
  expect(screen.queryByText('first')).toBeNull()
  screen.getByText('second')
  expect(isOpen).toBe(true)

  await act(() => sheets.hideBottomSheet())
  // A second hide finds nothing open and must not call the callback again, hence the single call
  // expected below.
  await act(() => sheets.hideBottomSheet())
  expect(screen.queryByText('second')).toBeNull()
  expect(isOpen).toBe(false)
  // Being replaced does not count as being closed, so the first callback stays silent.
  expect(first).not.toHaveBeenCalled()
  expect(second).toHaveBeenCalledTimes(1)
})

test('a sheet shown right after hiding one takes its place', async () => {
  await renderUi(app())
  const first = jest.fn()
  const second = jest.fn()
  await act(() => sheets.showBottomSheet('component', text('first'), { onClose: first }))
  // Both calls share one `act`, so no render comes between them. The show overrides the hide, and
  // neither callback runs.
  await act(() => {
    sheets.hideBottomSheet()
    sheets.showBottomSheet('component', text('second'), { onClose: second })
  })
  screen.getByText('second')
  expect([first, second].map((onClose) => onClose.mock.calls.length)).toEqual([0, 0])
})

test('a success takes the place of its own sheet, but not that of another', async () => {
  const forms: ConfirmationForm[] = []
  const onClose = jest.fn()
  // Takes the newest form, so the success belongs to the confirmation pressed last. Without any
  // form it counts as closed.
  const succeed = () => {
    const isOpen = forms.at(-1)?.isOpen ?? (() => false)
    sheets.showBottomSheet('component', text('Done'), { onClose, concludes: { isOpen, title: 'Paid' } })
  }
  await renderUi(app())
  const component = <BottomSheetCommonConfirmation onSubmit={(form) => void forms.push(form)} />
  await act(() => sheets.showBottomSheet('component', { component }))
  await fireEvent.press(screen.getByRole('button', { name: 'Confirm' }))
  await act(() => sheets.showBottomSheet('component', text('another')))
  // The confirmation has given way by now, so its `isOpen` is false. The success leaves the other
  // sheet alone, appears as the title `Paid`, and calls `onClose` at once, since no sheet of its
  // own will ever close.
  await act(succeed)
  screen.getByText('another')
  screen.getByText('Paid')
  expect(onClose).toHaveBeenCalledTimes(1)

  await act(() => sheets.showBottomSheet('component', { component }))
  await fireEvent.press(screen.getByRole('button', { name: 'Confirm' }))
  await act(succeed)
  screen.getByText('Done')
  // Still the one call from before: this time `Done` is a real sheet, and it is still open.
  expect(onClose).toHaveBeenCalledTimes(1)
})

test('every show starts its content fresh', async () => {
  await renderUi(app())
  const onSubmit = jest.fn()
  // `onSubmit` never ends the busy state. If the second show kept the state of the first, its
  // button would still be loading and the second press would not count.
  for (const times of [1, 2]) {
    const component = <BottomSheetCommonConfirmation onSubmit={onSubmit} />
    await act(() => sheets.showBottomSheet('component', { component }))
    await fireEvent.press(screen.getByRole('button', { name: 'Confirm' }))
    expect(onSubmit).toHaveBeenCalledTimes(times)
  }
})

test('a content that fails to draw leaves the screen standing', async () => {
  // Throws while rendering. The provider has to catch that and offer a retry, and the next sheet
  // must not inherit the failure.
  const Broken = () => {
    throw new Error('broken')
  }
  await renderUi(app())
  await act(() => sheets.showBottomSheet('component', { component: <Broken /> }))
  screen.getByText('Try Again')
  await act(() => sheets.showBottomSheet('component', text('next')))
  screen.getByText('next')
})

test('the close callback may open the next sheet', async () => {
  await renderUi(app())
  // Runs in the middle of closing, so the provider must not clear the new sheet together with the
  // old one.
  const openNext = () => sheets.showBottomSheet('component', text('next'))
  await act(() => sheets.showBottomSheet('component', text('first'), { onClose: openNext }))
  await act(() => sheets.hideBottomSheet())
  screen.getByText('next')
})

test('the back button, pressed just as a sheet has gone, is left to the screen', async () => {
  const listen = jest.spyOn(backButton, 'onPress')
  await renderUi(app())
  const taken: unknown[] = []
  // Calls the back handler registered last, from within the close callback. The false it returns
  // means that the press was not taken, though the sheet has only just gone.
  const onClose = () => void taken.push(listen.mock.lastCall?.[0]())
  await act(() => sheets.showBottomSheet('component', text('sheet'), { onClose }))
  await act(() => sheets.hideBottomSheet())
  expect(taken).toEqual([false])
})

test('a change of route closes the sheet, a change of parameters does not', async () => {
  const { rerender } = await renderUi(app())
  const onClose = jest.fn()
  await act(() => sheets.showBottomSheet('component', text('sheet'), { onClose }))

  // Equal segments in a new array: the sheet must compare their content, or any render could close
  // it.
  routeIs('wallet')
  await rerender(app())
  screen.getByText('sheet')

  routeIs('wallet', 'history')
  await rerender(app())
  expect(screen.queryByText('sheet')).toBeNull()
  expect(onClose).toHaveBeenCalledTimes(1)
})

test('a choice is reported, then the selector closes', async () => {
  // The check sits inside the callback because order matters: the options must still be drawn when
  // the choice is reported.
  const onChange = jest.fn(() => expect(screen.queryByText('CSV')).not.toBeNull())
  const options = [
    { value: 'csv', label: 'CSV', testID: 'csv' },
    { value: 'pdf', label: 'PDF', testID: 'pdf' },
  ]
  // The value `xml` matches no option, so nothing may be marked as selected.
  await renderUi(
    app(<UiSelector label="Format" title="Formats" value="xml" options={options} onChange={onChange} />),
  )
  await fireEvent.press(screen.getByText('Format'))
  expect(screen.getByTestId('csv')).not.toBeSelected()
  await fireEvent.press(screen.getByTestId('pdf'))
  expect(onChange.mock.calls).toEqual([['pdf']])
  expect(screen.queryByText('PDF')).toBeNull()
})

test('a confirmation is sent once, until its caller gives it free', async () => {
  const forms: ConfirmationForm[] = []
  await renderUi(app())
  const component = <BottomSheetCommonConfirmation onSubmit={(form) => void forms.push(form)} />
  await act(() => sheets.showBottomSheet('component', { component }))

  const confirm = () => screen.getByRole('button', { name: 'Confirm' })
  await fireEvent.press(confirm())
  // The button is loading after the first press, so this one must not reach `onSubmit`.
  await fireEvent.press(confirm())
  expect(forms).toHaveLength(1)
  expect(screen.getByRole('button', { name: 'Cancel' })).toBeDisabled()

  // Frees the buttons as a caller does after a failure; the next press then makes a second form.
  await act(() => forms[0]?.setSubmitting(false))
  await fireEvent.press(confirm())
  expect(forms).toHaveLength(2)

  // By the time it is through, it may have given way to another sheet.
  await act(() => sheets.showBottomSheet('component', text('paid')))
  // The form's own sheet is no longer mounted, so closing it does nothing and `paid` stays.
  await act(() => forms[1]?.close())
  screen.getByText('paid')
})

test('the screen reader goes to the title of a sheet, and back to what has opened it', async () => {
  // Replaced by a stub, so that nothing is focused in earnest and the calls can be counted.
  const focus = jest.spyOn(screenReader, 'focus').mockReturnValue()
  const opener = <UiSelector label="Format" title="Formats" value="" options={[]} onChange={() => {}} />
  await renderUi(
    app(
      <>
        <Screen />
        {opener}
      </>,
    ),
  )
  // Passes a made-up target with the press. Its `testID` lets the last line recognise the opener
  // as the thing that gets the focus back.
  await fireEvent.press(screen.getByRole('button'), { currentTarget: { focus() {}, testID: 'opener' } })
  // The focus on the title may come some time after the sheet is drawn, so it is waited for.
  await waitFor(() => expect(focus).toHaveBeenCalledTimes(1))
  await act(() => sheets.hideBottomSheet())
  expect(focus).toHaveBeenLastCalledWith(expect.objectContaining({ testID: 'opener' }))
})

test('a sheet waits while the app is covered', async () => {
  const { store } = await renderUi(app())
  await act(async () => store.dispatch(setScreenCovered(true)))
  // The request is held, not dropped: the sheet appears once the cover is lifted, without being
  // shown again.
  await act(() => sheets.showBottomSheet('component', text('paid')))
  expect(screen.queryByText('paid')).toBeNull()
  await act(async () => store.dispatch(setScreenCovered(false)))
  screen.getByText('paid')
})
