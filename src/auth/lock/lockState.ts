import type { Activity } from '@/device/appState'

/** "covered": the content is hidden; "locked": and the user has to unlock it. */
export type LockState = 'unlocked' | 'covered' | 'locked'

export type LockEvent =
  | {
      type: 'appStateChanged'
      /** "inactive": behind the phone's own prompt, which is no leaving. */
      previousAppState: Activity | 'inactive'
      nextAppState: Activity
      biometricEnabled: boolean
    }
  | { type: 'authenticationSucceeded' | 'idleTimeoutExpired' | 'sessionRestored' | 'loggedOut' }

export function lockStateReducer(state: LockState, event: LockEvent): LockState {
  switch (event.type) {
    case 'authenticationSucceeded':
    case 'loggedOut':
      return 'unlocked'
    case 'idleTimeoutExpired':
    case 'sessionRestored':
      return 'locked'
    case 'appStateChanged':
      if (event.nextAppState === 'background') return state === 'locked' ? 'locked' : 'covered'
      if (event.previousAppState === 'background') return event.biometricEnabled ? 'locked' : 'unlocked'
      return state === 'locked' ? 'locked' : 'unlocked'
  }
}
