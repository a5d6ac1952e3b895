import { Children, useEffect, useImperativeHandle, useRef, useState } from 'react'
import type { ScrollViewInstance } from 'react-native'
import { ScrollView, StyleSheet, View } from 'react-native'

import type { PagerProps } from '@/device/Pager'

/** How long the scroll position has to rest before a page counts as reached: there is no event for that. */
const settled = 120
/** How far from a page's edge it may come to rest: widths are rounded. */
const snapped = 2

export function Pager({
  ref,
  initialPage = 0,
  pageMargin = 0,
  onPage,
  onTouchStart,
  onTouchEnd,
  children,
  style,
  ...props
}: PagerProps) {
  const scroll = useRef<ScrollViewInstance>(null)
  const page = useRef<number>(undefined)
  /** The page that it is scrolling to. */
  const aim = useRef<number>(undefined)
  const offset = useRef(0)
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)
  const [box, setBox] = useState({ width: 0 })
  const { width } = box
  const step = width + pageMargin

  const report = (next: number) => {
    if (next === aim.current) aim.current = undefined
    if (next === page.current) return
    page.current = next
    onPage?.(next)
  }

  const setPage = (next: number) => {
    const there = next === page.current && Math.abs(offset.current - next * step) <= snapped
    aim.current = there ? undefined : next
    scroll.current?.scrollTo({ x: next * step, animated: true })
  }
  useImperativeHandle(ref, () => ({ setPage }))

  // A page that it was sent away from before it had settled there is not reported: that would call it back.
  const settle = (reached: number) => {
    if (aim.current === undefined || aim.current === reached) report(reached)
    else setPage(aim.current)
  }

  // A new layout keeps the page; the first one is the start page's turn.
  useEffect(() => {
    if (width === 0) return
    const kept = aim.current ?? page.current ?? initialPage
    scroll.current?.scrollTo({ x: kept * step, animated: false })
    report(kept)
  }, [box]) // eslint-disable-line react-hooks/exhaustive-deps -- only a new layout

  useEffect(() => () => clearTimeout(timer.current), [])

  return (
    <View
      style={[styles.pager, style]}
      onLayout={({ nativeEvent: { layout } }) => {
        // Hidden, it measures nothing. Its pages keep their width, or the browser would lose its place among them.
        if (layout.width > 0) setBox(layout)
      }}
      onStartShouldSetResponderCapture={() => {
        aim.current = undefined
        onTouchStart?.()
        // A mouse has no touch events, and may let go anywhere.
        if (onTouchEnd) window.addEventListener('pointerup', onTouchEnd, { once: true })
        return false
      }}
      {...props}
    >
      <ScrollView
        ref={scroll}
        horizontal
        pagingEnabled
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={16}
        contentContainerStyle={{ gap: pageMargin }}
        onScroll={({ nativeEvent }) => {
          // Hidden, it reads as if it stood on the first page.
          if (nativeEvent.layoutMeasurement.width === 0) return
          clearTimeout(timer.current)
          offset.current = nativeEvent.contentOffset.x
          const next = Math.round(offset.current / step)
          // Between two pages it is only held by a finger, or the machine is busy.
          if (Math.abs(offset.current - next * step) > snapped) return
          timer.current = setTimeout(() => settle(next), settled)
        }}
      >
        {/* Without a width they would first be laid out as high as their texts have words. */}
        {width > 0 && Children.map(children, (child) => <View style={{ width, flex: 1 }}>{child}</View>)}
      </ScrollView>
    </View>
  )
}

const styles = StyleSheet.create({ pager: { overflow: 'hidden' } })
