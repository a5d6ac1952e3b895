import { useRef } from 'react'
import type { LayoutChangeEvent, ScrollViewInstance, ScrollViewProps } from 'react-native'

import { keyboard } from '@/device/keyboard'

/** Above the line that is typed in: its label and the edge of its box. */
const LABEL_ROOM = 40
/** Below it: the edge of its box. */
const EDGE_ROOM = 20

/**
 * Props of a scroll view with fields in it. When the keyboard takes its room, the field that is being typed in
 * moves up as far as it can, so that its message and its button come into sight with it. With `keepsPlace` it moves
 * only if it is covered, and no further than it has to.
 */
export function useFieldInSight(
  coveredTop: number,
  onLayout?: ScrollViewProps['onLayout'],
  keepsPlace = false,
) {
  const ref = useRef<ScrollViewInstance>(null)
  const height = useRef(0)

  function reveal(animated: boolean) {
    const focused = keyboard.focusedField()
    const view = ref.current?.getNativeScrollRef()
    if (!focused || !view?.contains(focused)) return
    const [field, box] = [focused.getBoundingClientRect(), view.getBoundingClientRect()]
    const way = keepsPlace
      ? field.bottom + EDGE_ROOM - box.bottom
      : field.top - LABEL_ROOM - box.top - coveredTop
    ref.current?.scrollTo({ y: Math.max(0, view.scrollTop + way), animated })
  }

  function isCovered() {
    const field = keyboard.focusedField()?.getBoundingClientRect()
    const box = ref.current?.getNativeScrollRef()?.getBoundingClientRect()
    return field && box && field.bottom > box.bottom
  }

  /** At once: the next key would stop a glide halfway. */
  function revealIfCovered() {
    if (isCovered()) reveal(false)
  }

  return {
    ref,
    onFocus: revealIfCovered,
    onLayout(event: LayoutChangeEvent) {
      onLayout?.(event)
      const shrunk = event.nativeEvent.layout.height < height.current
      height.current = event.nativeEvent.layout.height
      if (shrunk && !keepsPlace) reveal(!isCovered())
      else revealIfCovered()
    },
  }
}
