import { useEffect, useEffectEvent, useRef } from 'react'
import type { ViewInstance } from 'react-native'
import { ActivityIndicator, StyleSheet, View } from 'react-native'

import { onPhoneEvent } from '@/device/preview/events'
import type { PullToRefreshProps } from '@/device/PullToRefresh'

/** Wraps the list, as on the phone. It is pulled by the event `refresh`, which reaches the list in view. */
export function PullToRefresh({
  refreshing,
  onRefresh,
  offset = 0,
  color,
  children,
  ...props
}: PullToRefreshProps) {
  const list = useRef<ViewInstance>(null)
  const pull = useEffectEvent(() => {
    if (!refreshing && list.current instanceof Element && isInView(list.current)) onRefresh()
  })
  useEffect(() => onPhoneEvent('refresh', () => pull()), [])

  return (
    <View ref={list} {...props}>
      {children}
      {refreshing && (
        <View style={[styles.spinner, { top: offset + 16 }]}>
          <ActivityIndicator color={color} />
        </View>
      )}
    </View>
  )
}

/** Whether a finger in the middle of the part on the screen would touch it. */
function isInView(list: Element) {
  const { left, right, top, bottom } = list.getBoundingClientRect()
  const x = (Math.max(left, 0) + Math.min(right, window.innerWidth)) / 2
  const y = (Math.max(top, 0) + Math.min(bottom, window.innerHeight)) / 2
  return list.contains(document.elementFromPoint(x, y))
}

const styles = StyleSheet.create({
  spinner: { position: 'absolute', left: 0, right: 0, alignItems: 'center', pointerEvents: 'none' },
})
