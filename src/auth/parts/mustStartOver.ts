import { presentSession } from '@/core/api/sessionLost'
import { getError } from '@/core/errors'

/** Whether the sign-in or the password reset of which a step has failed is over, and has to begin anew. */
export async function mustStartOver(failure: unknown): Promise<boolean> {
  const error = getError(failure)
  return error.is('tfa_process_expired') || error.is('not_authenticated') || !(await presentSession())
}
