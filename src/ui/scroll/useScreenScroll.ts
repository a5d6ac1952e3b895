import { useEffect, useEffectEvent, useRef } from 'react'
import type { NativeScrollEvent, NativeSyntheticEvent, StyleProp, ViewStyle } from 'react-native'

import { isWeb } from '@/core/platform'

import { useScrollEdgeReporter } from './scrollEdge'
import { useScreenBottomOffset, useScreenTopOffset } from '../layout/screenOffsets'

const SCROLLED_FROM = 4

export type ScrollHandler = (event: NativeSyntheticEvent<NativeScrollEvent>) => void

interface ScreenScrollOptions {
  /** Keeps the content clear of the header. */
  headerOffset?: boolean
  /** Keeps the content clear of the gesture area. */
  bottomOffset?: boolean
  contentContainerStyle?: StyleProp<ViewStyle>
  onScroll?: ScrollHandler
  /** Whether this view is the one whose scrolling the header follows. */
  enabled?: boolean
}

/** Props of a scroll view under a floating header: its padding, and the word to the header that it is scrolled. */
export function useScreenScroll({
  headerOffset = false,
  bottomOffset = true,
  contentContainerStyle,
  onScroll,
  enabled = true,
}: ScreenScrollOptions = {}) {
  const paddingTop = useScreenTopOffset()
  const paddingBottom = useScreenBottomOffset()
  const report = useScrollEdgeReporter()
  const scrolled = useRef(false)
  const following = enabled && !isWeb

  const takeOver = useEffectEvent(() => report({ scrolled: scrolled.current }))
  const leave = useEffectEvent(() => {
    if (scrolled.current) report({ scrolled: false })
  })
  const wasFollowing = useRef(following)
  useEffect(() => {
    if (following && !wasFollowing.current) takeOver()
    wasFollowing.current = following
  }, [following])
  useEffect(() => () => leave(), [])

  function followScroll(event: NativeSyntheticEvent<NativeScrollEvent>) {
    onScroll?.(event)
    const { contentOffset, contentInset } = event.nativeEvent
    const now = contentOffset.y + (contentInset?.top ?? 0) > SCROLLED_FROM
    if (now === scrolled.current) return
    scrolled.current = now
    report({ scrolled: now })
  }

  return {
    onScroll: following ? followScroll : onScroll,
    scrollEventThrottle: 16,
    contentContainerStyle: [
      bottomOffset && { paddingBottom },
      contentContainerStyle,
      headerOffset && { paddingTop },
    ] satisfies StyleProp<ViewStyle>,
  }
}
