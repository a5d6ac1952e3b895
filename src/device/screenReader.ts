import { AccessibilityInfo, type HostInstance } from 'react-native'

export interface ScreenReader {
  announce(text: string): void
  /** Goes on reading there, if the view still stands. */
  focus(view: HostInstance): void
}

export const screenReader: ScreenReader = {
  announce: (text) => AccessibilityInfo.announceForAccessibility(text),
  focus(view) {
    if (view.isConnected) AccessibilityInfo.sendAccessibilityEvent(view, 'focus')
  },
}
