import type { AxiosResponse } from 'axios'

import { BaseError, UnknownError } from '../errors'
import { ENames, getSecureStorage, removeSecureStorage, setSecureStorage } from '../secureStorage'
import { isMaintenanceBody } from './maintenance'
import { rememberSession } from './sessionLost'
import { throwError } from './throwError'

const accepted = [200, 201, 204]

/** Waits for a request: gives the body of its answer, or throws an error object. */
export async function handleRequest<Body>(request: Promise<AxiosResponse<Body>>): Promise<Body> {
  try {
    const { data, headers, status } = await request
    await handlingToken(headers)
    if (!accepted.includes(status) || isMaintenanceBody(data)) throw new UnknownError()
    return data
  } catch (failure) {
    return await fail(failure)
  }
}

interface Failure {
  response?: Partial<AxiosResponse>
  config?: { headers?: Record<string, unknown> }
}

async function fail(failure: unknown): Promise<never> {
  const { response, config } = (failure ?? {}) as Failure
  if (response?.headers) await handlingTemporaryToken(response.headers)
  try {
    return throwError(failure)
  } catch (error) {
    const sessionId = config?.headers?.[ENames.sid]
    if (error instanceof BaseError && typeof sessionId === 'string') rememberSession(error, sessionId)
    throw error
  }
}

/** A success renews the session id, or makes a temporary one permanent. */
export async function handlingToken(headers: AxiosResponse['headers']): Promise<void> {
  const sessionId = headers[ENames.sid] || (await takeTemporaryId())
  if (sessionId) await setSecureStorage(ENames.sid, String(sessionId))
}

async function takeTemporaryId(): Promise<string | null> {
  const temporary = await getSecureStorage(ENames.sidTemp)
  if (temporary) await removeSecureStorage(ENames.sidTemp)
  return temporary
}

/** The id that comes with a refusal serves only the steps that lead to a session. */
export async function handlingTemporaryToken(headers: AxiosResponse['headers']): Promise<void> {
  const sessionId = headers[ENames.sid]
  if (sessionId) await setSecureStorage(ENames.sidTemp, String(sessionId))
}
