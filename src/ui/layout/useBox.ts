import { useEffectEvent, useLayoutEffect, useRef } from 'react'
import type { LayoutChangeEvent, ViewInstance } from 'react-native'

import { boxOf, type Box } from '@/device/boxOf'

/** Props of a view that tell its measures: before it is first drawn, and whenever they change. */
export function useBox(onBox: (box: Box) => void) {
  const ref = useRef<ViewInstance>(null)
  const tell = useEffectEvent(onBox)
  useLayoutEffect(() => {
    const box = ref.current && boxOf(ref.current)
    if (box?.height) tell(box)
  }, [])

  return { ref, onLayout: ({ nativeEvent }: LayoutChangeEvent) => onBox(nativeEvent.layout) }
}
