import { AccessibilityInfo } from 'react-native'

export interface ScreenReader {
  announce(text: string): void
}

export const screenReader: ScreenReader = {
  announce: (text) => AccessibilityInfo.announceForAccessibility(text),
}
