import { getError, NotFoundError, TooManyRequestsError, VerificationRequiredError } from '../errors'

/** Whether the server has said no. After any other failure the request may have been carried out all the same. */
export function isRefusal(failure: unknown): boolean {
  const error = getError(failure)
  const status = Number(error.get('status_code'))
  if (status) return status < 500
  return [NotFoundError, TooManyRequestsError, VerificationRequiredError].some(
    (kind) => error instanceof kind,
  )
}
