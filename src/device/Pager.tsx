import type { Ref } from 'react'
import { useImperativeHandle, useRef } from 'react'
import type { ViewProps } from 'react-native'
import PagerView from 'react-native-pager-view'

export interface PagerRef {
  /** Moves to a page with an animation. */
  setPage(page: number): void
}

/** Each child is a page. */
export interface PagerProps extends Omit<ViewProps, 'onTouchStart' | 'onTouchEnd'> {
  ref?: Ref<PagerRef>
  /** The page it starts on. */
  initialPage?: number
  /** Space between two pages. */
  pageMargin?: number
  /** Called with the page reached, however it was reached, and once after mounting with the start page. */
  onPage?: (page: number) => void
  onTouchStart?: () => void
  onTouchEnd?: () => void
}

export function Pager({ ref, initialPage = 0, onPage, onTouchStart, onTouchEnd, ...props }: PagerProps) {
  const pager = useRef<PagerView>(null)
  useImperativeHandle(ref, () => ({ setPage: (page) => pager.current?.setPage(page) }))

  return (
    <PagerView
      ref={pager}
      initialPage={initialPage}
      onPageSelected={({ nativeEvent }) => onPage?.(nativeEvent.position)}
      onTouchStart={() => onTouchStart?.()}
      onTouchEnd={() => onTouchEnd?.()}
      onTouchCancel={() => onTouchEnd?.()}
      {...props}
    />
  )
}
