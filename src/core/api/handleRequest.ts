import type { AxiosResponse } from 'axios'

import { APIError, BaseError, UnknownError } from '../errors'
import { isMaintenanceBody, MaintenanceError } from './maintenance'
import { isRecord } from './readers'
import { isLostSession, isSigningOut, rememberSession } from './sessionLost'
import { throwError } from './throwError'
import {
  endedSessions,
  ENames,
  getSecureStorage,
  removeSecureStorage,
  setSecureStorage,
} from '../storage/secureStorage'

const accepted = [200, 201, 204]

interface SentRequest {
  headers?: Record<string, unknown>
}

interface Failure {
  response?: Partial<AxiosResponse>
  config?: SentRequest
}

function sessionOf(request?: SentRequest): string | undefined {
  const sessionId = request?.headers?.[ENames.sid]
  return typeof sessionId === 'string' ? sessionId : undefined
}

/**
 * Waits for a request: gives the body of its answer, or throws an error object. What answers a session that has
 * ended meanwhile is for nobody: neither for the next user nor to be shown, so its error has no message.
 * Only the refusals of a lost session all say so: nobody knows which of their callers will tell the user.
 */
export async function handleRequest<Body>(request: Promise<AxiosResponse<Body>>): Promise<Body> {
  const endedBefore = endedSessions()
  const refuseLate = (sent?: SentRequest) => {
    if (endedSessions() !== endedBefore && sessionOf(sent)) throw new APIError()
  }
  try {
    const { data, headers, status, config } = await request
    refuseLate(config)
    refuseInMaintenance(data)
    if (isWebPage(data)) throw new UnknownError()
    await handlingToken(headers)
    if (!accepted.includes(status)) throw new UnknownError()
    return data
  } catch (failure) {
    return await fail(failure, refuseLate)
  }
}

function refuseInMaintenance(body: unknown): void {
  if (isMaintenanceBody(body)) throw new MaintenanceError()
}

function isNotAuthenticated(body: unknown): boolean {
  return isRecord(body) && isRecord(body.error) && body.error.code === 'not_authenticated'
}

/** A page of a proxy or a portal, whatever its status: the request has not reached the service. */
function isWebPage(body: unknown): boolean {
  return typeof body === 'string' && /^\s*</.test(body)
}

async function fail(failure: unknown, refuseLate: (sent?: SentRequest) => void): Promise<never> {
  const { response, config } = (failure ?? {}) as Failure
  const lost = isNotAuthenticated(response?.data) && (await isLostSession(sessionOf(config)))
  if (!lost) refuseLate(config)
  refuseInMaintenance(response?.data)
  if (!lost && response?.headers) await handlingTemporaryToken(response.headers)
  try {
    return throwError(failure)
  } catch (error) {
    const sessionId = sessionOf(config)
    if (error instanceof BaseError) {
      if (sessionId) rememberSession(error, sessionId)
      // Who signs out need not be told that the session has ended.
      if (isSigningOut() && error.is('not_authenticated')) error._.message = null
    }
    throw error
  }
}

/** A success renews the session id, or makes a temporary one permanent. */
async function handlingToken(headers: AxiosResponse['headers']): Promise<void> {
  const sessionId = headers[ENames.sid] || (await takeTemporaryId())
  if (sessionId) await setSecureStorage(ENames.sid, String(sessionId))
}

async function takeTemporaryId(): Promise<string | null> {
  const temporary = await getSecureStorage(ENames.sidTemp)
  if (temporary) await removeSecureStorage(ENames.sidTemp)
  return temporary
}

/** The id that comes with a refusal serves only the steps that lead to a session. */
async function handlingTemporaryToken(headers: AxiosResponse['headers']): Promise<void> {
  const sessionId = headers[ENames.sid]
  if (sessionId) await setSecureStorage(ENames.sidTemp, String(sessionId))
}
