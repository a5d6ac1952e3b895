/*
 * Gives touch feedback through expo-haptics: a light impact for small touches, and the library's
 * notification patterns for success and error.
 */
import { impactAsync, ImpactFeedbackStyle, notificationAsync, NotificationFeedbackType } from 'expo-haptics'

export interface Haptics {
  light(): Promise<void>
  success(): Promise<void>
  error(): Promise<void>
}

export const haptics: Haptics = {
  light: () => impactAsync(ImpactFeedbackStyle.Light),
  success: () => notificationAsync(NotificationFeedbackType.Success),
  error: () => notificationAsync(NotificationFeedbackType.Error),
}
