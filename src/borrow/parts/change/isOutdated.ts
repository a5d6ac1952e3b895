import { getError } from '@/core/errors'

/** The line has changed since it was loaded: until it is loaded again, every request about it is refused. */
export function isOutdated(failure: unknown): boolean {
  return getError(failure).is('SECURED_FINANCING_VERSION_MISMATCH')
}
