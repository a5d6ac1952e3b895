/*
 * Answers from the preview's activity flag, translating its boolean into the two activity names.
 */
import type { AppState } from '@/device/appState'
import { isActive, onActivity } from '@/device/preview/activity'

export const appState: AppState = {
  current: () => (isActive() ? 'active' : 'background'),
  onChange: (f) => onActivity((active) => f(active ? 'active' : 'background')),
}
