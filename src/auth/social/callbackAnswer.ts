/** What Google sends back to the address "/callback", as the router reads it. */
export interface CallbackParameters {
  idToken?: string
  /** Code of a sign-in that did not come about. */
  error?: string
  /** What the app gave along: who asked, as JSON, or the referral code alone. */
  state?: string
}

export type CallbackAnswer = {
  /** The screen that the sign-in began on */
  from: 'signin' | 'signup'
} & (
  | { kind: 'waiting' }
  | { kind: 'refused'; code?: string }
  | { kind: 'token'; idToken: string; referralCode?: string }
)

export function readCallback({ idToken, error, state }: CallbackParameters): CallbackAnswer {
  const { from, referralCode } = readState(state)
  if (error) return { from, kind: 'refused', code: error === 'access_denied' ? undefined : 'internal_error' }
  if (idToken) return { from, kind: 'token', idToken, referralCode }
  return { from, kind: 'waiting' }
}

function readState(text: string | undefined): Pick<CallbackAnswer, 'from'> & { referralCode?: string } {
  const state = parseState(text)
  const referralCode = typeof state.referralCode === 'string' ? state.referralCode : ''
  return { from: state.from === 'signup' ? 'signup' : 'signin', referralCode: referralCode || undefined }
}

function parseState(text = '{}'): { from?: unknown; referralCode?: unknown } {
  try {
    return Object(JSON.parse(text))
  } catch {
    return { referralCode: text }
  }
}
