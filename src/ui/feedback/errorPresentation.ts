/** What the user is to see of a failure. */
export type ErrorPresentation =
  /** Not one of our errors: only that something went wrong. */
  | { kind: 'unknown' }
  /** Told elsewhere, or not at all. */
  | { kind: 'silent' }
  | { kind: 'verification' }
  | { kind: 'message'; message: string }

interface ErrorFields {
  get: (field: string) => unknown
}

function hasFields(error: unknown): error is ErrorFields {
  return typeof error === 'object' && error !== null && 'get' in error && typeof error.get === 'function'
}

export function errorPresentation(error: unknown): ErrorPresentation {
  if (!hasFields(error)) return { kind: 'unknown' }

  const code = error.get('code')
  const message = error.get('message')
  if (!code && !message && error.get('status_code')) return { kind: 'unknown' }
  if (!message) return { kind: 'silent' }
  if (code === 'verification_required') return { kind: 'verification' }
  return { kind: 'message', message: String(message) }
}
