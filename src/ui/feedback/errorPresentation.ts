import { hasProperty } from '@/core/text/text'

/** What the user is to see of a failure. */
export type ErrorPresentation =
  /** Not one of our errors: only that something went wrong. */
  | { kind: 'unknown' }
  /** Told elsewhere, or not at all. */
  | { kind: 'silent' }
  | { kind: 'verification' }
  | { kind: 'message'; message: string }

export function errorPresentation(error: unknown): ErrorPresentation {
  if (!hasProperty(error, 'get', 'function')) return { kind: 'unknown' }

  const code = error.get('code')
  const message = error.get('message')
  if (!code && !message && error.get('status_code')) return { kind: 'unknown' }
  if (!message) return { kind: 'silent' }
  if (code === 'verification_required') return { kind: 'verification' }
  return { kind: 'message', message: String(message) }
}
