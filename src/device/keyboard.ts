import { Keyboard as ReactNativeKeyboard } from 'react-native'

export interface Keyboard {
  onShow(f: () => void): () => void
  onHide(f: () => void): () => void
  dismiss(): void
}

export const keyboard: Keyboard = {
  onShow: (f) => listen('keyboardDidShow', f),
  onHide: (f) => listen('keyboardDidHide', f),
  dismiss: () => ReactNativeKeyboard.dismiss(),
}

function listen(event: 'keyboardDidShow' | 'keyboardDidHide', f: () => void) {
  const subscription = ReactNativeKeyboard.addListener(event, () => f())
  return () => subscription.remove()
}
