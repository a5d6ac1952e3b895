/*
 * Reduces React Native's app states to two, for a direct question and for a subscription.
 */
import { AppState as ReactNativeAppState } from 'react-native'

/** "background": also while another screen is in front of the app. */
export type Activity = 'active' | 'background'

export interface AppState {
  current(): Activity
  onChange(f: (activity: Activity) => void): () => void
}

export const appState: AppState = {
  current: () => (ReactNativeAppState.currentState === 'active' ? 'active' : 'background'),
  onChange(f) {
    const subscription = ReactNativeAppState.addEventListener('change', (state) => {
      // Other states, such as "inactive" on iOS, are not passed on, though current() reads them as
      // "background".
      if (state === 'active' || state === 'background') f(state)
    })
    return () => subscription.remove()
  },
}
