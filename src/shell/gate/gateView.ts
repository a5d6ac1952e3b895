export interface GateState {
  /** The session is being restored. */
  checking: boolean
  connectionError: boolean
  loggedIn: boolean
  /** The phone has a passcode, pattern or biometrics; null: not known yet. */
  deviceCredential: boolean | null
  biometricPassed: boolean
}

export type GateView = 'loading' | 'connection-error' | 'biometric' | 'signed-in' | 'signed-out'

/** What a launch shows. Nothing of an account is drawn before it is known whether the phone can lock it. */
export function gateView(state: GateState): GateView {
  if (state.checking) return 'loading'
  if (state.connectionError) return 'connection-error'
  if (!state.loggedIn) return 'signed-out'
  if (state.deviceCredential === null) return 'loading'
  return state.deviceCredential && !state.biometricPassed ? 'biometric' : 'signed-in'
}
