import { Keyboard as ReactNativeKeyboard, TextInput, type HostInstance } from 'react-native'
import { initialWindowMetrics } from 'react-native-safe-area-context'

export interface Keyboard {
  /** With how much of the window it covers, from the lower edge. */
  onShow(f: (height: number) => void): () => void
  onHide(f: () => void): () => void
  dismiss(): void
  /** The field that is being typed in. */
  focusedField(): HostInstance | null
}

export const keyboard: Keyboard = {
  onShow(f) {
    // Android counts from above the navigation bar, behind which the app draws too.
    const subscription = ReactNativeKeyboard.addListener('keyboardDidShow', ({ endCoordinates }) =>
      f(endCoordinates.height + (initialWindowMetrics?.insets.bottom ?? 0)),
    )
    return () => subscription.remove()
  },
  onHide(f) {
    const subscription = ReactNativeKeyboard.addListener('keyboardDidHide', () => f())
    return () => subscription.remove()
  },
  dismiss: () => ReactNativeKeyboard.dismiss(),
  focusedField: () => TextInput.State.currentlyFocusedInput() ?? null,
}
