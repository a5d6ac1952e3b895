import type { AxiosInstance, AxiosRequestConfig, AxiosResponse } from 'axios'

import { i18n } from '@/i18n/i18n'
import type { AppDispatch } from '@/store'

import { config } from '../config'
import { UnknownError } from '../errors'
import { occupy } from '../occupied'
import { UserAgent } from '../platform'
import { handleRequest } from './handleRequest'
import { httpClient } from './httpClient'
import { httpPerf } from './httpPerf'
import { setupMaintenanceInterceptor } from './maintenance'
import { endingLostSession, presentSession } from './sessionLost'
import { ENames, removeSecureStorage } from '../storage/secureStorage'

const TIMEOUT_MS = 60_000

type Query = Record<string, unknown> | string

/** A value that may stand in the path of an address: whoever sent it cannot lead the request elsewhere. */
export function pathSegment(value: unknown): string {
  if (typeof value === 'string' && /^[\w-]+$/.test(value)) return value
  throw new UnknownError()
}

/**
 * One family of endpoints. An action makes an object, uses it and drops it:
 *
 *     const api = await WalletsAPI.open(dispatch)
 *     return api.summary('24H')
 */
export abstract class BaseAPI {
  readonly provider: AxiosInstance
  readonly dispatch: AppDispatch

  constructor(client: AxiosInstance, dispatch: AppDispatch) {
    this.provider = client
    this.dispatch = dispatch
    this.setDefaultHeaders()
  }

  /** An object whose requests carry the stored session. */
  static async open<Family extends BaseAPI>(
    this: new (client: AxiosInstance, dispatch: AppDispatch) => Family,
    dispatch: AppDispatch,
  ): Promise<Family> {
    const api = new this(httpClient, dispatch)
    await api.setOptionsRequest(httpClient)
    return api
  }

  /** The address that all paths of the family follow: `${config().baseURL}/account`. */
  abstract get base(): string

  makeURL(path: string): string {
    return `${this.base}/${path.replace(/^\//, '')}`
  }

  doPost<Body = unknown>(path: string, body?: unknown, options?: AxiosRequestConfig): Promise<Body> {
    const address = this.makeURL(path)
    // Many only read, but what moves money is always among these.
    const end = occupy()
    return this.handleRequest(this.provider.post<Body>(address, body, options)).finally(end)
  }

  doGet<Body = unknown>(path: string, query?: Query, options?: AxiosRequestConfig): Promise<Body> {
    const address = this.makeURL(path)
    return this.handleRequest(
      typeof query === 'string'
        ? this.provider.get<Body>(`${address}?${query}`, options)
        : this.provider.get<Body>(address, { ...options, params: query }),
    )
  }

  /** Every request of the object passes here; a family may add to it. */
  handleRequest<Body>(request: Promise<AxiosResponse<Body>>): Promise<Body> {
    return handleRequest(request)
  }

  /** For endpoints whose "not_authenticated" means that the user is signed out. The error still reaches the caller. */
  auth_redirect<Result>(call: Promise<Result>): Promise<Result> {
    return endingLostSession(call, this.dispatch)
  }

  /** Prepares the client for the next request: hooks, and the stored session id. */
  async setOptionsRequest(client: AxiosInstance): Promise<void> {
    const headers = client.defaults.headers.common
    try {
      httpPerf(client)
      setupMaintenanceInterceptor(client, this.dispatch)
      const sessionId = await presentSession()
      if (sessionId) headers[ENames.sid] = sessionId
    } catch {
      delete headers[ENames.sid]
      await removeSecureStorage(ENames.sid)
      await removeSecureStorage(ENames.sidTemp)
    }
  }

  private setDefaultHeaders(): void {
    const { referer, authorizationBasic, cI, cS } = config()
    const { defaults } = this.provider
    defaults.timeout = TIMEOUT_MS
    defaults.withCredentials = false
    Object.assign(defaults.headers.common, {
      'User-Agent': UserAgent,
      'X-VL-Lang': i18n.locale,
      ...(referer ? { Referer: referer } : undefined),
      ...(authorizationBasic ? { Authorization: `Basic ${authorizationBasic}` } : undefined),
      ...(cI && cS ? { 'CF-Access-Client-Id': cI, 'CF-Access-Client-Secret': cS } : undefined),
    })
  }
}
