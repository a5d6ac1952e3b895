/*
 * Tests how scrolling content, floating bars and headers share a route's edge state. The first two
 * tests mount real layout components under a made-up route and fire layout and scroll events at
 * them. The third drives the store by itself, without React. The last checks that nested safe
 * areas do not add up.
 */
import { fireEvent, screen } from '@testing-library/react-native'
import { NavigationRouteContext } from 'expo-router/react-navigation'
import { useState, type ReactNode } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { SafeAreaInsetsContext } from 'react-native-safe-area-context'

import { renderUi } from '@/ui/testing/renderUi'

import { ScrollEdgeProvider, useRouteScrollEdge, useScrollEdge } from './scrollEdge'
import { createScrollEdgeStore, restingEdge } from './scrollEdgeStore'
import { FloatingTopBar } from '../layout/FloatingTopBar'
import { HorizontalSafeArea } from '../layout/HorizontalSafeArea'
import { PageFrame } from '../layout/PageFrame'
import { UiScrollViewContainer } from '../layout/UiScrollViewContainer'

// Stands in for measuring, so a bar counts as 52 high until a layout event brings its real height.
jest.mock('@/device/boxOf', () => ({ boxOf: () => ({ height: 52 }) }))

const insets = { top: 24, bottom: 0, left: 10, right: 10 }

/**
 * Prints the state as JSON, so that one assertion reads it whole. Nothing reports for the route
 * `another`, so its value must stay false throughout.
 */
function Edge() {
  const { scrolled, topBarHeight } = useRouteScrollEdge()
  const other = useScrollEdge('another')
  return <Text testID="edge">{JSON.stringify([scrolled, topBarHeight, other.scrolled])}</Text>
}

/**
 * The bar has to go before the list: the second text removes both, and the first would bring the
 * list back.
 */
function Screen() {
  const [shown, setShown] = useState({ bar: true, list: true })
  return (
    <>
      <Edge />
      {shown.bar && (
        <FloatingTopBar over={<View testID="under the bar" />}>
          <View testID="bar" />
        </FloatingTopBar>
      )}
      {shown.list && <UiScrollViewContainer withHeaderOffset testID="list" />}
      <Text onPress={() => setShown({ bar: false, list: true })}>without bar</Text>
      <Text onPress={() => setShown({ bar: false, list: false })}>without list</Text>
    </>
  )
}

const edge = () => JSON.parse(String(screen.getByTestId('edge').props.children))
const paddingTop = () => StyleSheet.flatten(screen.getByTestId('list').props.contentContainerStyle).paddingTop
/**
 * The event carries no `contentInset`, which the scroll handler counts as 0.
 */
const scrollTo = (y: number) =>
  fireEvent.scroll(screen.getByTestId('list'), { nativeEvent: { contentOffset: { y } } })

test('a screen makes room for its floating bar and tells its headers when it is scrolled', async () => {
  await renderUi(
    <SafeAreaInsetsContext value={insets}>
      <NavigationRouteContext value={{ key: 'wallet-1', name: 'wallet' }}>
        <ScrollEdgeProvider>
          <Screen />
        </ScrollEdgeProvider>
      </NavigationRouteContext>
    </SafeAreaInsetsContext>,
  )
  expect(screen.getAllByTestId(/bar/).map(({ props }) => props.testID)).toEqual(['bar', 'under the bar'])
  // The 68 that remain once the bar is gone, plus the mocked 52. After the layout event it is 68 +
  // 60 = 128.
  expect(paddingTop()).toBe(120)
  const bar = screen.getByTestId('bar').parent
  if (!bar) throw new Error('The bar has no layer.')
  await fireEvent(bar, 'layout', { nativeEvent: { layout: { y: 68, height: 60 } } })
  expect(paddingTop()).toBe(128)

  // The threshold itself does not count: 4 is not above 4, while 4.5 is.
  await scrollTo(4)
  expect(edge()).toEqual([false, 60, false])
  await scrollTo(4.5)
  expect(edge()).toEqual([true, 60, false])

  await fireEvent.press(screen.getByText('without bar'))
  // Losing the bar takes back its height but leaves `scrolled` alone, since the list is still
  // where it was.
  expect([paddingTop(), edge()]).toEqual([68, [true, null, false]])
  await fireEvent.press(screen.getByText('without list'))
  // The list reports false as it unmounts; otherwise the header would stay in its scrolled look.
  expect(edge()).toEqual([false, null, false])
})

test('nothing is kept of a page that has gone', async () => {
  const seen = jest.fn()
  const Header = () => {
    seen(useRouteScrollEdge())
    return null
  }
  const stack = (page: ReactNode) => (
    <SafeAreaInsetsContext value={insets}>
      <NavigationRouteContext value={{ key: 'wallet-1', name: 'wallet' }}>
        <ScrollEdgeProvider>
          <Header />
          {page}
        </ScrollEdgeProvider>
      </NavigationRouteContext>
    </SafeAreaInsetsContext>
  )
  const { rerender } = await renderUi(
    stack(
      <PageFrame>
        <UiScrollViewContainer testID="list" />
      </PageFrame>,
    ),
  )
  await scrollTo(20)
  expect(seen).toHaveBeenLastCalledWith({ ...restingEdge, scrolled: true, page: expect.anything() })
  await rerender(stack(null))
  // Compares identity, not content: the store deletes an entry that equals the resting state and
  // hands out the shared constant again.
  expect(seen.mock.lastCall?.[0]).toBe(restingEdge)
})

test('listeners hear of real changes of their own route only', () => {
  const store = createScrollEdgeStore()
  const heard = jest.fn()
  const stop = store.subscribe('a', heard)
  // The route is at rest already, so this patch changes nothing and must wake nobody.
  store.patchState('a', { scrolled: false })
  store.patchState('b', { scrolled: true })
  expect(heard).not.toHaveBeenCalled()
  store.patchState('a', { scrolled: true })
  expect(heard).toHaveBeenCalledTimes(1)
  // `useSyncExternalStore` needs the same object between changes; a new one at each read would
  // make it render without end.
  expect(store.getState('a')).toBe(store.getState('a'))
  stop()
  store.patchState('a', { scrolled: false })
  expect(heard).toHaveBeenCalledTimes(1)
})

test('nested boxes keep clear of the side insets once', async () => {
  await renderUi(
    <SafeAreaInsetsContext value={insets}>
      <HorizontalSafeArea style={{ margin: 1 }}>
        <HorizontalSafeArea style={{ margin: 2 }}>
          <View testID="content" />
        </HorizontalSafeArea>
      </HorizontalSafeArea>
    </SafeAreaInsetsContext>,
  )
  const inner = screen.getByTestId('content').parent
  const outer = inner?.parent
  // The outer box pads by the inset of 10, and the inner one sets no padding at all, instead of a
  // second 10.
  const sides = [outer, inner].map((box) => StyleSheet.flatten(box?.props.style)?.paddingLeft)
  expect(sides).toEqual([10, undefined])
})
