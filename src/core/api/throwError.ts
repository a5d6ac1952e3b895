/*
 * Turns whatever a failed request threw into one of the app's error classes, and throws that. The
 * checks run from the failure itself to its HTTP answer, and the first that fits decides, so their
 * order matters.
 */
import {
  APIError,
  BlockedCloudflareFirewallError,
  NetworkError,
  NotFoundError,
  TooManyRequestsError,
  UnknownError,
  VerificationRequiredError,
  type BaseError,
} from '../errors'
import { isObject } from '../isObject'
import { reporter } from '../reporter'

type Fields = Record<string, unknown>

function fieldsOf(value: unknown): Fields | undefined {
  return isObject(value) ? value : undefined
}

/** Throws the error object that a failed request comes to. */
export function throwError(failure: unknown): never {
  throw errorOf(failure)
}

function errorOf(failure: unknown): BaseError {
  if (failure instanceof APIError) return failure

  const { code, message, response } = fieldsOf(failure) ?? {}
  const text = typeof message === 'string' ? message : ''
  if (code === 'ECONNABORTED' || text.includes('Network Error') || /timeout/i.test(text)) {
    return new NetworkError()
  }

  const answer = fieldsOf(response)
  if (!answer) return new UnknownError()

  // A missing status becomes NaN, which equals none of the codes below.
  const status = Number(answer.status)
  const body = fieldsOf(answer.data)
  const error = fieldsOf(body?.error)

  if (status === 404 && !error) return new NotFoundError()
  // A 429 that asks for a captcha goes on to the APIError below, which keeps its code.
  if (status === 429 && error?.code !== 'captcha_required') return new TooManyRequestsError()
  if (!body && (status === 403 || status === 503)) return new BlockedCloudflareFirewallError()
  if (status === 400 && error?.code === 'verification_required') return new VerificationRequiredError()
  // The HTTP status comes last, so it replaces any status_code in the body.
  if (error) return new APIError({ ...error, status_code: status })
  if (typeof body?.detail !== 'string' || !body.detail) return new UnknownError()

  reporter.captureMessage(`Unexpected server error with detail field: ${body.detail}`, 'error')
  return new APIError({ message: body.detail, status_code: status })
}
