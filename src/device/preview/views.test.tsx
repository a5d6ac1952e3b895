/*
 * Renders the app's view components in Jest and works them through refs and phone events. Moves
 * and events run inside `act`, so that the updates they cause are finished before the mocks are
 * checked.
 */
import { act, render, screen } from '@testing-library/react-native'
import { createRef } from 'react'
import { FlatList, Text } from 'react-native'

import { Pager, type PagerRef } from '@/device/Pager'
import { phone } from '@/device/preview/phone'
import { PullToRefresh } from '@/device/PullToRefresh'
import { QrScanner } from '@/device/QrScanner'
import { SheetHost, type SheetHostRef } from '@/device/SheetHost'
import { SnapList } from '@/device/SnapList'
import { WebPage } from '@/device/WebPage'

beforeEach(() => phone.reset())

it('reports the start page, and each page that a move reaches', async () => {
  // `initialPage` 1 is reported without any move. Of the two moves only the one to 0 counts: with
  // two children the pages are 0 and 1, so `setPage(2)` reaches nothing and reports nothing.
  const pager = createRef<PagerRef>()
  const onPage = jest.fn()
  await render(
    <Pager ref={pager} initialPage={1} onPage={onPage}>
      <Text>one</Text>
      <Text>two</Text>
    </Pager>,
  )
  await act(async () => {
    pager.current?.setPage(0)
    pager.current?.setPage(2)
  })
  expect(onPage.mock.calls).toEqual([[1], [0]])
})

it('opens a sheet at once and closes it on request', async () => {
  const sheet = createRef<SheetHostRef>()
  const onPosition = jest.fn()
  await render(
    <SheetHost ref={sheet} onPosition={onPosition} backgroundColor="#fff" handleColor="#999">
      <Text>content</Text>
    </SheetHost>,
  )
  expect(screen.getByText('content')).toBeTruthy()
  await act(async () => sheet.current?.close())
  // Position 0 is reported on opening, without a call from the test, and -1 on closing.
  expect(onPosition.mock.calls).toEqual([[0], [-1]])
})

it('refreshes a list that is pulled down, but not while it refreshes', async () => {
  const onRefresh = jest.fn()
  // Builds the same list with either value, so that `rerender` changes only `refreshing`.
  const list = (refreshing: boolean) => (
    <FlatList
      data={['row']}
      renderItem={({ item }) => <Text>{item}</Text>}
      refreshControl={<PullToRefresh refreshing={refreshing} onRefresh={onRefresh} />}
    />
  )
  const { rerender } = await render(list(false))
  await act(async () => phone.send({ type: 'refresh' }))
  await rerender(list(true))
  await act(async () => phone.send({ type: 'refresh' }))
  // Two pulls were sent; the second came while `refreshing` was true and must be ignored, or a
  // running refresh would be started again.
  expect(onRefresh).toHaveBeenCalledTimes(1)
})

it('draws the other views without a phone', async () => {
  const onCode = jest.fn()
  await render(
    <>
      <SnapList data={['card']} offsets={[0]} renderItem={({ item }) => <Text>{item}</Text>} />
      <WebPage testID="page" html="<b>page</b>" mayOpen={() => false} />
      <QrScanner onCode={onCode} />
    </>,
  )
  expect(screen.getByText('card')).toBeTruthy()
  expect(screen.getByTestId('page')).toBeTruthy()
  // The scan event takes the place of a camera: its text must reach `onCode` unchanged.
  await act(async () => phone.send({ type: 'scan', text: 'bitcoin:abc' }))
  expect(onCode).toHaveBeenCalledWith('bitcoin:abc')
})
