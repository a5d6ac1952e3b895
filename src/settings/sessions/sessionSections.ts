import type { ActiveSession } from '@/session/AccountAPI'

export interface SessionSection {
  key: 'current-session' | 'other-sessions'
  data: ActiveSession[]
}

/** The heading of the current session always stands; that of the others only if there are any. */
export function sessionSections(sessions: readonly ActiveSession[]): SessionSection[] {
  const current = sessions.filter((session) => session.is_current).slice(0, 1)
  const others = sessions.filter((session) => !session.is_current)
  const sections: SessionSection[] = [{ key: 'current-session', data: current }]
  return others.length > 0 ? [...sections, { key: 'other-sessions', data: others }] : sections
}
