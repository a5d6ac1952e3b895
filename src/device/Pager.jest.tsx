import { Children, useEffect, useImperativeHandle, useRef } from 'react'
import { View } from 'react-native'

import type { PagerProps } from '@/device/Pager'

/** Without a layout there is nothing to scroll: all pages are there, and a move arrives at once. */
export function Pager({
  ref,
  initialPage = 0,
  pageMargin: _pageMargin,
  onPage,
  onTouchStart,
  onTouchEnd,
  children,
  ...props
}: PagerProps) {
  const page = useRef(initialPage)
  useImperativeHandle(ref, () => ({
    setPage(next) {
      if (next === page.current || next < 0 || next >= Children.count(children)) return
      page.current = next
      onPage?.(next)
    },
  }))
  useEffect(() => onPage?.(initialPage), []) // eslint-disable-line react-hooks/exhaustive-deps -- only the start

  return (
    <View onTouchStart={() => onTouchStart?.()} onTouchEnd={() => onTouchEnd?.()} {...props}>
      {children}
    </View>
  )
}
