import {
  ANIMATION_SOURCE,
  ANIMATION_STATUS,
  useBottomSheetInternal,
  useGestureEventsHandlersDefault,
  type GestureEventsHandlersHookType,
} from '@gorhom/bottom-sheet'
import { useSharedValue } from 'react-native-reanimated'

/**
 * A finger on the sheet, until something else moves it: new content that makes it higher, or the app that closes it.
 * The library would go on dragging from where the finger began, and leave the sheet hanging there.
 */
export const useSheetDrag: GestureEventsHandlersHookType = () => {
  const { animatedPosition, animatedAnimationState, animatedDetentsState } = useBottomSheetInternal()
  const { handleOnStart, handleOnChange, handleOnEnd, handleOnFinalize } = useGestureEventsHandlersDefault()
  /** Where the finger has left the sheet; none once it has lost it. */
  const held = useSharedValue<number | undefined>(undefined)

  function isHeld() {
    'worklet'
    const isMoving = animatedAnimationState.get().status === ANIMATION_STATUS.RUNNING
    if (isMoving || animatedPosition.get() !== held.get()) held.set(undefined)
    return held.get() !== undefined
  }

  return {
    handleOnStart(source, event) {
      'worklet'
      const { status, source: mover, nextIndex } = animatedAnimationState.get()
      const isClosedByApp =
        status === ANIMATION_STATUS.RUNNING && mover === ANIMATION_SOURCE.USER && nextIndex === -1
      if (isClosedByApp) return
      handleOnStart(source, event)
      held.set(animatedPosition.get())
    },
    handleOnChange(source, event) {
      'worklet'
      if (!isHeld()) return
      handleOnChange(source, event)
      held.set(animatedPosition.get())
    },
    handleOnEnd(source, event) {
      'worklet'
      if (!isHeld()) return
      held.set(undefined)
      // Dragged all the way down it has no way left to go, and would never report that it has closed.
      const { closedDetentPosition = Infinity } = animatedDetentsState.get()
      if (animatedPosition.get() >= closedDetentPosition) animatedPosition.set(closedDetentPosition - 1)
      handleOnEnd(source, event)
    },
    handleOnFinalize,
  }
}
